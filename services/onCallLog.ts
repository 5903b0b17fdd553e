/** The on-call log: calls with their types and files, and the messages that go out about them. */
import type {
  AssignedResidentRow,
  CallTypeTree,
  OnCallFileRecord,
  OnCallLogRecord,
  OnCallLogRow,
  SavedCall,
} from '../src/oncall/types';
import { isoDate, isoDay, isoMinute, isoMoment } from './clock';
import { Refusal } from './http/answer';
import {
  type Check,
  emptyList,
  filled,
  id,
  list,
  matching,
  nullable,
  number,
  oneOf,
  record,
  text,
} from './http/checks';
import { type Call as Request, del, get, post, type Route } from './http/routes';
import { staffName, withChildren } from './programs';
import { type Call, CLOSED_PROGRAM } from './seeds/onCallLog';
import { fullName } from './seeds/people';
import type { State, User } from './state';

const OCL = 530;

/**
 * For rights kept as a record, the letter must be among those under OCL. A person without an entry
 * there is refused as well, since the optional call gives undefined.
 */
function mustHave({ rights }: User, letter: 'w' | 'e' | 'x') {
  if (!Array.isArray(rights) && !rights[OCL]?.includes(letter)) throw new Refusal(403, 'not with these rights');
}

/**
 * Adds the names and titles that belong to the stored ids. They are looked up for each answer, so
 * a stored call holds only ids and its own texts.
 */
function asRecord(state: State, call: Call): OnCallLogRecord {
  const { programs, residents, callTypes } = state;
  // The ids are stored as one text: '12,7' becomes 12 and 7. The names below come in the order of
  // state.residents, not in the order of these ids.
  const about = call.perSupportedIds.split(',').map(Number);
  // CLOSED_PROGRAM is added to the search because calls may belong to it while the state's
  // programs don't include it. A missing type gives an empty title, a missing subtype gives null.
  return {
    ...call,
    title: [...programs, CLOSED_PROGRAM].find((one) => one.id === call.programId)?.title ?? '',
    staffName: staffName(state, call.staffId),
    type: callTypes.parent.find((one) => one.id === call.typeId)?.title ?? '',
    subType: callTypes.child.find((one) => one.id === call.subTypeId)?.title ?? null,
    perSupportedNames: residents
      .filter((one) => about.includes(one.id))
      .map(fullName)
      .join(', '),
    managerName: staffName(state, call.managerId),
    userName: staffName(state, call.updatedBy),
  };
}

/** "" filters nothing. */
const chosen: Check<number | ''> = (value, name) => (value === '' ? value : id(value, name));
const day = matching(/^\d\d\/\d\d\/\d{4}$/, 'a date');

const query = record({
  skip: number,
  recordsPerPage: oneOf(10),
  DateFilterType: oneOf(1),
  ohId: chosen,
  typeId: chosen,
  subTypeId: chosen,
  fromDate: nullable(day),
  toDate: nullable(day),
  perSupportedIds: chosen,
  staffId: chosen,
  managerId: chosen,
});

function calls({ state, body }: Request<ReturnType<typeof query>>): OnCallLogRow[] {
  const { skip, recordsPerPage, ohId, fromDate, toDate, perSupportedIds } = body;
  // A chosen program stands for itself and those beneath it. Undefined means that no program was
  // chosen, and each call passes that test.
  const programs = ohId === '' ? undefined : withChildren(state.programs, ohId);
  // A call has to pass every filter that is set. Dates are compared by their first ten characters,
  // so toDate includes its whole day. The supported ids are split before the search, since looking
  // for 1 in the plain text '12,7' would find a match.
  const fits = (call: Call) =>
    (['typeId', 'subTypeId', 'staffId', 'managerId'] as const).every(
      (field) => body[field] === '' || body[field] === call[field],
    ) &&
    (programs?.has(call.programId) ?? true) &&
    (fromDate === null || call.logDateTime.slice(0, 10) >= isoDay(fromDate)) &&
    (toDate === null || call.logDateTime.slice(0, 10) <= isoDay(toDate)) &&
    (perSupportedIds === '' || call.perSupportedIds.split(',').includes(String(perSupportedIds)));
  // Newest first. The filter has already made a new array, so sorting leaves the order of
  // state.calls alone.
  const found = state.calls.filter(fits).sort((one, other) => (one.logDateTime < other.logDateTime ? 1 : -1));
  // Here skip counts rows: skip 10 gives rows 10 to 19. Each row carries the number of all
  // matches, and names are looked up only for the rows of this page.
  return found.slice(skip, skip + recordsPerPage).map((call) => ({ ...asRecord(state, call), count: found.length }));
}

/**
 * A plain 0 is accepted and stored as the text '0', so that asRecord and calls can split the field
 * in every case. Otherwise ids need bare commas: '12,7' passes, '12, 7' does not.
 */
const people: Check<string> = (value, name) =>
  value === 0 ? '0' : matching(/^\d+(,\d+)*$/, 'ids with commas between')(value, name);

/**
 * The mention and item fields must be present but empty; a request that fills them is refused.
 */
const saveBody = record({
  id,
  action: text,
  des: text,
  staffId: id,
  programId: id,
  perSupportedIds: people,
  typeId: id,
  subTypeId: id,
  logDateTime: nullable(matching(/^\d\d\/\d\d\/\d{4} \d\d?:\d\d [AP]M$/, 'a date with its time')),
  managerId: chosen,
  desMenIds: oneOf(''),
  actionMenIds: oneOf(''),
  items: emptyList,
  selectedItems: emptyList,
  actionArr: emptyList,
});

/**
 * Adds a call when the id is 0 and otherwise replaces the stored one as a whole. Nothing of the
 * old call is kept but its id and its place in the list.
 */
function save({ state, user, body }: Request<ReturnType<typeof saveBody>>): SavedCall {
  mustHave(user, body.id === 0 ? 'w' : 'e');
  const now = state.clock.now();
  // Without a time the call is dated to the start of the current day, such as 2024-03-09T00:00:00.
  // An empty manager becomes the signed-in user, who is also noted as the last to change the call.
  const call: Call = {
    id: body.id || state.nextId(),
    programId: body.programId,
    logDateTime: body.logDateTime ? isoMoment(body.logDateTime) : `${isoDate(now)}T00:00:00`,
    staffId: body.staffId,
    typeId: body.typeId,
    subTypeId: body.subTypeId,
    perSupportedIds: body.perSupportedIds,
    des: body.des,
    action: body.action,
    managerId: body.managerId || user.loginId,
    updatedBy: user.loginId,
    updatedOn: isoMinute(now),
  };
  // A new call has just received a fresh id, so it is not found and at is -1.
  const at = state.calls.findIndex((one) => one.id === call.id);
  // Has to come before the next line, which would otherwise store a call with an unknown id as a
  // new one.
  if (body.id && at < 0) throw new Refusal(404, 'there is no such call');
  if (at < 0) state.calls.unshift(call);
  else state.calls[at] = call;
  return { isSuccessful: true, result: asRecord(state, call) };
}

/**
 * Only this one combination is accepted, with two of the values as text. The route then answers
 * with the whole tree of types.
 */
const typeQuery = record({ referenceTypeId: oneOf(25), typeId: oneOf('1'), subTypeId: oneOf('0') });

/**
 * A file belongs to a call through documentId, which holds the call's id.
 */
const filesOf = ({ callFiles }: State, call: number): OnCallFileRecord[] =>
  callFiles.filter(({ documentId }) => documentId === call);

/**
 * A name consists of four parts with bars between them, as in 'report|12.5|.pdf|app'. The third
 * part needs its leading dot and the last has to be app.
 */
const fileBody = record({
  formId: oneOf(25),
  documentId: id,
  files: list(
    record({
      title: filled,
      desc: oneOf(''),
      name: matching(/^[^|]*\|\d+(\.\d+)?\|\.[^|]+\|app$/, 'a stored name'),
    }),
  ),
});

/**
 * Answers with all files of the call, the earlier ones included, so a client can replace its list.
 * An empty list of files adds nothing and gives the present ones.
 */
function saveFiles({ state, body }: Request<ReturnType<typeof fileBody>>): OnCallFileRecord[] {
  for (const { title: fileTitle, name: fileName } of body.files) {
    // Each file gets its own id and time, and title and name are stored as fileTitle and fileName.
    const place = { id: state.nextId(), documentId: body.documentId, updatedOn: isoMinute(state.clock.now()) };
    state.callFiles.push({ ...place, fileName, fileTitle });
  }
  return filesOf(state, body.documentId);
}

/**
 * Due dates come with the year first, unlike the month-first dates of the filters above.
 */
const isoDue = matching(/^\d{4}-\d\d-\d\d$/, 'a date');

/** What the server then tells the people concerned is its own affair. */
const told = { followUpAdded: { taskTitle: filled, taskDescription: text, taskDueDate: isoDue } };
/**
 * Each of these routes checks the shape of its message and answers true. Nothing is stored, so a
 * wrong field shows up only as a refusal.
 */
const pushes: Route[] = [
  post(
    '/notify/api/invoke2/commentmention',
    record({ subject: filled, body: text, notify: matching(/^\d+(,\d+)*$/, 'ids with commas between') }),
    () => true,
  ),
  post(
    '/notify/api/invoke2/call-log-recorded',
    record({
      id,
      typeId: id,
      type: text,
      subTypeId: id,
      subType: nullable(text),
      description: text,
      action: text,
      perSupportedIds: people,
      logDateTime: filled,
      CreatedById: id,
      CreatedByName: filled,
      createdOn: filled,
    }),
    () => true,
  ),
  post(
    '/notify/api/invoke2/followup-added',
    record({ ...told.followUpAdded, assignedStaff: list(id), assigntype: oneOf(1, 2) }),
    () => true,
  ),
  post(
    '/notify/api/invoke2/followup-marked-done',
    record({
      ...told.followUpAdded,
      taskCompletedNotes: text,
      taskCompletedTime: filled,
      // The time taken may be left empty. The empty text is let through as it is, because it is
      // not a number and should not turn into 0.
      taskCompletedTimeTaken: (value, name) => (value === '' ? value : number(value, name)),
    }),
    () => true,
  ),
];

/**
 * The get route takes a bare number as its body and answers with a list, which is empty for an
 * unknown call and has no refusal.
 */
export const onCallLogRoutes: Route[] = [
  post('/main/api/oncall-logs/list', query, calls),
  post('/main/api/oncall-logs/get', number, ({ state, body }): OnCallLogRecord[] =>
    state.calls.filter((one) => one.id === body).map((one) => asRecord(state, one)),
  ),
  post('/auth/api/oncall-logs/save', saveBody, save),
  del('/main/api/oncall-logs/delete/:call', ({ state, user, id: idOf }) => {
    mustHave(user, 'x');
    // Filtering alone would pass over an unknown id in silence; this check turns it into a 404.
    if (!state.calls.some((one) => one.id === idOf('call'))) throw new Refusal(404, 'there is no such call');
    state.calls = state.calls.filter((one) => one.id !== idOf('call'));
    return true;
  }),
  get('/main/api/resident/assigned/:program', ({ state, id: idOf }): AssignedResidentRow[] =>
    state.residents
      .filter(({ programId }) => programId === idOf('program'))
      .map(({ id: residentId, firstName, lastName }) => ({ residentId, firstName, lastName })),
  ),
  post('/main/api/Facility/Type/dropdown-hierarchical-list', typeQuery, ({ state }): CallTypeTree => state.callTypes),
  get('/main/api/file/25/:call', ({ state, id: idOf }) => filesOf(state, idOf('call'))),
  post('/main/api/file/save/', fileBody, saveFiles),
  del('/main/api/file/delete/:file', ({ state, id: idOf }) => {
    // As with calls, an unknown file is refused before the list is replaced.
    if (!state.callFiles.some((one) => one.id === idOf('file'))) throw new Refusal(404, 'there is no such file');
    state.callFiles = state.callFiles.filter((one) => one.id !== idOf('file'));
    return true;
  }),
  ...pushes,
];
