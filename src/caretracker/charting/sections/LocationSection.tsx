import { memo } from 'react';
import { Checkbox, TextInput } from '../../../core/ui';
import type { SectionProps } from '../actions';
import { Field, fieldStyles } from './Field';

interface LocationSectionProps extends SectionProps {
  name: string;
  isOther: boolean;
}

export const LocationSection = memo(function LocationSection(props: LocationSectionProps) {
  const { name, isOther, disabled, actions } = props;
  const editable = isOther && !disabled;
  return (
    <Field title="Location" section="location" required={props.required} error={props.error}>
      <TextInput
        placeholder="Service Location/Address"
        value={name}
        editable={editable}
        onChangeText={actions.handleOtherLocationChange}
        style={[fieldStyles.input, !editable && fieldStyles.disabled]}
      />
      <Checkbox
        title="Click here if service was provided from another location"
        checked={isOther}
        disabled={disabled}
        onPress={actions.toggleOtherLocation}
      />
    </Field>
  );
});
