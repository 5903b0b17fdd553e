import { memo } from 'react';
import { Button, Text, type } from '../../../core/ui';
import type { ChartingActions } from '../actions';
import { Field } from './Field';

interface SkinSectionProps {
  marks: number;
  disabled: boolean;
  actions: ChartingActions;
}

export const SkinSection = memo(function SkinSection({ marks, disabled, actions }: SkinSectionProps) {
  return (
    <Field title="Skin Observation">
      <Button type="outline" title="Mark" disabled={disabled} onPress={actions.markSkin} />
      {marks > 0 && <Text style={type.body}>{`Total Marked Areas (${marks})`}</Text>}
    </Field>
  );
});
