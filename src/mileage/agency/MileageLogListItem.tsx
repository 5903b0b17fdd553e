/*
 * Draws one trip as a row with its purpose and odometer figures, and keeps the sheet with its
 * details. Whether that sheet is open is the row's own state, so rows open independently of each
 * other. TripRow and the figures share the same handler for opening it.
 */
import { type ReactNode, useState } from 'react';
import { TripRow, type TripRowProps } from '../components/TripRow';
import { dayAndTime, Figures, Opens } from '../components/tripParts';
import { textOrNone } from '../personal/tripStatus';
import type { AgencyTrip, AgencyVehicleRecord, InspectionTemplate } from '../types';
import { AgencyMileageLogBottomSheet } from './AgencyMileageLogBottomSheet';

interface Props extends TripRowProps<AgencyTrip> {
  vehicle: AgencyVehicleRecord;
  inspectionList: readonly InspectionTemplate[];
  /** Stands in place of the inspection when the templates could not be had. */
  inspectionLost: ReactNode;
}

/** One trip with one of the agency's vehicles, and what there is to do with it. */
export function MileageLogListItem({ vehicle, inspectionList, inspectionLost, ...row }: Props) {
  // Read from row but not taken out of it, because TripRow is handed the whole of row and gets
  // them from there.
  const { mileageLog: trip, mileageSetting } = row;
  const [isOpen, setOpen] = useState(false);
  const open = () => setOpen(true);
  // The reading decides, not the end date: null, undefined and 0 all count as not ended, even if
  // the trip has a date for its end. The end figure then shows dashes.
  const hasEnded = Number(trip.endingReading) > 0;
  const date = dayAndTime(trip.mileageDate);
  const unit = trip.readingUnitName ?? '';
  // Serves twice, as a figure and in the name that tells this trip from others.
  const purpose = textOrNone(trip.purposeOfTrip);
  return (
    <TripRow
      row={row}
      date={date}
      hasEnded={hasEnded}
      legs={trip.residentMileageLogsDTO}
      created={{ byId: trip.createdBy, byName: trip.createdByName, on: trip.createdOn }}
      onOpen={open}
      sheet={
        <AgencyMileageLogBottomSheet
          mileageLog={trip}
          vehicle={vehicle}
          mileageSetting={mileageSetting}
          inspectionList={inspectionList}
          inspectionLost={inspectionLost}
          isOpen={isOpen}
          closeBottomSheet={() => setOpen(false)}
        />
      }
    >
      <Opens name={`Trip of ${date}, ${purpose}`} onPress={open}>
        <Figures figures={[['Purpose of Trip', purpose]]} />
        <Figures
          figures={[
            ['Start Odometer', `${trip.startingReading ?? ''} ${unit}`],
            ['End Odometer', hasEnded ? `${trip.endingReading} ${unit}` : '---'],
            ['Difference', `${trip.mileageDiff ?? 0} ${unit}`],
          ]}
        />
      </Opens>
    </TripRow>
  );
}
