/** Clocking in and out. Everybody has at most one open time card. */
import type { UserInfo } from '../src/core/userInfo';
import type {
  ClockOutConfigRecord,
  CustomFormRecord,
  FormValues,
  OverlapSettingRecord,
  PayPeriodRecord,
  TimeCardRecord,
} from '../src/timecard/types';
import { streamTitle } from './attendance';
import { DAY, HOUR, isoTime, later, type Wall } from './clock';
import { Refusal, Reply } from './http/answer';
import {
  anything,
  filled,
  flag,
  id,
  list,
  loose,
  matching,
  nothing,
  number,
  oneOf,
  optional,
  record,
  text,
} from './http/checks';
import { type Call, get, post, put, type Route } from './http/routes';
import { moment } from './schedules';
import { checklistForms, checklists, jobCodes, type StoredCard, trainings } from './seeds/timecard';
import type { State, User } from './state';

const PERIOD = 14 * DAY;
/**
 * Month 2 is March, as months count from zero. This day, 2 March 2025, fixes where each two-week
 * period begins, so moving it by anything but whole periods shifts them all.
 */
const SOME_SUNDAY = Date.UTC(2025, 2, 2);

/** The two weeks that hold the moment, or those so many periods later. */
function payPeriod(now: Wall, by = 0) {
  // Counts whole periods since the fixed Sunday. 2025-03-20 is 18 days after it, so one period has
  // passed: the start is 03-16 and the end 03-29T23:59:59, one second before the next period. With
  // by at -1 it is 03-02 to 03-15. Math.floor keeps this right for dates before the fixed Sunday
  // too, where rounding towards zero would land one period late.
  const start = new Date(SOME_SUNDAY + (Math.floor((now.getTime() - SOME_SUNDAY) / PERIOD) + by) * PERIOD);
  return { startDate: isoTime(start), endDate: isoTime(later(start, PERIOD - 1000)) };
}

/**
 * Only the time sheet switch and the previous pay period depend on the arguments; the limits are
 * the same for everybody. A user without hasTimeSheet counts as not having the module.
 */
export function timeCardProfile({ hasTimeSheet = false }: User, now: Wall): UserInfo {
  const previous = payPeriod(now, -1);
  return {
    cioSettings: { isCIOModuleOpen: true, isTimeSheetModuleOpen: hasTimeSheet, isCIOProgramParentNode: false },
    prevPayPeriodStartDate: previous.startDate,
    prevPayPeriodEndDate: previous.endDate,
    timeCardApproveDayLimit: 2,
    timeCardApproveTimeLimit: '10:00 AM',
    timeCardReviewDayLimit: 2,
    timeCardReviewTimeLimit: '10:00 AM',
    timeCardSubmitDayLimit: 2,
    timeCardSubmitTimeLimit: '10:00 AM',
    maxAllowedCIOHours: 16,
  };
}

/**
 * Reads a stored 'date time' text as if it were UTC, which keeps its digits unchanged whatever
 * time zone the server runs in. Both sides of a comparison have to be made this way.
 */
const wall = (time: string): Wall => new Date(`${time.replace(' ', 'T')}Z`);
/**
 * A card is open as long as it has no clockOutDate. clockIn refuses to add a card while this finds
 * one, and that keeps it to one per person.
 */
const openCard = (state: State, { loginId }: User) =>
  state.timeCards.find((one) => one.staffId === loginId && !one.clockOutDate);

/**
 * For mistakes of the user, such as clocking in twice: an ordinary answer with a message to show.
 * Requests that are wrong in themselves throw a Refusal instead.
 */
const failed = (responseMessage: string): TimeCardRecord => ({ id: 0, status: 'failed', responseMessage });

/**
 * The fixed width matters, because clockIn cuts the date and the time out of this text by
 * position.
 */
const punchDate = matching(/^\d{4}-\d\d-\d\d \d\d:\d\d:00$/, 'a date and time with whole minutes');
const coordinates = matching(/^-?[\d.]+,-?[\d.]+$/, 'two numbers with a comma between');
const always = (value: unknown, name: string) => {
  if (value !== true) throw new Refusal(400, `${name} must be true`);
  return true as const;
};
const attendanceType = oneOf('RegularWork', 'Training', 'Admin');

const clockInBody = record({
  ohId: optional(id),
  jobCodeId: id,
  fsId: optional(id),
  residentId: optional(id),
  isCustomCIODate: always,
  coordinates,
  address: text,
  clockInDate: punchDate,
  attendanceType,
  comment: text,
  isMobileEntry: always,
  trainType: optional(oneOf(1, 2)),
  trainingId: optional(id),
  inHouseOhId: optional(id),
  trainingType: optional(oneOf('General', 'In-House')),
});

/**
 * Ids are turned into titles and names at this moment and stored on the card, so it keeps them
 * even if a program is renamed later.
 */
function clockIn({ state, user, body }: Call<ReturnType<typeof clockInBody>>): TimeCardRecord {
  if (openCard(state, user)) return failed('You are already clocked in.');
  const code = jobCodes.find((one) => one.id === body.jobCodeId);
  if (!code) throw new Refusal(400, 'jobCodeId is unknown');
  // ohId is optional in the body because other kinds of attendance can do without a program;
  // regular work cannot.
  if (body.attendanceType === 'RegularWork' && !body.ohId) throw new Refusal(400, 'regular work needs a program');
  const resident = state.residents.find((one) => one.id === body.residentId);
  // The given id may be a training's id, its trainingId or a residentId, so all three are tried
  // across all the lists. Without a trainingId nothing matches and the name stays null.
  const training = Object.values(trainings)
    .flat()
    .find((one) => body.trainingId && [one.id, one.trainingId, one.residentId].includes(body.trainingId));
  // clockInDate is the time the person gave, actualClockInDate the server's own clock. From
  // '2025-03-07 08:30:00' come the date '2025-03-07' and the punch-in time '08:30:00'. The program
  // and the resident are each stored under several field names, which have to stay equal.
  const card: StoredCard = {
    id: state.nextId(),
    staffId: user.loginId,
    ohId: body.ohId ?? null,
    locationId: body.ohId ?? null,
    jobCodeId: code.id,
    fsId: body.fsId ?? null,
    residentId: body.residentId ?? null,
    residentid: body.residentId ?? null,
    individualId: body.residentId ?? null,
    roleId: user.roleId,
    clockInDate: body.clockInDate,
    actualClockInDate: isoTime(state.clock.now()).replace('T', ' '),
    punchInTime: body.clockInDate.slice(11),
    date: body.clockInDate.slice(0, 10),
    clockInCoordinates: body.coordinates,
    clockInAddress: body.address,
    attendanceType: body.attendanceType,
    isSickOrVaction: false,
    trainingId: body.trainingId ?? null,
    trainType: body.trainType ?? null,
    programTitle: state.programs.find((one) => one.id === body.ohId)?.title ?? null,
    jobCodeTitle: code.value,
    residentName: resident ? `${resident.lastName}, ${resident.firstName}` : null,
    fundingStreamTitle: body.fsId ? streamTitle(body.fsId) : null,
    trainingName: training ? (training.title ?? `${training.lastName}, ${training.firstName}`) : null,
  };
  state.timeCards.push(card);
  // The status belongs to the answer only; the spread makes a copy, so the stored card does not
  // get one.
  return { ...card, status: 'success' };
}

const clockOutBody = record({
  id,
  ohId: loose(id),
  fsId: loose(id),
  locationId: loose(id),
  jobCodeId: loose(id),
  residentid: loose(id),
  individualId: loose(id),
  isCustomCIODate: always,
  coordinates,
  address: text,
  clockInDate: loose(text),
  attendanceType: loose(attendanceType),
  punchInTime: loose(text),
  clockInCoordinates: loose(text),
  clockInAddress: loose(text),
  isSickOrVaction: loose(flag),
  clockOutDate: punchDate,
  comment: text,
  date: loose(text),
  trainingId: loose(id),
  trainType: loose(number),
  actualClockInDate: loose(text),
  saveSubmit: flag,
  isMobileEntry: always,
});

function clockOut({ state, user, body }: Call<ReturnType<typeof clockOutBody>>): TimeCardRecord {
  const card = openCard(state, user);
  // This covers both having no open card, where the id is undefined, and naming a card other than
  // the open one.
  if (card?.id !== body.id) return failed('You are not clocked in.');
  // The start comes from the stored card, not from the clockInDate in the body, so the request
  // cannot change the hours worked. A difference of zero is accepted.
  const hours = (wall(body.clockOutDate).getTime() - wall(card.clockInDate).getTime()) / HOUR;
  if (hours < 0) return failed('The clock-out lies before the clock-in.');
  // Setting this on the stored card is what closes it; from here on openCard no longer finds it.
  card.clockOutDate = body.clockOutDate;
  card.clockOutAddress = body.address;
  // From 08:30 to 17:15 is 8.75 hours, which gives '8h 45m'. The minutes are rounded because a
  // fraction such as 8.1666… would otherwise fall just short of 10 minutes.
  card.totalTime = `${Math.floor(hours)}h ${Math.round((hours % 1) * 60)}m`;
  return { ...card, status: 'success' };
}

const overlapBody = record({ staffId: id, clockInDate: moment, clockOutDate: optional(moment), attId: optional(id) });

/**
 * Without a clock-out the span is the single moment of the clock-in. A card that ends exactly at
 * the start does not overlap: after one from 08:00 to 12:00, a start at 12:00 is free but 11:59 is
 * not. An open card has no end and reaches over everything after its start. attId leaves out the
 * card being edited, which would otherwise overlap itself.
 */
function isOverlapping({ state, body }: Call<ReturnType<typeof overlapBody>>): boolean {
  const { clockInDate: start, clockOutDate: end = start } = body;
  return state.timeCards.some(
    (one) =>
      one.staffId === body.staffId &&
      one.id !== body.attId &&
      wall(one.clockInDate) <= end &&
      (!one.clockOutDate || wall(one.clockOutDate) > start),
  );
}

const criteria = record({
  jobCodeId: loose(id),
  programId: loose(id),
  fundingStreamId: loose(id),
  individualId: loose(id),
  roleId: loose(id),
});

/**
 * Throws for an unknown form, so it also serves as a check that the form exists.
 */
const formOf = (formId: number) => {
  const labels = checklistForms[formId];
  if (!labels) throw new Refusal(404, 'there is no such form');
  return labels;
};
const timeCardForms = oneOf('Xx9Ud6NpMv');
const never = (value: unknown, name: string) => {
  if (value !== false) throw new Refusal(400, `${name} must be false`);
  return false as const;
};

/**
 * Pay periods are computed from the clock and never stored, so adding one only answers true. The
 * job codes are the same whatever staff or program the path names.
 */
export const timeCardRoutes: Route[] = [
  get('/main/api/timecard/isclockedin', ({ state, user }) => Boolean(openCard(state, user))),
  get('/main/api/cio/settings/get', (): OverlapSettingRecord => ({ preventOverlapping: false })),
  post('/main/api/pay-period/add', nothing, () => true),
  get('/main/api/pay-period/get-latest', ({ state }): PayPeriodRecord => payPeriod(state.clock.now())),
  get('/main/api/jobcode/list/short/:staff', () => jobCodes),
  get('/main/api/jobcode/list/short/:staff/:program', () => jobCodes),
  get('/main/api/facility/get-person-based-individual-settings', ({ state }) => state.individualSettings),
  post('/main/api/timecard/isoverlapping', overlapBody, isOverlapping),
  post('/main/api/timecard/clockin', clockInBody, clockIn),
  get('/main/api/timecard/get/:staff', ({ state, user }): TimeCardRecord | null => openCard(state, user) ?? null),
  post('/main/api/timecard/clockout', clockOutBody, clockOut),
  post('/main/api/clockout-config/get-form-list-by-match-criteria', criteria, ({ state, user, body }) => {
    // The job code alone decides which checklists are due. A job code without an entry is answered
    // with 204 and no body.
    const forms = checklists[body.jobCodeId ?? 0];
    if (!forms) return new Reply(204, undefined);
    // The key has to be built just as the save route builds it, card id, slash, form id. Without
    // an open card it begins with 'undefined' and matches nothing.
    const isSaved = (formId: number) => state.checklistEntries.has(`${openCard(state, user)?.id}/${formId}`);
    // Saved forms are marked on a copy, because the checklists are shared by everybody with that
    // job code.
    const clockOutForms = forms.map((form) => (isSaved(form.formId) ? { ...form, formSubmited: true } : form));
    return { clockOutForms, isCommentRequired: false } satisfies ClockOutConfigRecord;
  }),
  post(
    '/main/api/custom-data/get-record',
    record({
      formId: id,
      attId: id,
      moduleId: timeCardForms,
      taskId: oneOf(0),
      scheduleId: oneOf(0),
      taskDate: oneOf(''),
      markDoneOption: oneOf(0),
    }),
    ({ body }): CustomFormRecord => ({ buttonCaption: 'Checklist', customFormData: { labels: formOf(body.formId) } }),
  ),
  post(
    '/main/api/custom-data/save/:form',
    record({
      formId: id,
      moduleId: timeCardForms,
      data: anything,
      moduleFormData: record({ __attId: id, __status: never, __taskId: oneOf(0) }),
    }),
    ({ state, body, id: idOf }) => {
      // Called only for its refusal of unknown forms; the labels are not needed here.
      formOf(body.formId);
      // The path may name 0 or the same form as the body. The check is built anew for each call
      // because the allowed value comes from the body.
      oneOf(0, body.formId)(idOf('form'), 'the form in the path');
      const data = body.data as FormValues | null;
      if (data?.submit !== true) throw new Refusal(400, 'data.submit must be true');
      // Saving the same form for the same card again replaces the earlier entry.
      state.checklistEntries.set(`${body.moduleFormData.__attId}/${body.formId}`, data);
      return { id: body.formId };
    },
  ),
  post(
    '/main/api/timecard/add/time-entry-clock-out-form',
    list(record({ formId: id, formName: filled, attendanceId: id, formSubmited: optional(always) })),
    () => true,
  ),
  put(
    '/main/api/timecard/submit',
    record({ ids: matching(/^\d+$/, 'an id as text'), status: oneOf('Submit'), isMobileEntry: always }),
    ({ state, user, body }) => {
      const card = state.timeCards.find((one) => one.id === Number(body.ids) && one.staffId === user.loginId);
      // A card that does not exist, belongs to somebody else or is still open gets the same
      // answer.
      if (!card?.clockOutDate) throw new Refusal(409, 'only a closed time card of your own can be submitted');
      return true;
    },
  ),
  post(
    '/training/api/trainings/clock-in',
    record({ type: oneOf('assigned-trainings', 'trainer-trainings', 'inhouse'), staffId: id }),
    ({ body }) => trainings[body.type],
  ),
];
