/*
 * Shows one trip in a bottom sheet, row by row, and offers approval at the end. It holds no state
 * of its own: the card that opens it decides when it is open and whether an approval is running,
 * and gets closing and approving back as callbacks. Missing texts and amounts turn into "---" on
 * their way through textOr and aboveZero.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button, colors, Sheet, spacing } from '../../core/ui';
import { dayAndTime, SheetLine } from '../components/tripParts';
import { isValidDate } from '../dates';
import type { PersonalTrip } from '../types';
import { aboveZero, textOr } from './tripStatus';

interface Props {
  mileageLog: PersonalTrip;
  isOpen: boolean;
  closeBottomSheet: () => void;
  /** It has ended, and the person may approve it. */
  isChangeStatusAllowed: boolean;
  isApproving: boolean;
  /**
   * The button for this stands only while the status is 0, so it goes once the reloaded trip comes
   * back approved.
   */
  approveMileageLog: () => void;
}

/** All that is known of a trip with the own car. */
export function MileageLogBottomSheet(props: Props) {
  // A reading of 0 shows as "---", since aboveZero wants more than 0, while an empty text passes
  // textOr unchanged. A plate of blanks alone drops its whole row.
  const { mileageLog: trip, isOpen, closeBottomSheet, isChangeStatusAllowed, isApproving, approveMileageLog } = props;
  // A missing or invalid end leaves out its row; the start date is drawn in any case.
  const end = trip.mileageEndDate;
  return (
    <Sheet handle open={isOpen} title="Trip" height={550} onClose={closeBottomSheet}>
      <ScrollView contentContainerStyle={styles.page}>
        <SheetLine icon="calendar" title="Start Date" value={dayAndTime(trip.mileageDate)} />
        {end && isValidDate(end) && <SheetLine icon="calendar" title="End Date" value={dayAndTime(end)} />}
        <SheetLine joined icon="car" title="Starting Odometer" value={aboveZero(trip.startingMileage)} />
        <SheetLine joined icon="car" title="Ending Odometer" value={aboveZero(trip.endingMileage)} />
        <SheetLine icon="car" title="Total Distance" value={aboveZero(trip.totalMileage)} />
        <SheetLine joined icon="map-marker" title="Starting Location" value={textOr(trip.startingLocation)} />
        <SheetLine icon="map-marker" title="Ending Location" value={textOr(trip.endingLocation)} />
        <SheetLine icon="road" title="Purpose of Trip" value={textOr(trip.purposeOfTrip)} />
        <SheetLine icon="dollar" title="Additional Cost" value={aboveZero(trip.additionalCost)} />
        {Boolean(trip.plateNumber?.trim()) && (
          <SheetLine icon="list-alt" title="License Plate#" value={trip.plateNumber!} />
        )}
        <SheetLine icon="file-text-o" title="Reason" value={textOr(trip.reason)} />
        {isChangeStatusAllowed && trip.status === 0 && (
          <View style={styles.approve}>
            <Button title="Approve" loading={isApproving} onPress={approveMileageLog} buttonStyle={styles.green} />
          </View>
        )}
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  page: { padding: spacing.lg },
  approve: { paddingTop: spacing.sm },
  green: { backgroundColor: colors.success },
});
