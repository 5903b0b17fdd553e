/** How a request stands, and what may be done to it next. */
import { IN_PROGRESS } from '../core/careTexts';
import { readWallTime } from '../core/ui/fields/dateFieldReading';
import { formatDateTimeToString, formatDateToString } from '../core/datetime';
import { colors, palette, tones } from '../core/ui/theme/tokens';
import type { MrDetails, MrRow } from './types';

export const APPROVED = 0;
export const REJECTED = 6;
/** Steps of the work. */
export const DEFERRED = 11;
export const COMPLETED = 1;

export const NORMAL = 3;
export const URGENT = 1;
export const priorityColor = (priority: number) => (priority === NORMAL ? colors.accent : colors.danger);

type Request = Pick<MrRow | MrDetails, 'status' | 'objService' | 'isArchivedTask'>;

type State = 'open' | 'rejected' | 'approved' | 'assigned' | 'inProgress' | 'completed' | 'deferred' | 'unknown';

const steps: Record<number, State | undefined> = {
  [IN_PROGRESS]: 'inProgress',
  [DEFERRED]: 'deferred',
  [COMPLETED]: 'completed',
};

/** Without a schedule or a log nothing has been done yet. Some servers send the status as a text. */
export function workState({ status: sent, objService }: Pick<Request, 'status' | 'objService'>): State {
  const status = parseInt(String(sent), 10);
  if (status === REJECTED) return 'rejected';
  if (status !== APPROVED) return 'open';
  const task = objService?.[0];
  if (!task) return 'approved';
  const log = task.serviceSchedule?.[0]?.careTrackerLog?.[0];
  return log ? (steps[log.statusId] ?? 'unknown') : 'assigned';
}

const badges: Record<State, { label: string; color?: string }> = {
  rejected: { label: 'Rejected', color: colors.danger },
  open: { label: 'Open', color: colors.accent },
  approved: { label: 'Approved', color: palette.purple },
  assigned: { label: 'Assigned', color: tones.teal.color },
  inProgress: { label: 'In-Progress', color: colors.warning },
  completed: { label: 'Completed', color: colors.success },
  deferred: { label: 'Deferred', color: colors.textFaint },
  unknown: { label: '' },
};

export const shownStatus = (request: Request) =>
  request.isArchivedTask && workState(request) !== 'rejected'
    ? { label: 'Archived', color: colors.textFaint }
    : badges[workState(request)];

export const priorityText = (priority: number): string => (priority === NORMAL ? 'Normal' : 'Urgent');

/** Dates of a request are wall-clock time of its program, shown as they stand; nothing for a missing one. */
const shown = (write: (date: Date) => string) => (text: string | null | undefined) => {
  const date = readWallTime(text);
  return date ? write(date) : '';
};
export const shownMoment = shown(formatDateTimeToString);
export const shownDay = shown(formatDateToString);
