import type { ReactNode } from 'react';
import { sameId } from '../../core/helpers';
import type { Id } from '../../core/userInfo';
import { checkAllResidentMileageExist } from '../onBoard';
import type { Leg, MileageSettings, NewLeg } from '../types';
import { CreatedLine, Opens, PeopleButtons, TripCard, TripHead } from './tripParts';

/** What the lists give to the row of either kind of trip. */
export interface TripRowProps<Trip> {
  mileageLog: Trip;
  mileageSetting: MileageSettings;
  /** The agency's word for one of the people served. */
  individualLabel: string;
  loginId?: Id;
  isAddAllowed: boolean;
  canSeeSignature: boolean;
  onEnd: (trip: Trip) => void;
  onSign: (trip: Trip) => void;
  onAddPerson: (trip: Trip) => void;
  onViewPeople: (trip: Trip) => void;
}

interface Props<Trip> {
  row: TripRowProps<Trip>;
  date: string;
  hasEnded: boolean;
  legs?: readonly (Leg | NewLeg)[] | null;
  created: { byId?: Id; byName?: string; on?: string };
  onOpen: () => void;
  /** What differs between the kinds, and the sheet with the details. */
  children: ReactNode;
  sheet: ReactNode;
}

/** One trip, with what may be done to it by now. */
export function TripRow<Trip>({ row, date, hasEnded, legs, created, onOpen, children, sheet }: Props<Trip>) {
  const { mileageLog: trip, mileageSetting, loginId } = row;
  const { individualProgram, showDriverSignature } = mileageSetting;
  const canEnd = row.isAddAllowed && !hasEnded && (!individualProgram || checkAllResidentMileageExist(legs));
  const canSign = row.canSeeSignature && hasEnded && showDriverSignature && sameId(created.byId, loginId);
  return (
    <TripCard>
      <TripHead
        date={date}
        onOpen={onOpen}
        onEnd={canEnd ? () => row.onEnd(trip) : undefined}
        onSign={canSign ? () => row.onSign(trip) : undefined}
      />
      {children}
      {individualProgram && (
        <PeopleButtons
          label={row.individualLabel}
          count={legs?.length ?? 0}
          hasEnded={hasEnded}
          onAdd={() => row.onAddPerson(trip)}
          onView={() => row.onViewPeople(trip)}
        />
      )}
      <Opens onPress={onOpen}>
        <CreatedLine name={created.byName} on={created.on} loginId={loginId} />
      </Opens>
      {sheet}
    </TripCard>
  );
}
