/** What is sent to clock somebody in or out. */
import type { LocationDefaults } from '../base/screenState';
import type { ProgramTreeNode } from '../core/programs/tree';
import type { FundingStream } from '../core/types/agency';
import type { Id } from '../core/userInfo';
import { convertDateTimeTo24HourFormat } from './dates';
import type {
  AttendanceType,
  ClockInRequest,
  ClockOutRequest,
  IndividualOption,
  JobCodeRecord,
  TimeCardRecord,
  TrainingCodeRecord,
} from './types';

export type TitleType = 'General' | 'In-House';

/** What every clock-in and clock-out says, as it stood on the screen. */
export interface Punch {
  /** "MM/DD/YYYY" and "h:mm A" */
  date: string;
  time: string;
  comment: string;
  position: LocationDefaults;
}

/** The chosen records. A choice counts only with an id above 0. */
export interface Choices {
  selectedLocation?: ProgramTreeNode;
  selectedJobCode?: JobCodeRecord;
  selectedIndividual?: IndividualOption;
  selectedFunding?: FundingStream;
  titleType: TitleType;
  selectedTraining?: TrainingCodeRecord;
}

/** The entered date and time as one text, "03/07/2025 2:05 PM". */
export const enteredTime = ({ date, time }: Pick<Punch, 'date' | 'time'>): string => `${date} ${time}`;

const placeOf = ({ currentLatitude, currentLongitude, currentLocation }: LocationDefaults) => ({
  coordinates: `${currentLatitude},${currentLongitude}`,
  address: currentLocation,
});

/** The id of a choice; one without an id above 0 is none. */
export const idOf = (choice?: { id?: Id }): number | undefined =>
  Number(choice?.id) > 0 ? Number(choice?.id) : undefined;

/** Fields without a value are left out when it is sent. */
const common = (punch: Punch, { selectedJobCode }: Choices, attendanceType: AttendanceType): ClockInRequest => ({
  jobCodeId: selectedJobCode!.id,
  isCustomCIODate: true,
  ...placeOf(punch.position),
  clockInDate: convertDateTimeTo24HourFormat(enteredTime(punch)),
  attendanceType,
  comment: punch.comment,
  isMobileEntry: true,
});

export const regularWorkBody = (punch: Punch, choices: Choices): ClockInRequest => ({
  ohId: idOf(choices.selectedLocation),
  fsId: idOf(choices.selectedFunding),
  residentId: idOf(choices.selectedIndividual),
  ...common(punch, choices, 'RegularWork'),
});

/** A training that is attended names its kind; any other entry at most the training itself. */
export function trainingBody(punch: Punch, choices: Choices, attendanceType: AttendanceType): ClockInRequest {
  const { selectedJobCode, titleType, selectedTraining: training } = choices;
  const body = common(punch, choices, attendanceType);
  if (selectedJobCode?.value !== 'TRAINING') return { ...body, trainingId: training?.trainingId };
  if (titleType === 'General') return { ...body, trainType: 1, trainingId: training?.id, trainingType: titleType };
  const ohId = idOf(choices.selectedLocation);
  return { ...body, ohId, trainType: 2, trainingId: training?.residentId, inHouseOhId: ohId, trainingType: titleType };
}

/** What the card lacks is left out; what it holds as null goes back as null. */
export function clockOutBody(card: TimeCardRecord, punch: Punch, saveSubmit: boolean): ClockOutRequest {
  return {
    id: card.id,
    ohId: card.ohId,
    fsId: card.fsId,
    locationId: card.locationId,
    jobCodeId: card.jobCodeId,
    residentid: card.residentid,
    individualId: card.individualId,
    isCustomCIODate: true,
    ...placeOf(punch.position),
    clockInDate: card.clockInDate,
    attendanceType: card.attendanceType,
    punchInTime: card.punchInTime,
    clockInCoordinates: card.clockInCoordinates,
    clockInAddress: card.clockInAddress,
    isSickOrVaction: card.isSickOrVaction,
    clockOutDate: convertDateTimeTo24HourFormat(enteredTime(punch)),
    comment: punch.comment,
    date: card.date,
    trainingId: card.trainingId,
    trainType: card.trainType,
    actualClockInDate: card.actualClockInDate,
    saveSubmit,
    isMobileEntry: true,
  };
}
