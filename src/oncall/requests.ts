/** The log's requests. None throws and none signs anybody out: whoever asks looks at the status. */
import { answeredRows } from '../base/rows';
import type { Outcome } from '../base/screenBase';
import { endpoints } from '../core/config/endpoints';
import { showMyWorkV2 } from '../core/constants';
import { HttpClient } from '../core/http/client';
import { OCL_MODULE_ID } from '../core/onCallLog/helpers';
import type { Mentionable } from '../core/ui/fields/mentions';
import type { ProgramTreeNode } from '../core/programs/tree';
import type { RoleRecord, StaffShort } from '../core/types/people';
import type { Id, UserInfo } from '../core/userInfo';
import type {
  AssignedResidentRow,
  CallTypeTree,
  CoreTask,
  OnCallFileRecord,
  OnCallFollowUpBody,
  OnCallLogBody,
  OnCallLogQuery,
  OnCallLogRecord,
  OnCallLogRow,
  SavedCall,
  StaffListRow,
  TaskTrackerLog,
} from './types';

/**
 * Addresses used as they stand; only the first gets "/api" added here.
 * `getDomainUrl('listTaskComment')` gives that full address, while a key that is not in this table
 * falls through to the main API without an error, so a misspelt key goes unnoticed.
 */
const hosts: Record<string, string> = {
  baseURLAuth: `${endpoints.authUrl}/api`,
  notificationPath: endpoints.apiNotificationPath,
  listTaskComment: endpoints.listTaskCom,
  addTaskComment: endpoints.addTaskComment,
  deleteTaskComment: endpoints.deleteTaskComment,
};

/** Any other key is the main API. */
const getDomainUrl = (key = 'baseURL'): string => hosts[key] ?? `${endpoints.baseUrl}/api`;

/**
 * Worked out once, when the module loads, like the table above: a later change to `endpoints`
 * would not reach either.
 */
const main = getDomainUrl();
/**
 * Takes the event first and hands back the sender: `push('followup-added')` posts its body to
 * "/invoke2/followup-added" under the notification address. The answer does not go through `read`.
 */
const push = (event: string) => (body: object) =>
  HttpClient.post(`${getDomainUrl('notificationPath')}/invoke2/${event}`, body);

/**
 * Leading blanks are skipped, so "\n <html>" counts as a page; a parsed object never does.
 */
const isPage = (data: unknown) => typeof data === 'string' && data.trimStart().startsWith('<');

/** A hotel's network answers with a page of its own, and with 200: what can't be read counts as no answer. */
async function read<T>(asked: ReturnType<typeof HttpClient.get<T>>, reader: (body: unknown) => T | undefined) {
  const answer = await asked;
  // Any other status goes back untouched and its body is not read, so the caller still sees why it
  // failed.
  if (answer.status !== 200) return answer;
  const data = reader(answer.data);
  // Only `undefined` from the reader means unreadable; an empty list is a good answer. The
  // replacement carries no status, so a caller's test for 200 fails although the server sent 200.
  return data === undefined ? { data: null, statusText: 'The answer could not be read' } : { ...answer, data };
}
/**
 * The status can be fixed at 200 because `read` calls the reader for no other.
 */
const listed = <Row extends object>(asked: ReturnType<typeof HttpClient.get<Row[]>>) =>
  read(asked, (body) => answeredRows<Row>({ status: 200, body }));

export interface CallComment {
  ThreadId: number;
  Name: string;
  /** "MM/DD/YYYY hh:mm A", in the server's time. */
  PostedDate: string;
  Details: string;
}

interface CommentPage {
  threads: CallComment[];
  last?: unknown;
}

/** Agencies with the newer task service ask it under "/v2/". */
type TaskPath = '/' | '/v2/';
/**
 * Hand the result to `getFollowUpActionList` and `addFollowUp`: both fall back to "/" when it is
 * left out.
 */
export const taskPath = (profile?: UserInfo | null): TaskPath => (showMyWorkV2(profile) ? '/v2/' : '/');

export const ON_CALL_LOG_API = {
  getOnCallLogList: (query: OnCallLogQuery) =>
    listed(HttpClient.post<OnCallLogRow[]>(`${main}/oncall-logs/list`, query)),
  /** The body is the id alone. */
  getOnCallLogDetail: (id: Id) => listed(HttpClient.post<OnCallLogRecord[]>(`${main}/oncall-logs/get`, Number(id))),
  saveOnCallLog: (body: OnCallLogBody) =>
    read(HttpClient.post<SavedCall>(`${getDomainUrl('baseURLAuth')}/oncall-logs/save`, body), (answer) => {
      // The `{}` keeps an empty body from throwing here. A refusal (`isSuccessful` false) passes
      // as a readable answer with status 200, so callers must look at `isSuccessful` too. Success
      // with no `result`, or with id 0, counts as unreadable; the call may be stored all the same.
      const { isSuccessful, result } = (answer ?? {}) as Partial<SavedCall>;
      // Accepted without the stored call: nobody can tell under which id it is.
      return isSuccessful === false || (isSuccessful && result?.id) ? (answer as SavedCall) : undefined;
    }),
  deleteOnCallLog: (id: Id) => HttpClient.delete(`${main}/oncall-logs/delete/${id}`),

  getLocationByStaffId: (staffId: Id) =>
    listed(HttpClient.get<ProgramTreeNode[]>(`${main}/user/get-assigned-oh/${staffId}`)),
  getAllStaff: () => listed(HttpClient.get<StaffListRow[]>(`${main}/user/list/short-all`)),
  getAllAssignedResidents: () => listed(HttpClient.get<AssignedResidentRow[]>(`${main}/user/assigned-residents`)),
  getAllAssignedResidentsByProgram: (programId: Id) =>
    listed(HttpClient.get<AssignedResidentRow[]>(`${main}/resident/assigned/${programId}`)),
  getTypes: (body: typeof TYPES_OF_CALL) =>
    read(HttpClient.post<CallTypeTree>(`${main}/Facility/Type/dropdown-hierarchical-list`, body), (answer) => {
      // Without a `parent` list the whole answer is unreadable; a missing `child` list only
      // becomes an empty one.
      const { parent, child } = (answer ?? {}) as Partial<CallTypeTree>;
      // Where no type has sub types there is no list of them.
      return Array.isArray(parent) ? { parent, child: Array.isArray(child) ? child : [] } : undefined;
    }),
  getMentionableStaffList: () => listed(HttpClient.get<Mentionable[]>(`${main}/user/list/short?revertNames=true`)),
  getUserRoleList: () => listed(HttpClient.get<RoleRecord[]>(`${main}/user/roles`)),
  getAllStaffList: () => listed(HttpClient.get<StaffShort[]>(`${main}/user/list/short`)),

  getAttachments: (formId: Id, documentId: Id) =>
    listed(HttpClient.get<OnCallFileRecord[]>(`${main}/file/${formId}/${documentId}`)),
  deleteAttachment: (id: Id) => HttpClient.delete(`${main}/file/delete/${id}`),

  // `path` brings both slashes: "/" gives "core-task/get-list", "/v2/" gives
  // "core-task/v2/get-list".
  getFollowUpActionList: (id: Id, referenceType: Id = OCL_MODULE_ID, path: TaskPath = '/') =>
    listed(HttpClient.get<CoreTask[]>(`${main}/core-task${path}get-list?refId=${id}&refType=${referenceType}`)),
  addFollowUp: (body: OnCallFollowUpBody, path: TaskPath = '/', last: Id = 3) =>
    HttpClient.post(`${main}/core-task${path}create/0/${last}`, body),
  deleteFollowUpAction: (id: Id) => HttpClient.delete(`${main}/core-task/delete/${id}`),
  addMarkComplete: (body: TaskTrackerLog) => HttpClient.post(`${main}/task-tracker/log`, body),

  /** One page; `last` is what the page before has handed on. */
  getOCLComment: (body: { section: string; last?: unknown }) =>
    read(HttpClient.post<CommentPage>(getDomainUrl('listTaskComment'), body), (answer) => {
      // An object without `threads` is passed on as null, anything that is no object as it came,
      // so `answeredRows` judges both.
      const page = answer && typeof answer === 'object' ? (answer as Partial<CommentPage>) : undefined;
      const threads = answeredRows<CallComment>({ status: 200, body: page ? (page.threads ?? null) : answer });
      // Unreadable rows stay `undefined` for `read` to report; an empty list is truthy and makes a
      // valid page.
      return threads && { threads, last: page?.last };
    }),
  // The type of `Attachments` admits nothing but an empty list.
  addOCLComment: (body: { section: string; Details: string; Attachments: [] }) =>
    HttpClient.post(getDomainUrl('addTaskComment'), body),
  deleteOCLComment: (body: { ThreadId: Id }) => HttpClient.post(getDomainUrl('deleteTaskComment'), body),

  sendMentionAlert: push('commentmention'),
  sendPersonalSupportNotification: push('call-log-recorded'),
  sendNotificationForAddFollowUp: push('followup-added'),
  sendNotification: push('followup-marked-done'),
};

/** For what is shared with requests of the other calling style. */
export const asOutcome = <T>({
  status = 0,
  data,
  isUnsent,
}: {
  /**
   * Answers that `read` turned down have no status and come out as 0. A page does too, even one
   * sent with 200: `{ status: 200, data: '<html>' }` becomes `{ status: 0 }`.
   */
  status?: number;
  data: T;
  isUnsent?: true;
}): Outcome<T> => (isPage(data) ? { status: 0 } : { status, body: data, isUnsent });

/**
 * `as const` keeps the literal types, so `getTypes` accepts no other `typeId` or `subTypeId`.
 */
export const TYPES_OF_CALL = { referenceTypeId: OCL_MODULE_ID, typeId: '1', subTypeId: '0' } as const;
