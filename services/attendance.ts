/** Who comes to a program and who goes, and the funding streams that pay for the time. */
import type {
  AttendanceCounts,
  AttendanceResidentRow,
  CheckOutRow,
  GeoLocation,
  ProgramLocation,
  ResidentStream,
  ScanRow,
} from '../src/attendance/types';
import type { FundingStream } from '../src/core/types/agency';
import { Refusal } from './http/answer';
import {
  type Check,
  flag,
  id,
  list,
  loose,
  matching,
  number,
  optional,
  type Read,
  record,
  text,
  twoForms,
} from './http/checks';
import { type Call, get, post, type Route } from './http/routes';
import { photo } from './pictures';
import { withChildren } from './programs';
import {
  attendanceSettings,
  clockTime,
  compliance,
  fundingStreams,
  ownStreams,
  usDate,
  type Visit,
} from './seeds/attendance';
import type { Resident } from './seeds/people';
import { fullName } from './seeds/people';
import type { State } from './state';

const NO_PROGRAM = -1;

/**
 * Days are compared as text with the date of a visit, so the two-digit form matters: `3/5` would
 * never equal `03/05`.
 */
const day = matching(/^\d\d\/\d\d\/\d{4}$/, 'a day as MM/DD/YYYY');
const time = matching(/^(0\d|1[0-2]):[0-5]\d [AP]M$/, 'a time as hh:mm A');
const time24 = matching(/^([01]?\d|2[0-3]):[0-5]\d$/, 'a 24-hour time');
/**
 * Lets -1 through as it is; any other value has to pass as an id. Only the window requests accept
 * it, the others ask for a real program.
 */
const program: Check<number> = (value, name) => (value === NO_PROGRAM ? NO_PROGRAM : id(value, name));
/**
 * The number of people may come as a number or as typed text, and the value's own type picks the
 * check.
 */
const people: Check<number | string> = (value, name) =>
  typeof value === 'number' ? number(value, name) : text(value, name);
const place = record({ title: text, longitude: number, latitude: number });

/**
 * Reads both forms into minutes since midnight: `01:05 PM` and `13:05` both give 785, and `12:30
 * AM` gives 30 because 12 % 12 is 0. Text in neither form gives NaN, which fails the comparisons
 * in `inWindow`.
 */
const minutes = (written: string) => {
  const [, hour, minute, half] = /^(\d+):(\d+)(?: ([AP])M)?$/.exec(written) ?? [];
  return (half ? (Number(hour) % 12) + (half === 'P' ? 12 : 0) : Number(hour)) * 60 + Number(minute);
};

/**
 * Searches the streams of all groups as one list. An id that isn't there gives an empty title and
 * no error, so a visit still waiting for its stream can be shown too.
 */
export const streamTitle = (fsId: number) =>
  Object.values(fundingStreams())
    .flat()
    .find(({ fS_Id }) => fS_Id === fsId)?.title ?? '';

/**
 * A resident without an entry of their own has stream 71 as the only and primary one, which lets
 * `scanIn` check them in without asking.
 */
const streamsOf = (residentId: number): ResidentStream[] =>
  (ownStreams[residentId] ?? [{ fsId: 71, isPrimary: true }]).map((own) => ({
    ...own,
    title: streamTitle(own.fsId),
    compliance: compliance[residentId] ?? null,
  }));

/**
 * The residents of the program and of those below it, plus the visitors these programs name. It
 * filters the state's list, so somebody who is both appears once and the order stays the same from
 * call to call, which the paging in `search` relies on.
 */
function roster(state: State, programId: number): Resident[] {
  const programs = withChildren(state.programs, programId);
  const visitors = new Set(state.programs.flatMap((one) => (programs.has(one.id) ? (one.visitors ?? []) : [])));
  return state.residents.filter((one) => programs.has(one.programId) || visitors.has(one.id));
}

/**
 * The part of a row that depends on the person alone; `visitRow` adds what depends on the visit.
 * The origin of the call goes into the photo's address.
 */
const personRow = (resident: Resident, origin: string) => ({
  id: resident.id,
  name: fullName(resident),
  imagePath: resident.hasPhoto ? photo(origin, resident.id) : null,
  fsList: streamsOf(resident.id),
  compliance: compliance[resident.id] ?? null,
  scheduledServicesToday: resident.id in compliance ? 4 : 0,
});

/**
 * The place of the check-in goes out under two names, `geoLocation` and `checkedInGeoLocation`;
 * keep them equal.
 */
const visitRow = (visit: Visit) => ({
  fsId: visit.fsId,
  fsTitle: streamTitle(visit.fsId),
  geoLocation: visit.checkedInAt,
  checkedInGeoLocation: visit.checkedInAt,
  checkedOutGeoLocation: visit.checkedOutAt,
  checkInTime: visit.checkInTime,
  checkOutTime: visit.checkOutTime,
  numberOfPeople: visit.numberOfPeople,
  notes: visit.notes,
});

/**
 * A visit is in one of three states, told by two fields. Without a check-out time it is scanned
 * while its stream is 0 and checked in once it has one; with a check-out time it is processed,
 * whatever its stream.
 */
const isHere = (visit: Visit) => !visit.checkOutTime;
const needsStream = (visit: Visit) => isHere(visit) && visit.fsId === 0;
const isCheckedIn = (visit: Visit) => isHere(visit) && visit.fsId !== 0;

/** Everybody checked in today, wherever it was. */
export const presentToday = ({ visits, clock }: State): Visit[] =>
  visits.filter((visit) => isCheckedIn(visit) && visit.date === usDate(clock.now()));

const windowBody = record({
  programId: program,
  date: day,
  searchTimeStart: time24,
  searchTimeEnd: time24,
  fsId: number,
});

/**
 * The visits of one day in a program and those below it, chosen by check-in time with both ends
 * included: a window from 9:00 to 17:00 keeps 540 to 1020 minutes. A wanted stream of 0 means any
 * stream. A visit without a stream passes any wanted stream, so scanned people stay visible while
 * a filter is set.
 */
function inWindow({ state, body }: Call<Read<typeof windowBody>>): Visit[] {
  const programs = withChildren(state.programs, body.programId);
  return state.visits.filter(
    (visit) =>
      programs.has(visit.programId) &&
      visit.date === body.date &&
      (!body.fsId || !visit.fsId || visit.fsId === body.fsId) &&
      minutes(visit.checkInTime) >= minutes(body.searchTimeStart) &&
      minutes(visit.checkInTime) <= minutes(body.searchTimeEnd),
  );
}

/**
 * Makes the handler for one of the three lists; they differ only in the state they want.
 */
const visitList =
  (isWanted: (visit: Visit) => boolean) =>
  (call: Call<Read<typeof windowBody>>): AttendanceResidentRow[] => {
    // Looked up by id for each visit. Every visit in the state must belong to a known resident, or
    // `personRow` would get undefined and throw.
    const known = new Map(call.state.residents.map((one) => [one.id, one]));
    return inWindow(call)
      .filter(isWanted)
      .map((visit) => ({ ...personRow(known.get(visit.residentId)!, call.origin), ...visitRow(visit) }));
  };

const searchBody = record({
  perpage: number,
  start: number,
  firstName: optional(text),
  lastName: optional(text),
  programId: id,
  date: day,
  fsId: number,
});

/**
 * Finds part of a name without regard to case or outer blanks: ` LE` finds Lee. A missing or blank
 * name holds for everybody, so either field can be left empty.
 */
const holds = (name: string, wanted = '') => name.toLowerCase().includes(wanted.trim().toLowerCase());

/** Whoever is there already can't be checked in again. */
const search = ({ state, body, origin }: Call<Read<typeof searchBody>>): AttendanceResidentRow[] => {
  // Goes by resident and day, not by program: somebody checked in elsewhere is left out as well.
  // Somebody only scanned, still without a stream, can be found.
  const here = new Set(
    state.visits.filter((one) => isCheckedIn(one) && one.date === body.date).map((one) => one.residentId),
  );
  // Filters before it cuts the page, so `start` counts matches: 20 with 10 per page gives the 21st
  // to the 30th.
  return roster(state, body.programId)
    .filter((one) => !here.has(one.id) && holds(one.firstName, body.firstName) && holds(one.lastName, body.lastName))
    .slice(body.start, body.start + body.perpage)
    .map((one) => personRow(one, origin));
};

const scanBody = record({
  date: day,
  startTime: time,
  programId: id,
  geoLocation: place,
  residentIds: list(id),
  fsId: optional(number),
  numberOfPeople: optional(people),
  notes: optional(text),
});

/**
 * The resident's gender number is the position in this list.
 */
const SEX = ['', 'Male', 'Female'];

/**
 * Answers each scanned id in the order sent and records a visit where none is open. An unknown or
 * repeated id gets its own flag and doesn't stop the others.
 */
function scanIn({ state, body, origin }: Call<Read<typeof scanBody>>): ScanRow[] {
  const known = roster(state, body.programId);
  return body.residentIds.map((residentId) => {
    const resident = known.find((one) => one.id === residentId);
    // Every flag starts off, and each way out spreads this first and then switches on its own.
    const outcome = { sacnnedIn: false, alreadySacnnedIn: false, notValidResident: false, checkedInFsId: 0 };
    if (!resident) return { id: residentId, name: '', ...outcome, notValidResident: true };
    const row = personRow(resident, origin);
    // Any open visit in this very program counts, with or without a stream. New visits are added
    // inside this loop, so an id sent twice in one request finds its first visit here.
    const former = state.visits.find(
      (one) =>
        one.residentId === residentId && one.date === body.date && one.programId === body.programId && isHere(one),
    );
    if (former) return { ...row, ...outcome, alreadySacnnedIn: true };
    const streams = streamsOf(residentId);
    // Takes the wanted stream if the resident has it, else their only one, else 0. With 71 and 72,
    // asking for 72 gives 72 and asking for nothing gives 0, which leaves the visit on the scanned
    // list until `checkIn` names a stream. With 71 alone, asking for 72 still gives 71.
    const fsId = streams.find((one) => one.fsId === body.fsId)?.fsId ?? (streams.length === 1 ? streams[0].fsId : 0);
    const visit: Visit = {
      residentId,
      programId: body.programId,
      date: body.date,
      fsId,
      checkInTime: body.startTime,
      checkedInAt: body.geoLocation,
      numberOfPeople: body.numberOfPeople,
      notes: body.notes,
    };
    state.visits.push(visit);
    return {
      ...row,
      ...visitRow(visit),
      ...outcome,
      sacnnedIn: true,
      checkedInFsId: fsId,
      checkedInFsTitle: streamTitle(fsId),
      gender: SEX[resident.gender],
      age: state.clock.now().getUTCFullYear() - Number(resident.dob.slice(0, 4)),
      scanInTime: body.startTime,
    };
  });
}

/**
 * Shared by the items of check-in, check-out and discard, so a field changed here changes what all
 * three accept.
 */
const listItem = {
  individualId: id,
  residentId: id,
  checked: flag,
  startTime: time,
  name: text,
  fsId: number,
  numberOfPeople: loose(people),
  notes: loose(text),
};
const checkOutItem = record({ ...listItem, idIndex: number });

const checkInBody = record({
  date: day,
  programId: id,
  geoLocation: place,
  items: list(record({ ...listItem, isNOPAdded: flag })),
});

/**
 * Checks in each item under its stream, either by completing a scanned visit or by adding a new
 * one.
 */
function checkIn({ state, body }: Call<Read<typeof checkInBody>>) {
  return body.items.map(({ residentId, fsId, startTime, numberOfPeople, notes }) => {
    // Looks at the open visits of the day in all programs. The same stream can't be open twice,
    // but a resident checked in under 71 may get a second visit under 72.
    const here = state.visits.filter((one) => one.residentId === residentId && one.date === body.date && isHere(one));
    if (here.some((one) => one.fsId === fsId)) return { id: residentId, alreadyCheckedIn: true };
    // Only a scan in the same program is taken up; one elsewhere stays as it is and a new visit is
    // added.
    const scanned = here.find((one) => one.fsId === 0 && one.programId === body.programId);
    const given = { fsId, checkInTime: startTime, numberOfPeople, notes };
    // Changes the scanned visit in place, so it leaves the scanned list without a double. It keeps
    // the place of the scan, while its time becomes the one given.
    if (scanned) Object.assign(scanned, given);
    else {
      const { date, programId, geoLocation: checkedInAt } = body;
      state.visits.push({ ...given, residentId, date, programId, checkedInAt });
    }
    return { id: residentId, alreadyCheckedIn: false };
  });
}

const checkOutBody = record({
  date: day,
  programId: id,
  fsId: number,
  isScan: flag,
  geoLocation: place,
  endTime: optional(time),
  numberOfPeople: optional(people),
  notes: optional(text),
  items: list(twoForms('idIndex', checkOutItem, record({ residentId: id }))),
});

/**
 * Closes one visit for each item. An item comes in full, with stream and notes of its own, or with
 * the resident alone; then the values of the whole request stand in.
 */
function checkOut({ state, body, origin }: Call<Read<typeof checkOutBody>>): CheckOutRow[] {
  return body.items.map((item) => {
    const fsId = 'fsId' in item ? item.fsId : body.fsId;
    // With a stream of 0 the first checked-in visit in the program is taken. A scanned visit isn't
    // found here, as it needs a stream first.
    const visit = state.visits.find(
      (one) =>
        one.residentId === item.residentId &&
        one.programId === body.programId &&
        one.date === body.date &&
        isCheckedIn(one) &&
        (!fsId || one.fsId === fsId),
    );
    const resident = state.residents.find((one) => one.id === item.residentId);
    // One item that can't be closed is answered as not valid, and the rest still go through.
    if (!visit || !resident) return { id: item.residentId, valid: false, fsList: [] };
    const typed = 'notes' in item ? item : body;
    // The check-out time is what moves the visit to the processed ones, so it must not stay empty;
    // without one in the request the clock gives it. An empty number or note doesn't wipe what was
    // noted at check-in.
    Object.assign(visit, {
      checkOutTime: body.endTime ?? clockTime(state.clock.now()),
      checkedOutAt: body.geoLocation,
      numberOfPeople: typed.numberOfPeople || visit.numberOfPeople,
      notes: typed.notes || visit.notes,
    });
    return { ...personRow(resident, origin), ...visitRow(visit), valid: true };
  });
}

/** Takes visits back that should never have been recorded. */
function discard(state: State, date: string, programId: number, wanted: { residentId: number; fsId: number }[]) {
  return wanted.map(({ residentId, fsId }) => {
    // The stream has to match exactly: `discard-scan` passes 0 and so can't remove a checked-in
    // visit. A visit already checked out is never removed.
    const at = state.visits.findIndex(
      (one) =>
        one.residentId === residentId &&
        one.fsId === fsId &&
        one.programId === programId &&
        one.date === date &&
        isHere(one),
    );
    // Removes from the state's own list, so an item repeated in the request finds the next match
    // or reports false.
    if (at >= 0) state.visits.splice(at, 1);
    return { id: residentId, discarded: at >= 0 };
  });
}

// The older requests name neither day nor place.
const visitNow = record({ residentId: id, fsId: loose(id), programId: loose(id) });
export const shortStreams = (): FundingStream[] => [
  { id: 71, name: 'Community Waiver' },
  { id: 72, name: 'Private pay' },
];
/** Nobody pays for what is done in this program. */
const UNFUNDED = 44;
const nowhere: GeoLocation = { title: '', longitude: 0, latitude: 0 };

/**
 * Refuses an unknown resident before anything is changed, so both callers can go on without a
 * check. The id goes out under both names, `id` and `residentId`.
 */
function residentOf({ state, body }: Call<Read<typeof visitNow>>) {
  const resident = state.residents.find((one) => one.id === body.residentId);
  if (!resident) throw new Refusal(400, 'residentId is unknown');
  return { id: resident.id, residentId: resident.id, firstName: resident.firstName, lastName: resident.lastName };
}
/**
 * Today's checked-in visit in any program; a scan without a stream doesn't count.
 */
const visitOf = (state: State, residentId: number) => presentToday(state).find((one) => one.residentId === residentId);

const PATH = '/attendance/api/attendance';

/**
 * A slash at the end tells requests apart: `checkin` takes a list of items and `checkin/` a single
 * resident, `checkedInResidents/` takes a window and `checkedInResidents` doesn't. Keep the
 * slashes as they are, or a request would meet the wrong check of its body.
 */
export const attendanceRoutes: Route[] = [
  get('/main/api/fundingstream/list/get-auth-funding-streams-short', shortStreams),
  get('/main/api/fundingstream/list/get-auth-funding-streams-shortwithprograms', ({ query }) => {
    // This query writes its day year first, unlike the MM/DD/YYYY of the request bodies.
    if (!/^\d{4}-\d\d-\d\d$/.test(query('ApplicableDate'))) throw new Refusal(400, 'ApplicableDate must be a day');
    return [fundingStreams()];
  }),
  get('/main/api/fundingstream/list/:program/:resident', ({ id: idOf }) =>
    idOf('program') === UNFUNDED ? [] : shortStreams(),
  ),
  get('/main/api/location/get-by-ohid/:program', ({ state, id: idOf }): ProgramLocation => {
    const found = state.programs.find((one) => one.id === idOf('program'));
    if (!found) throw new Refusal(404, 'there is no such program');
    return { id: found.id, allowQrCodeAttendance: found.allowsQrAttendance };
  }),

  post(`${PATH}/dashboard/`, windowBody, (call): AttendanceCounts => {
    // Filtered once and counted three ways. The three states don't overlap, so the counts add up
    // to the number of visits in the window.
    const all = inWindow(call);
    return {
      scannedInCount: all.filter(needsStream).length,
      checkedInCount: all.filter(isCheckedIn).length,
      processedCount: all.filter((visit) => !isHere(visit)).length,
    };
  }),
  post(`${PATH}/checkedInResidents/`, windowBody, visitList(isCheckedIn)),
  post(
    `${PATH}/checkedOutResidents/`,
    windowBody,
    visitList((visit) => !isHere(visit)),
  ),
  post(`${PATH}/scannedlist/`, windowBody, visitList(needsStream)),
  post(`${PATH}/search-for-attendance`, searchBody, search),
  post(
    `${PATH}/GetResidentDetail`,
    record({ ProgramId: id, Date: day, ResidentIds: list(id), fsId: number }),
    ({ state, body, origin }): AttendanceResidentRow[] =>
      roster(state, body.ProgramId)
        .filter((one) => body.ResidentIds.includes(one.id))
        .map((one) => personRow(one, origin)),
  ),
  get(`${PATH}/attendanceconfigurations`, attendanceSettings),
  get(`${PATH}/lockdown`, () => ({ canMarkInPreviousMonth: true })),

  post(`${PATH}/scan-n-checkin/`, scanBody, scanIn),
  post(`${PATH}/checkin`, checkInBody, checkIn),
  post(`${PATH}/checkout-multiple`, checkOutBody, checkOut),
  post(`${PATH}/discard-checkin`, record({ date: day, programId: id, items: list(checkOutItem) }), ({ state, body }) =>
    discard(state, body.date, body.programId, body.items),
  ),
  post(`${PATH}/discard-scan`, record({ date: day, programId: id, residentIds: list(id) }), ({ state, body }) =>
    discard(
      state,
      body.date,
      body.programId,
      body.residentIds.map((residentId) => ({ residentId, fsId: 0 })),
    ),
  ),

  post(`${PATH}/checkin/`, visitNow, (call) => {
    const { state, body } = call;
    const resident = residentOf(call);
    // Settled before the visit is added, as the answer tells how things stood before this request.
    const alreadyCheckedIn = Boolean(visitOf(state, resident.id));
    const now = state.clock.now();
    if (!alreadyCheckedIn) {
      // Without a stream or program in the request, the visit gets stream 71 and program 0. The
      // stream must not be 0 here, or `visitOf` wouldn't find the visit at the check-out.
      state.visits.push({
        residentId: resident.id,
        programId: body.programId ?? 0,
        date: usDate(now),
        fsId: body.fsId ?? 71,
        checkInTime: clockTime(now),
        checkedInAt: nowhere,
      });
    }
    return { ...resident, alreadyCheckedIn };
  }),
  post(`${PATH}/checkout`, visitNow, (call) => {
    const resident = residentOf(call);
    const visit = visitOf(call.state, resident.id);
    // Only the time is set, as the request names no place. Without an open visit nothing changes,
    // and the answer says so instead of refusing.
    if (visit) visit.checkOutTime = clockTime(call.state.clock.now());
    return { ...resident, wasCheckedIn: Boolean(visit) };
  }),
  post(`${PATH}/checkedInResidents`, record({ fsId: loose(id), programId: loose(id) }), ({ state }) => {
    // A set, so a resident with two open visits is listed once.
    const here = new Set(presentToday(state).map(({ residentId }) => residentId));
    return state.residents
      .filter((one) => here.has(one.id))
      .map(({ id: residentId, firstName, lastName }) => ({ id: residentId, residentId, firstName, lastName }));
  }),
];
