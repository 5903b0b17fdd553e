import { Field, type FieldProps } from '../../core/ui';

/** One question of a report. The families of reports mark what is required by a star. */
export const ReportField = ({ required, ...props }: Omit<FieldProps, 'required'> & { required?: boolean }) => (
  <Field {...props} required={required ? '*' : false} />
);
