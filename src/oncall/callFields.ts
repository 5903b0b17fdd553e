/** A call as its form holds it: what is stored, with what the person has changed laid over it. */
import { isEmpty } from '../core/helpers';
import {
  filterStaffById,
  filterStaffByMultipleIds,
  findProgramById,
  getFormattedDate,
  getFormattedTime,
} from '../core/onCallLog/helpers';
import type { ProgramTreeNode } from '../core/programs/tree';
import type { Id, UserInfo } from '../core/userInfo';
import { isPersonalSupport, needsSubType, NOBODY, peopleIn } from './callRules';
import type {
  AssignedResidentRow,
  CallTypeItem,
  CallTypeTree,
  OnCallLogBody,
  OnCallLogRecord,
  StaffListRow,
} from './types';

export interface CallFields {
  /** "MM/DD/YYYY" */
  date: string | null;
  /** "h:mm A" */
  time: string | null;
  program: { id?: Id | null; label: string } | null;
  staffCalling: StaffListRow[] | null;
  typeOfCall: CallTypeItem[] | null;
  subTypeOfCall: CallTypeItem | null;
  individuals: AssignedResidentRow[] | null;
  description: string;
  action: string;
}

/** Who is mentioned in each of the two texts. */
export type Mentions = Record<'description' | 'action', Id[]>;

/** What has been changed, and how far that reaches. */
export interface CallEdits extends Partial<CallFields> {
  /** Other people were chosen than those shown. */
  hasNewPeople?: boolean;
  hasNewProgram?: boolean;
  hasNewSubType?: boolean;
  /** The last type that was chosen: looking at the list can leave the field empty. */
  lastType?: Id;
}

/** What the lookups brought; a lost one is not there. */
export interface Known {
  staff?: readonly StaffListRow[];
  /** Everybody whom the signed-in person is assigned to. */
  residents?: readonly AssignedResidentRow[];
  types?: CallTypeTree;
  programs?: readonly ProgramTreeNode[];
  /** The people of the call's program: those whom the form offers. */
  offered?: readonly AssignedResidentRow[];
}

const EMPTY: CallFields = {
  date: null,
  time: null,
  program: null,
  staffCalling: null,
  typeOfCall: null,
  subTypeOfCall: null,
  individuals: null,
  description: '',
  action: '',
};

export const isProgramKnown = (call: OnCallLogRecord, programs?: readonly ProgramTreeNode[]): boolean =>
  findProgramById(programs, call.programId).length > 0;

/** What a lost lookup would have named is taken from the call, so that it can be saved all the same. */
function storedFields(call: OnCallLogRecord, { staff, types, programs, offered }: Known): CallFields {
  const isKnown = !programs || isProgramKnown(call, programs);
  return {
    date: getFormattedDate(call.logDateTime),
    time: getFormattedTime(call.logDateTime),
    program: isKnown ? { id: call.programId, label: call.title } : { id: null, label: 'Select Program' },
    staffCalling: staff
      ? filterStaffById(staff, call.staffId)
      : [{ id: call.staffId, firstName: '', lastName: call.staffName, isActive: true }],
    typeOfCall: types
      ? filterStaffById(types.parent, call.typeId)
      : [{ id: call.typeId, title: call.type, isDeleted: false }],
    subTypeOfCall: types
      ? (types.child.find(({ id }) => id === call.subTypeId) ?? null)
      : { id: call.subTypeId, title: call.subType ?? '', isDeleted: false },
    individuals: call.perSupportedIds === 0 ? [NOBODY] : filterStaffByMultipleIds(offered, call.perSupportedIds),
    description: call.des ?? '',
    action: call.action ?? '',
  };
}

export function callFields(call: OnCallLogRecord | undefined, known: Known, edits: CallEdits): CallFields {
  const stored = call ? storedFields(call, known) : EMPTY;
  return Object.fromEntries(
    Object.entries(stored).map(([name, value]) => [name, name in edits ? edits[name as keyof CallFields] : value]),
  ) as unknown as CallFields;
}

/** Another program has other people. */
export const withProgram = (fields: CallFields, program: ProgramTreeNode): CallEdits => ({
  program,
  hasNewProgram: true,
  ...(program.id !== fields.program?.id && { individuals: null, hasNewPeople: true }),
});

/** A look at the types that ends without a choice leaves people and sub type as they are. */
export function withType(fields: CallFields, { lastType }: CallEdits, typeOfCall: CallTypeItem[]): CallEdits {
  const before = fields.typeOfCall?.[0]?.id ?? lastType;
  const next = typeOfCall[0]?.id ?? before;
  const isOther = before !== undefined && next !== before;
  return { typeOfCall, lastType: next, ...(isOther && { individuals: null, subTypeOfCall: null }) };
}

const written = (people: readonly AssignedResidentRow[] | null) =>
  (people ?? []).map(({ residentId }) => residentId).join();

/** The same people handed back are no change. */
export const withPeople = (fields: CallFields, individuals: AssignedResidentRow[]): CallEdits =>
  written(individuals) === written(fields.individuals) ? {} : { individuals, hasNewPeople: true };

/** Whether the call goes on being about whomever it was stored with, though none of them is shown. */
function keepsPeople(call: OnCallLogRecord, { residents }: Known, edits: CallEdits): boolean {
  if (edits.hasNewPeople || edits.hasNewProgram || String(call.perSupportedIds ?? '').trim() === '') return false;
  const isOneKnown = residents && filterStaffByMultipleIds(residents, call.perSupportedIds).length > 0;
  // Another type has emptied the field; without one, who isn't offered here is known elsewhere.
  if (isOneKnown) return edits.individuals === undefined;
  return !residents || !edits.hasNewSubType;
}

const NEEDED = ['date', 'time', 'program', 'staffCalling', 'typeOfCall'] as const;

/** What keeps the call from being saved, in the form's order. */
export function missingIn(
  call: OnCallLogRecord | undefined,
  fields: CallFields,
  known: Known,
  edits: CallEdits,
): (keyof CallFields)[] {
  // Emptied by hand, not by another type or program: whoever lives elsewhere is enough.
  const isEmptied = edits.hasNewPeople && fields.individuals?.length === 0;
  const hasPeople =
    Boolean(fields.individuals?.length) ||
    (call !== undefined && keepsPeople(call, known, edits)) ||
    (isEmptied && peopleElsewhere(call, fields, known, edits).length > 0);
  const lacksSubType = !fields.subTypeOfCall && needsSubType(known.types, fields.typeOfCall?.[0]);
  return [
    ...NEEDED.filter((name) => isEmpty(fields[name])),
    ...(lacksSubType ? (['subTypeOfCall'] as const) : []),
    ...(hasPeople ? [] : (['individuals'] as const)),
  ];
}

/** People whom the form can't offer stay with the call, unless it moves to another program or is about nobody. */
export function peopleElsewhere(
  call: OnCallLogRecord | undefined,
  fields: CallFields,
  known: Known,
  edits: CallEdits,
): string[] {
  const isMoved = call && edits.program && edits.program.id !== call.programId;
  if (
    !call ||
    !known.offered ||
    isMoved ||
    fields.individuals?.some(({ residentId }) => residentId === NOBODY.residentId)
  )
    return [];
  const offered = new Set(known.offered.map(({ residentId }) => String(residentId)));
  return peopleIn(call.perSupportedIds).filter((id) => !offered.has(id));
}

function peopleToSave(call: OnCallLogRecord | undefined, fields: CallFields, known: Known, edits: CallEdits) {
  if (call && !edits.hasNewPeople) return call.perSupportedIds;
  const chosen = (fields.individuals ?? []).map(({ residentId }) => String(residentId));
  return [...chosen, ...peopleElsewhere(call, fields, known, edits)].join();
}

/** Nobody can be given personal support. A stored call that is about nobody can still be changed in other ways. */
export function lacksPerson(
  call: OnCallLogRecord | undefined,
  fields: CallFields,
  known: Known,
  edits: CallEdits,
): boolean {
  const [type] = fields.typeOfCall ?? [];
  const isAsStored = call && !edits.hasNewPeople && String(type?.id) === String(call.typeId);
  return !isAsStored && isPersonalSupport(type) && peopleIn(peopleToSave(call, fields, known, edits)).length === 0;
}

/** The call as it would go back unchanged: for comparing it with what others have made of it. */
export const storedBody = (call: OnCallLogRecord): OnCallLogBody =>
  callBody(call, callFields(call, {}, {}), {}, {}, {});

/** Whom and what a call is about makes sense only together. */
export const ABOUT = ['programId', 'perSupportedIds', 'typeId', 'subTypeId'] as const;

/** What is entered for the parts of a body that are compared as one. */
const ENTERED: [parts: readonly (keyof OnCallLogBody)[], names: (keyof CallEdits)[]][] = [
  [['logDateTime'], ['date', 'time']],
  [['staffId'], ['staffCalling']],
  [['des'], ['description']],
  [['action'], ['action']],
  [
    ABOUT,
    [
      ...(['program', 'typeOfCall', 'subTypeOfCall', 'individuals'] as const),
      ...(['hasNewPeople', 'hasNewProgram', 'hasNewSubType', 'lastType'] as const),
    ],
  ],
];

/** What was entered without changing anything, such as a text and back again, and gave way to a colleague's change. */
export const overruled = (mine: OnCallLogBody, merged: OnCallLogBody): (keyof CallEdits)[] =>
  ENTERED.filter(([parts]) => parts.some((part) => mine[part] !== merged[part])).flatMap(([, names]) => names);

export function callBody(
  call: OnCallLogRecord | undefined,
  fields: CallFields,
  known: Known,
  edits: CallEdits,
  profile: UserInfo,
): OnCallLogBody {
  const { date, time, program, staffCalling, typeOfCall, subTypeOfCall, description, action } = fields;
  return {
    id: call?.id ?? 0,
    action,
    des: description,
    staffId: staffCalling?.[0]?.id ?? 0,
    programId: program?.id ?? call?.programId ?? 0,
    perSupportedIds: peopleToSave(call, fields, known, edits),
    typeId: typeOfCall?.[0]?.id ?? 0,
    subTypeId: subTypeOfCall?.id ?? 0,
    logDateTime: date && time ? `${date} ${time}` : null,
    managerId: call ? call.managerId : (profile.loginId ?? ''),
    desMenIds: '',
    actionMenIds: '',
    items: [],
    selectedItems: [],
    actionArr: [],
  };
}
