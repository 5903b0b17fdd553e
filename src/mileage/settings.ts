import type { MileageSettings } from './types';

/** In force until the agency's own are there. */
export const MileageLogSettings: MileageSettings = {
  endingDateTime: false,
  endingDateTimeMandatory: false,
  endingLocation: false,
  glCode: false,
  individualFundingStream: false,
  individualProgram: false,
  plateNumberMandatory: false,
  purposeOfTripMandatory: false,
  rate: 0,
  showDriverSignature: false,
  showPlateNumber: false,
  startingLocation: false,
};
