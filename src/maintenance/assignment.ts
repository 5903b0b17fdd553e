/** Building an assignment out of what a form holds. */
import { readTimeOfDay } from '../core/ui/fields/dateFieldReading';
import { readDate, writeDate } from '../core/datetime';
import { lastFirst, tidyText } from '../core/names';
import { REFERENCE_TYPE } from './referenceType';
import type {
  Assignee,
  Assignment,
  MrDetails,
  SelectedRole,
  SelectedUser,
  SelectedVendor,
  VendorOption,
} from './types';

export type AssignKind = 'internal' | 'external';

/** As pushes carry it: vendors come with their address. */
export interface AssigneeEntry extends Assignee {
  /**
   * Undefined means that the address isn't known here, null that none was found.
   */
  vendorEmail?: string | null;
  /**
   * Null for every entry: the helper below sets it after the given fields, so they can't override
   * it.
   */
  vendorType: null;
}

/**
 * May hold selections of several kinds at once. The type, and then whether users are chosen,
 * decides which of them count.
 */
export interface Choice {
  type: AssignKind;
  selectedRoles: SelectedRole[];
  selectedUsers: SelectedUser[];
  selectedVendors: SelectedVendor[];
}

export interface Assignees {
  /** 1 staff, 2 roles, 3 vendors. */
  assigntype: 1 | 2 | 3;
  /**
   * In the same order as the entries, one id for each.
   */
  ids: number[];
  entries: AssigneeEntry[];
}

/**
 * Fills each field that isn't given with null, so staff, role and vendor entries share one shape.
 * Only vendorEmail may be left out.
 */
const entry = (fields: Partial<AssigneeEntry>): AssigneeEntry => ({
  roleId: null,
  userId: null,
  vendorId: null,
  vendorTypeId: null,
  staffName: null,
  roleName: null,
  vendorName: null,
  ...fields,
  vendorType: null,
});

/**
 * The address held with the vendor comes first, then the one in the list. An empty text counts as
 * none in both places, and the result is then null.
 */
const addressOf = ({ vendorId, vendorEmail }: SelectedVendor, vendors: readonly VendorOption[] = []) =>
  vendorEmail || vendors.find(({ id }) => String(id) === String(vendorId))?.vendorEmail || null;

/**
 * An id held as the text "12" goes out as the number 12.
 */
const whole = (id: number) => parseInt(String(id), 10);

/** Who is to do it, or what is missing. Roles only served to find the staff, where some are chosen. */
export function assigneesOf(choice: Choice, vendors: readonly VendorOption[] = []): Assignees | string {
  const { type, selectedRoles, selectedUsers, selectedVendors } = choice;
  // Only the vendors count here, even if roles or users are still held from before the kind was
  // switched.
  if (type === 'external') {
    // A string result is the message to show, so callers must check the type before they use the
    // ids.
    if (selectedVendors.length === 0) return 'Please select vendor';
    return {
      assigntype: 3,
      ids: selectedVendors.map(({ vendorId }) => whole(vendorId)),
      entries: selectedVendors.map((one) =>
        entry({
          vendorId: one.vendorId,
          vendorTypeId: one.vendorTypeId,
          vendorName: one.name,
          vendorEmail: addressOf(one, vendors),
        }),
      ),
    };
  }
  // Has to come before the roles: with one role and two users chosen, the two users are assigned
  // and the role is dropped.
  if (selectedUsers.length > 0) {
    return {
      assigntype: 1,
      ids: selectedUsers.map(({ userId }) => whole(userId)),
      entries: selectedUsers.map(({ userId, name }) => entry({ userId, staffName: name })),
    };
  }
  if (selectedRoles.length === 0) return 'Please select Roles';
  return {
    assigntype: 2,
    ids: selectedRoles.map(({ roleId }) => whole(roleId)),
    entries: selectedRoles.map(({ roleId, name }) => entry({ roleId, roleName: name })),
  };
}

/** The vendors whom no e-mail reaches, as far as that is known: without the list only of those picked just now. */
export const vendorsToCall = ({ type, selectedVendors }: Choice, vendors?: readonly VendorOption[]): string[] =>
  type === 'external'
    ? selectedVendors
        .filter((one) => (vendors || one.vendorEmail !== undefined) && !tidyText(addressOf(one, vendors)))
        .map(({ name }) => `${name} has no e-mail address: please call.`)
    : [];

/**
 * Three names give "A, B and C", two give "A and B", one stands alone, and an empty list gives an
 * empty text.
 */
const listed = (names: string[]) =>
  names.length > 1 ? `${names.slice(0, -1).join(', ')} and ${names.at(-1)}` : names.join();

/** Said while people and roles are both chosen: the roles then only served to find the people. */
export function onlyPeopleNote({ type, selectedRoles, selectedUsers }: Choice): string[] {
  if (type === 'external' || selectedRoles.length === 0 || selectedUsers.length === 0) return [];
  // Turns "Last, First" into "First Last". The split is at the first comma followed by a space,
  // and a name without one stays as it is.
  const people = selectedUsers.map(({ name }) => name.replace(/^(.+?), (.+)$/, '$2 $1'));
  const roles = selectedRoles.map(({ name }) => name);
  // One person gives "gets" and "name", several give "get" and "names".
  const [get, them] = people.length > 1 ? ['get', 'names'] : ['gets', 'name'];
  // With users A and B and the role R this reads "Only A and B get it. To give it to every R, take
  // out the names."
  return [`Only ${listed(people)} ${get} it. To give it to every ${listed(roles)}, take out the ${them}.`];
}

/** What an assignment holds, as the form shows it. */
export function choiceOf(assignment: Partial<Assignment> | false | undefined): Choice {
  // A missing assignment, given as false or undefined, ends in the empty internal choice.
  const { assignedto = [], assignedtoRole, assignedtoUser, assignedtoVendor } = assignment || {};
  const none: Choice = { type: 'internal', selectedRoles: [], selectedUsers: [], selectedVendors: [] };
  const checked = true;
  // The three lists only tell the kind; the ids and names are taken from assignedto. Roles are
  // tested first, then users, then vendors, and the first list that isn't empty decides.
  if (assignedtoRole?.length) {
    const selectedRoles = assignedto.map(({ roleId, roleName }) => ({
      roleId: roleId!,
      checked,
      name: roleName ?? '',
    }));
    return { ...none, selectedRoles } as Choice;
  }
  if (assignedtoUser?.length) {
    const selectedUsers = assignedto.map((one) => ({ userId: one.userId!, checked, name: one.staffName ?? '' }));
    return { ...none, selectedUsers } as Choice;
  }
  if (!assignedtoVendor?.length) return none;
  // No address is set here, so it stays undefined. That keeps vendorsToCall from naming a stored
  // vendor before the vendor list is there to look it up.
  const selectedVendors = assignedto.map(({ vendorId, vendorTypeId, vendorName }) => ({
    vendorId: vendorId!,
    vendorTypeId,
    checked,
    name: vendorName ?? '',
  }));
  return { ...none, type: 'external', selectedVendors } as Choice;
}

/**
 * Joins all three selections, whatever the type says. Out of choiceOf at most one of them is
 * filled.
 */
export const namesIn = ({ selectedRoles, selectedUsers, selectedVendors }: Choice): string =>
  [...selectedRoles, ...selectedUsers, ...selectedVendors].map(({ name }) => name).join(', ');
export const assigneeNames = (assignment: Assignment): string => namesIn(choiceOf(assignment));

/** A time picked in a field goes out as it is; a stored one, or the clock's, with two digits for the hour. */
export function formatTime(time: string | Date | null | undefined): string {
  // A picked "2:05 PM" is returned untouched, while a stored moment at that time fails the strict
  // pattern and is written below as "02:05 PM".
  if (typeof time === 'string' && readDate(time, 'h:mm A', { strict: true })) return time;
  const read = readTimeOfDay(time);
  // A time that can't be read gives an empty text, not an error.
  return read ? writeDate(read, 'hh:mm A') : '';
}

/** Nothing without a date. */
export const momentText = (date: string | null | undefined, time: string | Date | null | undefined): string | null =>
  date ? `${date} ${formatTime(time)}` : null;

/**
 * Only the ids of the assignees go into the task; their names and addresses stay in the entries,
 * from which the e-mail is built. Without a taskId the body describes a new task, with the id 0
 * and the pattern as text. With the id 40 it changes task 40, and the pattern is a number.
 */
export const taskBody = (
  request: Pick<MrDetails, 'id' | 'programId'>,
  { assigntype, ids }: Assignees,
  duedate: string | null,
  taskId = 0,
) => ({
  aAddress: null,
  assignedto: ids,
  assigntype,
  description: null,
  duedate,
  id: taskId,
  locIdList: [request.programId],
  location_Id: 0,
  // The service knows a new task by the text.
  pattern: taskId ? 5 : '5',
  referenceType_Id: REFERENCE_TYPE,
  reference_Id: request.id,
  resIdList: [],
  resident_Id: 0,
  schedule: [{ isDueBy: false, pattern: 5 }],
  isDueBy: false,
  showOnCareTracker: 1,
  timetype: 0,
  title: 'Maintenance Request',
  isTask: true,
  servicePrompts: [],
  serviceReadings: [],
  service_ProivedBy: 1,
  servicesToBeProvided: [],
  support_Id: 0,
});

/**
 * EmailIds and vendors are both made from the entries, in the same order. A vendor without an
 * address isn't left out but appears with null in both. Without documents the list is sent empty,
 * not omitted.
 */
export const vendorEmailBody = (request: MrDetails, entries: readonly AssigneeEntry[], withDocuments: boolean) => ({
  MaintenanceRequestId: request.id,
  Description: 'MR Assigned Alert',
  Area: request.area,
  Priority: 'Normal',
  LockBoxCode: request.lockBoxCode,
  NeededBy: request.neededDate,
  RequestNumber: 0,
  ProgramId: request.programId,
  ProgramName: request.title,
  ProgramAddress: request.address,
  RequestedBy: lastFirst({ lastName: request.reqLastName, firstName: request.reqFirstName }),
  EmailIds: entries.map(({ vendorEmail = null }) => vendorEmail),
  vendors: entries.map(({ vendorId, vendorName, vendorEmail = null }) => ({
    vendorId,
    name: vendorName,
    email: vendorEmail,
  })),
  DocumentsList: withDocuments ? request.documentsList : [],
});
