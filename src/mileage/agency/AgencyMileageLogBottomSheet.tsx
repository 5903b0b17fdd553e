/*
 * Shows one agency trip in a sheet that can only be read. It keeps no state: the parent decides
 * whether it is open and hands in the trip, the vehicle, the settings and the templates.
 * Inspection gets no handlers here, which is what locks its boxes and turns them into a record.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Chips, colors, Sheet, spacing, Text, type } from '../../core/ui';
import { dayAndTime, SheetLine } from '../components/tripParts';
import { isValidDate } from '../dates';
import { aboveZero, textOrNone } from '../personal/tripStatus';
import type { AgencyTrip, AgencyVehicleRecord, InspectionTemplate, MileageSettings } from '../types';
import { Inspection } from './Inspection';
import { VehicleFacts } from './VehicleFacts';

interface Props {
  mileageLog: AgencyTrip;
  vehicle: AgencyVehicleRecord;
  mileageSetting: MileageSettings;
  inspectionList: readonly InspectionTemplate[];
  /**
   * Takes the place of the inspection unless it is null or undefined. Because the choice is made
   * with ??, a false would also push the inspection out and leave nothing in its place.
   */
  inspectionLost: ReactNode;
  isOpen: boolean;
  closeBottomSheet: () => void;
}

/** All that is known of a trip with one of the agency's vehicles. */
export function AgencyMileageLogBottomSheet(props: Props) {
  const { mileageLog: trip, vehicle, mileageSetting, inspectionList, inspectionLost, isOpen, closeBottomSheet } = props;
  // The end date shows only if the setting asks for it, the trip has one and it is a valid date.
  // The ending odometer doesn't depend on that setting.
  const end = trip.mileageEndDate;
  // The empty fallback keeps the word "undefined" out of the texts built below.
  const unit = trip.readingUnitName ?? '';
  // A trip whose people are null is treated like one without any and shows the dashes.
  const legs = trip.residentMileageLogsDTO ?? [];
  // With the unit "km", 35 becomes "35 km". Null, undefined, 0 and text that is no number all fail
  // the comparison and go to aboveZero without a unit. The starting reading doesn't pass through
  // here and carries the unit in any case.
  const withUnit = (value: number | string | null | undefined) =>
    Number(value) > 0 ? `${value} ${unit}` : aboveZero(value);
  return (
    <Sheet handle open={isOpen} title="Trip" height={550} onClose={closeBottomSheet}>
      <ScrollView contentContainerStyle={styles.page}>
        <VehicleFacts vehicle={vehicle} />
        <View>
          <SheetLine icon="calendar" title="Start Date" value={dayAndTime(trip.mileageDate)} />
          {mileageSetting.endingDateTime && end && isValidDate(end) && (
            <SheetLine icon="calendar" title="End Date" value={dayAndTime(end)} />
          )}
          <SheetLine joined icon="car" title="Starting Odometer" value={`${aboveZero(trip.startingReading)} ${unit}`} />
          <SheetLine joined icon="car" title="Ending Odometer" value={withUnit(trip.endingReading)} />
          <SheetLine icon="car" title="Difference" value={withUnit(trip.mileageDiff)} />
          <Text style={styles.caption}>Individuals</Text>
          {legs.length ? (
            <Chips names={legs.map(({ residentName }) => residentName)} />
          ) : (
            <Text style={type.body}> --- </Text>
          )}
        </View>
        <SheetLine icon="road" title="Purpose of Trip" value={textOrNone(trip.purposeOfTrip)} />
        {inspectionLost ?? (
          <Inspection
            inspectionList={inspectionList}
            isCertified={trip.isPreTripVehicleInspection === true}
            ticked={trip.inspectionTemplateOptions ?? []}
          />
        )}
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.lg, padding: spacing.lg },
  caption: { ...type.small, color: colors.textSoft },
});
