/*
 * Draws one trip as a card whose body opens a bottom sheet with the full details. The card owns
 * two bits of state, whether the sheet is open and whether an approval is running. The status menu
 * and the button in the sheet both go through the same approve function, which hands the trip to
 * the list and waits for it. Approval is offered only for a trip that has ended, has status 0 and
 * is shown to somebody with the right.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, Icon, OptionMenu, radius, spacing, Text, touchTarget, type } from '../../core/ui';
import { TripRow, type TripRowProps } from '../components/TripRow';
import { Figures, Opens, tripName } from '../components/tripParts';
import { DAY, getDateFormat } from '../dates';
import { shownReading } from '../odometer/readings';
import type { PersonalTrip } from '../types';
import { MileageLogBottomSheet } from './MileageLogBottomSheet';
import { aboveZero, hasTripEnded, textOrNone } from './tripStatus';

interface Props extends TripRowProps<PersonalTrip> {
  isChangeStatusAllowed: boolean;
  /** Ends with the answer; the list reloads after a success. */
  onApprove: (trip: PersonalTrip) => Promise<void>;
}

/** One trip with the own car, and what there is to do with it. */
export function MileageLogListItem({ isChangeStatusAllowed, onApprove, ...row }: Props) {
  // Everything but the two approval props goes on to TripRow as it came, so a new prop of
  // TripRowProps needs no change here.
  const { mileageLog: trip } = row;
  const [isOpen, setOpen] = useState(false);
  const [isApproving, setApproving] = useState(false);
  const open = () => setOpen(true);
  const approve = async () => {
    // Menu and sheet share this function, so while one approval runs, a tap on the other does
    // nothing.
    if (isApproving) return;
    setApproving(true);
    // The wait covers all that the list does, also its question about changed figures, and the
    // button in the sheet shows as loading throughout.
    await onApprove(trip);
    setApproving(false);
  };

  // A distance of 12 without an ending location is not an ended trip; with a location it is, even
  // if the ending odometer is 0. Until then the card shows no status and the sheet no button.
  const hasEnded = hasTripEnded(trip);
  const date = getDateFormat(trip.mileageDate, 'YYYY-MM-DD', DAY);
  return (
    <TripRow
      row={row}
      date={date}
      hasEnded={hasEnded}
      legs={trip.residentMileageLogs}
      created={{ byId: trip.createdByID, byName: trip.createdBy, on: trip.createdOn }}
      onOpen={open}
      sheet={
        <MileageLogBottomSheet
          mileageLog={trip}
          isOpen={isOpen}
          closeBottomSheet={() => setOpen(false)}
          isChangeStatusAllowed={hasEnded && isChangeStatusAllowed}
          isApproving={isApproving}
          approveMileageLog={() => void approve()}
        />
      }
    >
      <View style={styles.heading}>
        <Text style={styles.caption}>Purpose of Trip</Text>
        {hasEnded && (
          <Status about={tripName(trip)} status={trip.status} onApprove={isChangeStatusAllowed ? approve : undefined} />
        )}
      </View>
      <Opens name={`Trip of ${date}, ${textOrNone(trip.purposeOfTrip)}`} onPress={open}>
        <Text style={type.body}>{textOrNone(trip.purposeOfTrip)}</Text>
        <Figures
          figures={[
            ['Starting Odometer', shownReading(trip.startingMileage) || '-'],
            ['Ending Odometer', aboveZero(trip.endingMileage, '-')],
            ['Total Distance', aboveZero(trip.totalMileage, '-')],
          ]}
        />
      </Opens>
    </TripRow>
  );
}

/**
 * Status 1 is approved and 0 is pending; any other number draws nothing. Without onApprove a
 * pending trip gets a plain label in place of the menu. The menu has an action for its first
 * option only, so Cancel has nothing to run.
 */
function Status({ about, status, onApprove }: { about: string; status: number; onApprove?: () => void }) {
  if (status === 1) return <Text style={[styles.status, styles.approved]}>Approved</Text>;
  if (status !== 0) return null;
  if (!onApprove) return <Text style={[styles.status, styles.pending]}>Pending</Text>;
  return (
    <OptionMenu
      accessibilityLabel="Pending"
      about={about}
      options={['Approve', 'Cancel']}
      actions={[onApprove]}
      destructiveIndex={1}
      customButton={
        <View style={[styles.status, styles.pending, styles.menu]}>
          <Text style={styles.word}>Pending</Text>
          <Icon name="arrow-drop-down" size={22} color={colors.text} />
        </View>
      }
    />
  );
}

/**
 * On iOS a Text clips its background to the round corners only with overflow hidden. The word in
 * the menu has its own style because a View does not pass text styles on to the Text inside it.
 */
const styles = StyleSheet.create({
  heading: { minHeight: 24, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  caption: { ...type.small, color: colors.textSoft },
  status: {
    ...type.label,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderRadius: radius.round,
    overflow: 'hidden',
  },
  approved: { color: colors.text, backgroundColor: '#27C24C' },
  pending: { color: colors.text, backgroundColor: '#DBD424' },
  menu: { minHeight: touchTarget - 8, flexDirection: 'row', alignItems: 'center', paddingRight: spacing.xs },
  word: type.label,
});
