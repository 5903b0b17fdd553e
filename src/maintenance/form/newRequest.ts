/** The form of a new request: what it holds, what is missing, and what it sends. */
import { readTimeOfDay } from '../../core/ui/fields/dateFieldReading';
import { formatDateToString, getCurrentTime, writeDate } from '../../core/datetime';
import { NO_PROGRAM_NODE, type ProgramTreeNode } from '../../core/programs/tree';
import { isValidMobileNumber } from './phone';
import { NORMAL } from '../status';
import type { FilterPerson, RequestType } from '../types';

/**
 * The empty id is what makes it missing: `Number('')` is 0, and a type needs an id above 0.
 */
const NO_TYPE: RequestType = { id: '', title: 'Select Type' };
/**
 * Stands for nobody by its empty id. Its `lastName` is the prompt, shown as it is because
 * `firstName` is empty.
 */
export const NO_REQUESTER: FilterPerson = { id: '', firstName: '', lastName: 'Select Requested By' };

export interface RequestForm {
  description?: string;
  area?: string;
  priority: number;
  selectedType: RequestType;
  lockboxcode: string;
  /** "MM/DD/YYYY" */
  dateOfRequestOcc: string;
  /** The clock's until one is picked. */
  timeOfRequestOcc: Date | string;
  /**
   * Null until a day is picked, and sent as null.
   */
  dateOfneededBy: string | null;
  requestNumber: string;
  selectedLocation: ProgramTreeNode;
  isRequestedByme: boolean;
  selectedRequestedBy: FilterPerson;
  requestorMobile: string;
}

/**
 * Made anew for each form, so that day and time are those of its opening.
 */
export const newForm = (): RequestForm => ({
  priority: NORMAL,
  selectedType: NO_TYPE,
  lockboxcode: '',
  dateOfRequestOcc: formatDateToString(),
  timeOfRequestOcc: getCurrentTime(),
  dateOfneededBy: null,
  requestNumber: '',
  selectedLocation: NO_PROGRAM_NODE,
  isRequestedByme: true,
  selectedRequestedBy: NO_REQUESTER,
  requestorMobile: '',
});

type Missing = 'description' | 'type' | 'program' | 'phone';

/** What keeps the form from being sent, from top to bottom. */
export function missingIn(form: RequestForm): Missing[] {
  // A number may be left out but not half typed: no digits or ten pass, while "(603)55" with its
  // five is reported.
  const tests: [Missing, boolean][] = [
    ['description', !form.description?.trim()],
    ['type', !(Number(form.selectedType.id) > 0)],
    ['program', !(form.selectedLocation.data.currentId > 0)],
    ['phone', !isValidMobileNumber(form.requestorMobile)],
  ];
  return tests.flatMap(([name, isMissing]) => (isMissing ? [name] : []));
}

export type NewRequest = ReturnType<typeof requestBody>;

/**
 * Expects a form that `missingIn` has passed; it checks nothing itself.
 */
export function requestBody(form: RequestForm, ownId: number | undefined) {
  // Brings both forms of the time, the clock's Date and the picked text, to one that `writeDate`
  // can take.
  const time = readTimeOfDay(form.timeOfRequestOcc);
  const { dateOfRequestOcc: date, area } = form;
  // Day and time become one text, such as "MM/DD/YYYY 02:30 PM"; without a day it is null, and the
  // time is not sent. An area never touched is left out, while one typed and emptied again goes as
  // an empty text.
  return {
    id: 0,
    programId: form.selectedLocation.data.currentId,
    requestedDate: date ? `${date} ${time ? writeDate(time, 'hh:mm A') : ''}` : null,
    requestedBy: form.isRequestedByme ? ownId : form.selectedRequestedBy.id,
    // Urgency travels in the priority.
    isUrgent: false,
    priority: form.priority,
    requestType: form.selectedType.id,
    ...(area !== undefined && { area }),
    description: form.description ?? '',
    lockBoxCode: form.lockboxcode,
    neededDate: form.dateOfneededBy,
    requestNumber: form.requestNumber,
    requestorMobile: form.requestorMobile,
    Mode: 'RequestAdd',
  };
}
