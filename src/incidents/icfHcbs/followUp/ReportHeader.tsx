import { type HeaderAction, ScreenHeader } from '../../../core/ui';
import { dayText } from './answers';

interface Props {
  title: string;
  /** Several people can have a report of the same incident: the header tells whose it is. */
  report: { firstName?: string; lastName?: string; incidentDate?: string };
  right?: HeaderAction | false;
  onBack: () => void;
}

/** Whose report it is, and of which day. */
export const aboutReport = ({ firstName, lastName, incidentDate }: Props['report']): string =>
  [[firstName, lastName].filter(Boolean).join(' '), dayText(incidentDate)].filter(Boolean).join(', ');

export const ReportHeader = ({ title, report, right, onBack }: Props) => (
  <ScreenHeader left="back" onLeft={onBack} title={title} subtitle={aboutReport(report)} right={right || undefined} />
);
