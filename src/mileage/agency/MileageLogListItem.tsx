import { useState } from 'react';
import { sameId } from '../../core/helpers';
import type { Id } from '../../core/userInfo';
import { CreatedLine, dayAndTime, Figures, Opens, PeopleButtons, TripCard, TripHead } from '../components/tripParts';
import { checkAllResidentMileageExist } from '../onBoard';
import { textOrNone } from '../personal/tripStatus';
import type { AgencyTrip, AgencyVehicleRecord, InspectionTemplate, MileageSettings } from '../types';
import { AgencyMileageLogBottomSheet } from './AgencyMileageLogBottomSheet';

interface Props {
  mileageLog: AgencyTrip;
  vehicle: AgencyVehicleRecord;
  mileageSetting: MileageSettings;
  inspectionList: readonly InspectionTemplate[];
  individualLabel: string;
  loginId?: Id;
  isAddAllowed: boolean;
  canSeeSignature: boolean;
  onEnd: (trip: AgencyTrip) => void;
  onSign: (trip: AgencyTrip) => void;
  onAddPerson: (trip: AgencyTrip) => void;
  onViewPeople: (trip: AgencyTrip) => void;
}

/** One trip with one of the agency's vehicles, and what there is to do with it. */
export function MileageLogListItem(props: Props) {
  const { mileageLog: trip, vehicle, mileageSetting, inspectionList, individualLabel, loginId } = props;
  const [isOpen, setOpen] = useState(false);
  const open = () => setOpen(true);

  const { individualProgram, showDriverSignature } = mileageSetting;
  const legs = trip.residentMileageLogsDTO ?? [];
  const hasEnded = Number(trip.endingReading) > 0;
  const canEnd = props.isAddAllowed && !hasEnded && (!individualProgram || checkAllResidentMileageExist(legs));
  const canSign = props.canSeeSignature && hasEnded && showDriverSignature && sameId(trip.createdBy, loginId);
  const date = dayAndTime(trip.mileageDate);
  const unit = trip.readingUnitName ?? '';
  const purpose = textOrNone(trip.purposeOfTrip);
  return (
    <TripCard>
      <TripHead
        date={date}
        onOpen={open}
        onEnd={canEnd ? () => props.onEnd(trip) : undefined}
        onSign={canSign ? () => props.onSign(trip) : undefined}
      />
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
      {individualProgram && (
        <PeopleButtons
          label={individualLabel}
          count={legs.length}
          hasEnded={hasEnded}
          onAdd={() => props.onAddPerson(trip)}
          onView={() => props.onViewPeople(trip)}
        />
      )}
      <Opens onPress={open}>
        <CreatedLine name={trip.createdByName} on={trip.createdOn} loginId={loginId} />
      </Opens>
      <AgencyMileageLogBottomSheet
        mileageLog={trip}
        vehicle={vehicle}
        mileageSetting={mileageSetting}
        inspectionList={inspectionList}
        isOpen={isOpen}
        closeBottomSheet={() => setOpen(false)}
      />
    </TripCard>
  );
}
