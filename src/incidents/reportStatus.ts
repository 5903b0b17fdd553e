/** How far a report has come, in words and colours. */
import { formatDateTimeToString, toDateOrNull } from '../core/datetime';

/** Some servers send the number as a text. */
export const getStatusName = (status: number | string): string =>
  ({ 1: 'Open', 2: 'Inprogress' })[Number(status)] ?? 'Completed';
export const statusColor = (status: number): string => ({ 1: '#F20606', 2: '#F1BC13' })[status] ?? '#6013F3';
export const stageColor = (stage: number): string =>
  ({ 1: '#F20606', 2: '#23b7e5', 3: '#23b7e5', 4: '#ffff83' })[stage] ?? '#ff902b';

/** The wall-clock time at which it happened, as it stands. */
export const incidentDate = (date?: string | null): string =>
  date && toDateOrNull(date) ? formatDateTimeToString(date) : '--';
