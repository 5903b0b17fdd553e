import { View } from 'react-native';
import { sameId } from '../../core/helpers';
import { Checkbox, colors, Text, type } from '../../core/ui';
import type { InspectionOption, InspectionTemplate } from '../types';

interface Props {
  inspectionList: readonly InspectionTemplate[];
  /** The one box of agencies without templates. */
  isCertified: boolean;
  ticked: readonly InspectionOption[];
  /** Without them it is only read: what was not ticked shows a cross. */
  onCertify?: () => void;
  onTick?: (option: InspectionOption) => void;
}

export const isInspectionCheckboxChecked = (ticked: readonly InspectionOption[], id: number): boolean =>
  ticked.some((one) => sameId(one.id, id));

/** As a record, not as boxes that are locked. */
const READ = {
  checkedIcon: 'check',
  checkedColor: colors.success,
  uncheckedIcon: 'times',
  uncheckedColor: colors.danger,
  textStyle: { color: colors.text },
} as const;

/** What was looked at before the trip. */
export function Inspection({ inspectionList, isCertified, ticked, onCertify, onTick }: Props) {
  const box = (title: string, checked: boolean, onPress?: () => void, id?: number) => (
    <Checkbox key={id} title={title} checked={checked} disabled={!onPress} onPress={onPress} {...(!onPress && READ)} />
  );
  if (inspectionList.length === 0) {
    return box('I certify that I have completed my pre-trip vehicle inspection.', isCertified, onCertify);
  }
  return inspectionList.map(({ id, title, inspectionTemplateOptions }) => (
    <View key={id} role="group" aria-label={title}>
      <Text style={type.bodyStrong}>{title}</Text>
      {(inspectionTemplateOptions ?? []).map((option) =>
        box(option.title, isInspectionCheckboxChecked(ticked, option.id), onTick && (() => onTick(option)), option.id),
      )}
    </View>
  ));
}
