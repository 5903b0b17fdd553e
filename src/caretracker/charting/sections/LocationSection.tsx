/*
 * Shows where the service was given, with a checkbox that opens the text for another location.
 * Both values come from the props and changes go out through the actions.
 */
import { memo } from 'react';
import { Checkbox, Field, fieldStyles, TextInput } from '../../../core/ui';
import type { SectionProps } from '../actions';

interface LocationSectionProps extends SectionProps {
  name: string;
  isOther: boolean;
}

export const LocationSection = memo(function LocationSection(props: LocationSectionProps) {
  const { name, isOther, disabled, actions } = props;
  // The text can be typed in only when the box is ticked and the form is not disabled; the box
  // itself depends on `disabled` alone. With `isOther` false the name is still shown, but greyed.
  const editable = isOther && !disabled;
  return (
    <Field title="Location" name="location" required={props.required} error={props.error}>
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
