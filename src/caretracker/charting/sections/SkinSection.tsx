/*
 * Draws the skin part of a charting form. A press on the button runs actions.markSkin, and the
 * count of marked areas appears only once there is at least one.
 */
import { memo } from 'react';
import { Button, Field, Text, type } from '../../../core/ui';
import type { ChartingActions } from '../actions';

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
