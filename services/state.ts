/** All that one running instance remembers. It lives in memory and begins anew from the seeds. */
import { generateKeyPairSync } from 'node:crypto';

import type { SignatureRecord } from '../src/core/types/signatures';
import type { Clock } from './clock';
import * as agency from './seeds/agency';
import { visits } from './seeds/attendance';
import * as care from './seeds/care';
import { earlierToday } from './seeds/charted';
import { assignments } from './seeds/facesheets';
import { feedFiles, posts } from './seeds/feed';
import * as incidents from './seeds/incidents';
import * as iowa from './seeds/iowaReports';
import { boardFiles, boardThreads } from './seeds/messages';
import { agencyTrips, personalTrips } from './seeds/mileage';
import * as maintenance from './seeds/maintenance';
import { notices } from './seeds/notices';
import { callFileBytes, callFiles, callFollowUps, calls, callTypes } from './seeds/onCallLog';
import * as people from './seeds/people';
import { tasks, threads } from './seeds/tasks';
import { timeCards } from './seeds/timecard';
import { trainings } from './seeds/trainings';

export type { User } from './seeds/agency';

/**
 * createState takes its parameter type from these keys, so a scenario must be listed here before
 * it can be asked for.
 */
export const scenarios = { default: 'default', empty: 'empty', large: 'large' } as const;

/**
 * Calls the seed functions anew each time and keeps nothing outside the returned object. The order
 * at the top matters: residents come first, care services are made from them, and the logs of
 * earlier today need those services, the clock and the id counter.
 */
export function createState(scenario: keyof typeof scenarios, clock: Clock) {
  // The same user objects stand in the user list and in the sessions, so a changed password or
  // expiry shows in both.
  const users = agency.users();
  // Reports and care services receive this same list, so they speak of the people that exist in
  // the chosen scenario. With nobody in it, there are no visits either.
  const residents = people.residents(scenario);
  const careServices = care.careServices(residents);
  // The first id given out is 100001, far above hand-written ones such as 601. The counter belongs
  // to this one state, so a new state counts from the start again. Seeds that need ids draw from
  // it too, which keeps them apart from those given out later.
  let lastId = 100_000;
  const nextId = () => ++lastId;
  return {
    clock,
    nextId,
    organisations: agency.organisations(),
    labels: agency.labels(),
    users,
    /** Organisation codes by device. */
    registrations: new Map<string, Set<string>>(),
    /** By the whole text of the Authorization header. Everybody but those with a second step starts signed in. */
    sessions: new Map(users.filter(({ signIn }) => !signIn).map((user) => [`Bearer T-${user.name}`, user])),
    signingKeys: generateKeyPairSync('ec', { namedCurve: 'P-256' }),
    identityCodes: new Map<string, { challenge: string; redirectUri: string; idToken: string }>(),
    programs: people.programs(),
    residents,
    staff: people.staff(),
    roles: people.roles(),
    staffGroups: people.staffGroups(),
    shifts: care.shifts(),
    groupActivities: care.groupActivities(),
    careServices,
    careLogs: earlierToday(careServices, clock, nextId),
    assignments: assignments(clock),
    posts: posts(clock),
    boardThreads: boardThreads(clock),
    /** Bytes by storage and key. */
    files: new Map([...feedFiles(), ...boardFiles(), ...callFileBytes()]),
    fileAddresses: new Map<string, { key: string; use: 'upload' | 'download' }>(),
    incidentTypes: incidents.incidentTypes(),
    incidentReports: incidents.incidentReports(scenario, residents, clock),
    incidentDocuments: incidents.incidentDocuments(clock),
    iowaReports: iowa.iowaReports(scenario, residents, clock),
    supervisorReviews: iowa.supervisorReviews(clock),
    /** By form and record. */
    signatures: new Map<string, SignatureRecord[]>(),
    visits: residents.length ? visits(clock) : [],
    alertNotes: [{ id: 601, ncId: 510, name: 'Priya Raman', note: 'Second reading was 138.' }],
    threads: [...threads(), ...maintenance.requestThreads(clock)],
    ...timeCards(),
    ...trainings(clock),
    ...notices(clock),
    tasks: tasks(clock),
    personalTrips: personalTrips(scenario, clock),
    agencyTrips: agencyTrips(scenario, clock),
    calls: calls(scenario, clock),
    callTypes: callTypes(),
    callFiles: callFiles(clock),
    followUps: callFollowUps(clock),
    counts: { postsCount: 2 },
    maintenanceRequests: maintenance.maintenanceRequests(scenario, clock),
    requestTypes: maintenance.requestTypes(),
    vendors: maintenance.vendors(),
  };
}

/**
 * Derived from the returned object, so a field added there is known to the routes without a second
 * declaration.
 */
export type State = ReturnType<typeof createState>;
