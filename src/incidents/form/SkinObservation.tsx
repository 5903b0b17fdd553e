/*
 * Offers a button for marking skin areas and shows their number once there is at least one; the
 * points belong to the caller.
 */
import type { SkinPoint } from '../../core/skin/skinPoints';
import { Button, Text, type } from '../../core/ui';
import { ReportField } from './ReportField';

export const SkinObservation = ({ points, onMark }: { points: readonly SkinPoint[]; onMark: () => void }) => (
  <ReportField title="Skin Observation">
    <Button type="outline" title="Mark" onPress={onMark} />
    {points.length > 0 && <Text style={type.body}>Total Marked Areas ({points.length})</Text>}
  </ReportField>
);
