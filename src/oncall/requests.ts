/** The log's requests. None throws and none signs anybody out: whoever asks looks at the status. */
import type { Outcome } from '../base/screenBase';
import { endpoints } from '../core/config/endpoints';
import { HttpClient } from '../core/http/client';
import { OCL_MODULE_ID } from '../core/onCallLog/helpers';
import type { Mentionable } from '../core/ui/fields/mentions';
import type { ProgramTreeNode } from '../core/programs/tree';
import type { RoleRecord, StaffShort } from '../core/types/people';
import type { Id } from '../core/userInfo';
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

const hosts: Record<string, string> = {
  baseURLAuth: `${endpoints.authUrl}/api`,
  notificationPath: endpoints.apiNotificationPath,
  listTaskComment: endpoints.listTaskCom,
  addTaskComment: endpoints.addTaskComment,
  deleteTaskComment: endpoints.deleteTaskComment,
};

/** Any other key is the main API. */
const getDomainUrl = (key = 'baseURL'): string => hosts[key] ?? `${endpoints.baseUrl}/api`;

const main = getDomainUrl();
const push = (event: string) => (body: object) =>
  HttpClient.post(`${getDomainUrl('notificationPath')}/invoke2/${event}`, body);

export interface CallComment {
  ThreadId: number;
  Name: string;
  /** "MM/DD/YYYY hh:mm A", in the server's time. */
  PostedDate: string;
  Details: string;
}

/** Agencies with the newer task service ask it under "/v2/". */
export type TaskPath = '/' | '/v2/';

export const ON_CALL_LOG_API = {
  getOnCallLogList: (query: OnCallLogQuery) => HttpClient.post<OnCallLogRow[]>(`${main}/oncall-logs/list`, query),
  /** The body is the id alone. */
  getOnCallLogDetail: (id: Id) => HttpClient.post<OnCallLogRecord[]>(`${main}/oncall-logs/get`, Number(id)),
  saveOnCallLog: (body: OnCallLogBody) =>
    HttpClient.post<SavedCall>(`${getDomainUrl('baseURLAuth')}/oncall-logs/save`, body),
  deleteOnCallLog: (id: Id) => HttpClient.delete(`${main}/oncall-logs/delete/${id}`),

  getLocationByStaffId: (staffId: Id) => HttpClient.get<ProgramTreeNode[]>(`${main}/user/get-assigned-oh/${staffId}`),
  getAllStaff: () => HttpClient.get<StaffListRow[]>(`${main}/user/list/short-all`),
  getAllAssignedResidents: () => HttpClient.get<AssignedResidentRow[]>(`${main}/user/assigned-residents`),
  getAllAssignedResidentsByProgram: (programId: Id) =>
    HttpClient.get<AssignedResidentRow[]>(`${main}/resident/assigned/${programId}`),
  getTypes: (body: typeof TYPES_OF_CALL) =>
    HttpClient.post<CallTypeTree>(`${main}/Facility/Type/dropdown-hierarchical-list`, body),
  getMentionableStaffList: () => HttpClient.get<Mentionable[]>(`${main}/user/list/short?revertNames=true`),
  getUserRoleList: () => HttpClient.get<RoleRecord[]>(`${main}/user/roles`),
  getAllStaffList: () => HttpClient.get<StaffShort[]>(`${main}/user/list/short`),

  getAttachments: (formId: Id, documentId: Id) =>
    HttpClient.get<OnCallFileRecord[]>(`${main}/file/${formId}/${documentId}`),
  deleteAttachment: (id: Id) => HttpClient.delete(`${main}/file/delete/${id}`),

  getFollowUpActionList: (id: Id, referenceType: Id = OCL_MODULE_ID, path: TaskPath = '/') =>
    HttpClient.get<CoreTask[]>(`${main}/core-task${path}get-list?refId=${id}&refType=${referenceType}`),
  addFollowUp: (body: OnCallFollowUpBody, path: TaskPath = '/', last: Id = 3) =>
    HttpClient.post(`${main}/core-task${path}create/0/${last}`, body),
  deleteFollowUpAction: (id: Id) => HttpClient.delete(`${main}/core-task/delete/${id}`),
  addMarkComplete: (body: TaskTrackerLog) => HttpClient.post(`${main}/task-tracker/log`, body),

  getOCLComment: (body: { section: string }) =>
    HttpClient.post<{ threads?: CallComment[] }>(getDomainUrl('listTaskComment'), body),
  addOCLComment: (body: { section: string; Details: string; Attachments: [] }) =>
    HttpClient.post(getDomainUrl('addTaskComment'), body),
  deleteOCLComment: (body: { ThreadId: Id }) => HttpClient.post(getDomainUrl('deleteTaskComment'), body),

  sendMentionAlert: push('commentmention'),
  sendPersonalSupportNotification: push('call-log-recorded'),
  sendNotificationForAddFollowUp: push('followup-added'),
  sendNotification: push('followup-marked-done'),
};

/** For what is shared with requests of the other calling style. */
export const asOutcome = <T>({ status = 0, data }: { status?: number; data: T }): Outcome<T> => ({
  status,
  body: data,
});

export const TYPES_OF_CALL = { referenceTypeId: OCL_MODULE_ID, typeId: '1', subTypeId: '0' } as const;
