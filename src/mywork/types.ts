/** Tasks, follow-ups, comments and announcements as the servers give them. */
import type { Assignment, ServiceSchedule } from '../core/datetime/schedule';
import type { ProgramTreeNode } from '../core/programs/tree';
import type { Id } from '../core/userInfo';

export interface TaskLog {
  id?: Id;
  statusId?: Id;
  /** The writer's login, name and moment, the latter as "YYYY-MM-DD HH:mm" in the servers' zone. */
  updatedBy?: Id;
  updatedByUser?: string;
  updatedOn?: string;
}

/** One occurrence of a task. The same id may come twice in a task, for two days. */
export interface TaskSchedule extends ServiceSchedule {
  schedule_Id: Id;
  careTrackerLog?: TaskLog[] | null;
}

export interface TaskRecord {
  id: number;
  title: string;
  description?: string | null;
  typeId?: number;
  /** The kind and id of the record that the task comes from; null for one made by hand. */
  referenceType_Id: number | null;
  reference_Id?: number | null;
  resident_Id?: number | null;
  resDetail?: { firstName?: string; lastName?: string } | null;
  /** Each of its staff marks it for themselves. */
  markDoneOption?: boolean;
  serviceStaff?: (Assignment & { staffName?: string })[] | null;
  careTrackerLogCount?: number;
  serviceSchedule?: TaskSchedule[] | null;
}

/** In the order in which it is sent. */
export interface TaskListRequest {
  LocationIds: Id;
  DateFrom: string;
  DateTo: string;
  AssignedTo: number;
  dueStatus: 1 | -1;
  dueByDate: string;
  ispastDueStatus: boolean;
  PastDueDate: string;
  isLoadMore: number;
  staffId: '';
  taskType: 0;
  isLoadAll: 0;
}

export interface TaskTrackerLog {
  TaskId: number;
  ScheduleId: Id;
  TaskDate: string;
  StatusId: number;
  TaskTime: string;
  Notes: '';
  TimeTaken: 0;
  ResidentId?: number | null;
  ReferenceType_Id: number | null;
  Reference_Id?: number | null;
  ParentCtId: Id;
}

/** As the task list and its filter keep it on the phone; either may have written it. */
export interface TaskFilterRecord {
  fromDate?: string;
  toDate?: string;
  selectedLocation?: ProgramTreeNode | '';
  selectedAssignedto?: { id: number; title: string };
  dateDirectCheck?: string;
  taskType?: { id: string; text?: string };
}

export interface CommentThreadItem {
  ThreadId: Id;
  Name: string;
  Details: string;
  /** "MM/DD/YYYY hh:mm A" in the servers' zone. */
  PostedDate: string;
}

/** A task attached to an alert. */
export interface FollowUpTask {
  service_Id: number;
  title: string;
  description: string;
  createdOn: string;
  serviceSchedule?: { dueDate?: string | null }[] | null;
  serviceStaff?: { staffName: string }[] | null;
}

export interface SentAnnouncement {
  /** This delivery, and the place from which the next page begins. */
  sentNotificationId: number;
  announcementId: number;
  scheduleId: number;
  sentDate?: string;
  isServed?: boolean;
  announcementDto: {
    announcementDetail: { title: string; description?: string | null };
    announcementCategory?: { name: string } | null;
    announcementAttachments?: { documentPath: string }[] | null;
    announcementSetting?: { requireAcknowledgement: boolean; ackStyle: number } | null;
  };
}
