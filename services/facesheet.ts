/** The tabs of a resident's facesheet. */
import type { ElectronicVisitInfo, SpecialInstruction } from '../src/core/types/facesheet';
import { Refusal } from './http/answer';
import { nothing, oneOf } from './http/checks';
import { type Call, get, post, type Route } from './http/routes';
import { addresses, facesheets } from './seeds/facesheets';
import type { State } from './state';

/**
 * Gives undefined for an unknown resident. For a known one it relies on `programId` being among
 * `state.programs`; a seed that breaks this leaves `home` undefined, and reading its title throws.
 */
const homeOf = (state: State, residentId: number) => {
  const resident = state.residents.find((one) => one.id === residentId);
  return resident && { resident, home: state.programs.find((one) => one.id === resident.programId)! };
};

function assessment({ query, queries }: Call<undefined>) {
  // Text that is no number becomes NaN, which finds no entry, so the answer is null and not a
  // refusal.
  const residentId = Number(query('residentId'));
  const type = oneOf('ALLERGY', 'DIAGNOSIS')(queries.type, 'type');
  // Read only because `query` demands that the item is there; the value plays no part in the
  // answer.
  query('programId');
  return (type === 'ALLERGY' ? facesheets.allergies : facesheets.diagnoses)[residentId] ?? null;
}

/**
 * The two assessment paths differ only in the trailing slash but answer different things, so the
 * router has to tell them apart. Missing data also has a form of its own on each path: an empty
 * list for contacts and medications, null for assessments.
 */
export const facesheetRoutes: Route[] = [
  get('/main/api/assessment-reports/data-by-types/:resident/:program/:types/:flag', ({ state, id, param }) => {
    // Compared as one text, so the same four names in another order are refused as well.
    if (param('types') !== 'WORK_ADDRESS,HOME_ADDRESS,BEHAVIOUR_SUPPORT,PROGRAM_NAMES')
      throw new Refusal(400, 'unknown types');
    const found = homeOf(state, id('resident'));
    return found ? addresses(found.resident, found.home.title) : null;
  }),
  get('/main/api/profile/electronic-visit-info/:resident', ({ id }): ElectronicVisitInfo | null =>
    id('resident') === 12 ? { otp: '482 913', telephoneNo: '555-0112' } : null,
  ),
  get('/main/api/contacts/list/:resident', ({ id }) => facesheets.contacts[id('resident')] ?? []),
  get('/main/api/assessment', assessment),
  get('/main/api/assessment/', ({ query, queries }) => {
    // Called for its refusal alone; with a single allowed type there is nothing to choose by.
    oneOf('STAFFING_RATIO')(queries.type, 'type');
    query('programId');
    return facesheets.ratios[Number(query('residentId'))] ?? null;
  }),
  get('/main/api/medication/allergies/:resident', ({ id }) =>
    (facesheets.allergies[id('resident')]?.allergies ?? []).map(({ name }) => ({ description: name })),
  ),
  get('/main/api/medication/diagnosis/:resident', ({ id }) =>
    (facesheets.diagnoses[id('resident')]?.diagnosis ?? []).map(({ description }) => description),
  ),
  post(
    '/main/api/medication/assessment-meds-list/:resident',
    nothing,
    ({ id }) => facesheets.medications[id('resident')] ?? [],
  ),
  get('/main/api/profile/bio/:resident', ({ id }) => {
    // A resident without a bio gets an empty text, while one with a bio gets it wrapped in a
    // record under `detail`.
    const detail = facesheets.bios[id('resident')];
    return detail ? { detail } : '';
  }),
  get('/main/api/profile/med-additional-info/:resident', ({ id }): SpecialInstruction => ({
    spInstruction: facesheets.instructions[id('resident')] ?? '',
  })),
];
