/** The people served: the list to find somebody in, and the short profile. */
import type { ResidentProfile, ResidentRow } from '../src/core/types/people';
import { flag, id, list, number, oneOf, record, text } from './http/checks';
import { type Call, get, post, type Route } from './http/routes';
import { photo } from './pictures';
import { withChildren } from './programs';
import { facesheets, personalInfo } from './seeds/facesheets';
import type { Resident } from './seeds/people';

/**
 * Answers searches, profiles and short lists from the residents in the state, and changes none of
 * them. The main list is narrowed by program, names and prHandle before a page is cut out and
 * turned into rows, so start counts matches. Wherever a program is chosen, withChildren widens it
 * to the programs below it. Profiles also draw on the seeded facesheets for allergies.
 */
const listBody = record({
  perpage: oneOf(20),
  start: number,
  firstName: text,
  lastName: text,
  prHandle: flag,
  locationId: id,
});

/**
 * Shapes a resident for the list. Somebody without a photo gets null, not an address, so that the
 * app can tell the difference.
 */
const row = (
  { id: residentId, firstName, lastName, gender, dob, hasPhoto }: Resident,
  origin: string,
): ResidentRow => ({
  residentId,
  firstName,
  lastName,
  gender,
  dob,
  imagePath: hasPhoto ? photo(origin, residentId) : null,
});

/**
 * Matches anywhere in the name, unlike the picker of the programs, which looks at the beginning
 * only. A blank search is contained in every name and so filters nothing.
 */
const holds = (name: string, wanted: string) => name.toLowerCase().includes(wanted.trim().toLowerCase());

function residentList({ state, body, origin }: Call<ReturnType<typeof listBody>>): ResidentRow[] {
  // A locationId of 0 leaves this undefined, and the `?? true` below then keeps everybody; without
  // it the filter would drop them all.
  const programs = body.locationId ? withChildren(state.programs, body.locationId) : undefined;
  return state.residents
    .filter((one) => programs?.has(one.programId) ?? true)
    .filter((one) => holds(one.firstName, body.firstName) && holds(one.lastName, body.lastName))
    .filter((one) => !body.prHandle || one.note !== '')
    .slice(body.start, body.start + body.perpage)
    .map((one) => row(one, origin));
}

function profile(resident: Resident, origin: string): ResidentProfile {
  const { id: residentId, firstName, middleName, lastName, dob, gender, note, programId } = resident;
  // Undefined for residents without an entry, in which case both allergy texts below fall back to
  // empty ones.
  const known = facesheets.allergies[residentId];
  return {
    id: residentId,
    firstName,
    middleName,
    lastName,
    dob,
    gender,
    note,
    status: 'Active',
    locationId: programId,
    imagePath: resident.hasPhoto ? photo(origin, residentId) : null,
    allergies: known?.allergies.map(({ name }) => name).join(', ') ?? '',
    otherAllergies: known?.otherAllergies ?? '',
  };
}

/**
 * An unknown resident gets an empty array from the profile route, which wraps its one profile in a
 * list, but null from the emergency data route.
 */
export const residentRoutes: Route[] = [
  post('/main/api/resident/list', listBody, residentList),
  post('/main/api/resident/list/short', list(id), ({ state, body }) => {
    // Merges the trees of all chosen programs; a program reached from two of them counts once, so
    // nobody is listed twice. With nothing chosen, the filter below keeps everybody.
    const programs = new Set(body.flatMap((one) => [...withChildren(state.programs, one)]));
    return state.residents
      .filter((one) => !body.length || programs.has(one.programId))
      .map((one) => ({ id: one.id, text: `${one.lastName}, ${one.firstName}` }));
  }),
  get('/main/api/v2/resident/:resident', ({ state, id: idOf, origin }) =>
    state.residents.filter((one) => one.id === idOf('resident')).map((one) => profile(one, origin)),
  ),
  get('/main/api/v2/resident/reading/:resident', () => {
    // Each kind appears in the answer with an empty list of its own, whoever is asked about, so
    // the app finds every key present.
    const kinds = [
      'bloodSugar',
      'inr',
      'diastolicBP',
      'ketone',
      'pulse',
      'systolicBP',
      'temperature',
      'o2',
      'respiration',
      'weight',
    ];
    return Object.fromEntries(kinds.map((kind) => [kind, []]));
  }),
  post('/main/api/vellory/staff/residents', record({ take: number, skip: number }), ({ state, body }) =>
    state.residents
      .slice(body.skip, body.skip + body.take)
      .map(({ id: residentId, firstName, lastName }) => ({ residentId, firstName, lastName })),
  ),
  get('/main/api/user/assigned-residents-withprogram', ({ state }) =>
    state.residents.map((one) => ({
      residentId: one.id,
      residentName: `${one.lastName}, ${one.firstName}`,
      programId: one.programId,
      DIFF: 0,
    })),
  ),
  get('/main/api/pcp/res-emergencymedical-data/:resident', ({ state, id: idOf }) => {
    const resident = state.residents.find((one) => one.id === idOf('resident'));
    return resident ? personalInfo(resident) : null;
  }),
];
