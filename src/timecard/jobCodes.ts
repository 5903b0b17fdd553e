/** Which job codes a tab offers, and what a chosen one asks for besides. */
import type { TitleType } from './bodies';
import type { IndividualSettingRecord, JobCodeRecord, TrainingKind } from './types';

type JobCodeUse = 'regularWork' | 'training';

export function offeredJobCodes(codes: readonly JobCodeRecord[], use: JobCodeUse, isTimeSheetOpen: boolean) {
  if (isTimeSheetOpen) return codes.filter(({ jobCodeType }) => jobCodeType === (use === 'training' ? 4 : 3));
  if (use === 'training') return codes.filter((code) => code.isPrimaryJobCode === true || code.value === 'TRAIN');
  return codes.filter((code) => code.jobCodeUnit !== 'code' && [0, 1].includes(code.enterTimeCardAs));
}

interface AskedFor {
  individual: boolean;
  isIndividualRequired: boolean;
  fundingStream: boolean;
  isFundingStreamRequired: boolean;
}

/** Whether an individual and a funding stream are asked for; each only where the one before it is. */
export function askedFor(settings: readonly IndividualSettingRecord[], programId?: unknown, jobCodeId?: number) {
  const setting = settings.find((one) => one.programId === programId);
  const applies = jobCodeId !== undefined && setting?.jobCodeIds?.includes(jobCodeId) === true;
  const individual = applies && setting.showIndividual === true;
  const fundingStream = individual && setting.showFundingStream === true;
  return {
    individual,
    isIndividualRequired: individual && setting.isIndividualRequired === true,
    fundingStream,
    isFundingStreamRequired: fundingStream && setting.isFundingStreamRequired === true,
  } satisfies AskedFor;
}

/** Which trainings can be chosen with a job code of the training tab; none for work in the office. */
export function trainingAsked(
  code: string | undefined,
  titleType: TitleType,
  isTimeSheetOpen: boolean,
): TrainingKind | undefined {
  if (code === 'TRAIN') return 'trainer-trainings';
  if (code === undefined || (isTimeSheetOpen && code !== 'TRAINING')) return undefined;
  return titleType === 'General' ? 'assigned-trainings' : 'inhouse';
}
