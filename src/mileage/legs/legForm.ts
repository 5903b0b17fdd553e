/** The form of one person's ride: what it holds, what keeps it from being saved, what is sent. */
import { ReferenceTypeEnum } from '../../core/constants';
import { isEmpty } from '../../core/helpers';
import { isGiven } from '../odometer/readings';
import type {
  Code,
  FundingOption,
  Individual,
  Leg,
  LegSaveRecord,
  MileageSettings,
  ProgramOption,
  Reading,
} from '../types';

export interface LegForm {
  selectedIndividuals: Individual[];
  selectedProgram?: ProgramOption;
  selectedFundingStream?: FundingOption;
  startingReading?: Reading;
  endingReading?: Reading;
  startingLocation?: string | null;
  endingLocation?: string | null;
  /** One that was not chosen here has no title before the agency's codes are there. */
  customeCodeItem?: Partial<Code>;
}

const titleOf = ({ ohTitle, programTitle }: Leg) => (isEmpty(ohTitle) ? programTitle : ohTitle) ?? '';

export const legForm = (leg?: Leg): LegForm => ({
  selectedIndividuals: leg ? [{ id: leg.residentId, text: leg.residentName }] : [],
  selectedProgram: leg?.ohId ? { ohId: leg.ohId, title: titleOf(leg) } : undefined,
  selectedFundingStream: leg?.fsId ? { id: leg.fsId, name: leg.fsTitle ?? '' } : undefined,
  startingReading: leg?.startingReading,
  endingReading: leg?.endingReading || undefined,
  startingLocation: leg?.startingReadingLocation,
  endingLocation: leg?.endingReadingLocation,
  customeCodeItem: leg?.customCodeId ? { id: leg.customCodeId } : undefined,
});

interface Asked {
  settings?: MileageSettings;
  /** The program has funding streams to choose from. */
  isExistFundingStream: boolean;
  /** It is ended or corrected, not begun. */
  isLoaded: boolean;
}

/** The first field that lacks what the agency asks for; its mark says so. Nothing when all is there. */
export function validateMileageLog(
  form: LegForm,
  { settings, isExistFundingStream, isLoaded }: Asked,
): string | undefined {
  const { selectedIndividuals, selectedProgram, selectedFundingStream } = form;
  if (selectedIndividuals.length === 0) return 'individual';
  if (settings?.individualProgram && !(Number(selectedProgram?.ohId) > 0)) return 'program';
  if (settings?.individualFundingStream && isExistFundingStream && !(Number(selectedFundingStream?.id) > 0)) {
    return 'fundingStream';
  }
  if (!isGiven(form.startingReading)) return 'odometer';
  if (settings?.startingLocation && !isGiven(form.startingLocation)) return 'startingLocation';
  if (!isLoaded) return undefined;
  if (!isGiven(form.endingReading)) return 'odometer';
  return settings?.endingLocation && !isGiven(form.endingLocation) ? 'endingLocation' : undefined;
}

interface Sent {
  tripId: number;
  isPersonal: boolean;
  leg?: Leg;
  /** Only its id is known while the agency's codes are not. */
  code?: Partial<Code>;
}

/** Fields without a value are left out. */
export function getSaveMileagePayload(form: LegForm, { tripId, isPersonal, leg, code }: Sent): LegSaveRecord {
  return {
    Id: leg?.id ?? 0,
    FSId: form.selectedFundingStream?.id,
    OHId: form.selectedProgram?.ohId,
    MileageLogId: tripId,
    ReferenceTypeId: isPersonal
      ? ReferenceTypeEnum.Personal_Vehicle_MileageLog
      : ReferenceTypeEnum.FleetManagement_Vehicle_MileageLog,
    ResidentId: form.selectedIndividuals[0].id,
    StartingReading: form.startingReading ?? null,
    StartingReadingLocation: form.startingLocation ?? null,
    ...(leg && { EndingReading: form.endingReading, EndingReadingLocation: form.endingLocation ?? null }),
    CustomCodeTitle: code?.title,
    CustomCodeId: code?.id,
  };
}
