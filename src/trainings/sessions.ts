/** Which classes of a training can still be joined. */
import { rowsOf } from '../base/rows';
import type { Id } from '../core/userInfo';
import { firstOfEach } from './rows';
import type { ClassSession, SessionDay, SessionRow } from './types';

/** A full class is offered as well; joining it is refused with a word on whom to ask. */
export function getSessions(rows: readonly SessionRow[] | null | undefined, staffId: Id | undefined): ClassSession[] {
  return firstOfEach(rows ?? [], ({ sessionId }) => sessionId)
    .map((row) => {
      const filledLength = rows!.filter(({ scheduleId }) => scheduleId === row.sessionId).length;
      return {
        sessionId: row.sessionId,
        sessionDate: row.sessionDate,
        maximumTrainees: row.maximumTrainees,
        totalDays: row.totalDays,
        daysDates: rowsOf<SessionDay>(row.daysDates) ?? [],
        sessionPartDate: row.totalDays >= 1 ? (row.sessionPartDate ?? '') : '',
        filledLength,
        availableLength: (Number(row.maximumTrainees) || 0) - filledLength,
        areYouEnrolled: rows!.some((one) => one.sessionId === row.sessionId && one.staffId === Number(staffId)),
      };
    })
    .filter(({ areYouEnrolled, daysDates }) => !areYouEnrolled && daysDates.length > 0);
}
