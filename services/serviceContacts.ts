/** Staff assigned to a person in a program. */
import type { AssignableStaff, ProgramOfResident, ServiceContact } from '../src/core/types/facesheet';
import { isoTime } from './clock';
import { Refusal } from './http/answer';
import { flag, id, nullable, record } from './http/checks';
import { type Call, del, get, post, type Route } from './http/routes';
import { moment } from './schedules';
import type { Assignment } from './seeds/facesheets';
import { fullName } from './seeds/people';
import type { State } from './state';

/**
 * Gives a list because the app expects one. A person has a single `programId`, so it holds one
 * program, or none if the id is unknown.
 */
const programsFor = (state: State, residentId: number): ProgramOfResident[] =>
  state.residents
    .filter((one) => one.id === residentId)
    .map(({ programId }) => {
      // Relies on each resident's `programId` being in the list. The parent may be absent, as for
      // a program at the top, and then its title is empty. For Grace Lee this gives Maple House
      // under Harbor Region.
      const home = state.programs.find((one) => one.id === programId)!;
      const parentTitle = state.programs.find((one) => one.id === home.parentId)?.title ?? '';
      return { ohId: home.id, residentId, parentTitle, title: home.title };
    });

/**
 * Drops `programId` and adds the staff member's details at reading time, so a changed name or
 * phone shows at once in older assignments. The person must still be in `state.staff`, even if no
 * longer active.
 */
function contactOf(state: State, { programId: _, ...assignment }: Assignment): ServiceContact {
  const staff = state.staff.find((one) => one.id === assignment.staffId)!;
  return {
    ...assignment,
    firstName: staff.firstName,
    lastName: staff.lastName,
    roleName: state.roles.find((one) => one.id === staff.roleId)?.text ?? '',
    jobTitle: staff.jobTitle,
    cellPhone: staff.cellPhone,
    phone: '',
    officePhone: '555-0100',
  };
}

/**
 * Checks the body before `assign` runs, and its return type is the type of `body` there, so a
 * field added here is known to the handler too.
 */
const newContact = record({
  programId: id,
  residentId: id,
  staffId: id,
  assignedTill: nullable(moment),
  isOneToOne: flag,
});

function assign({ state, user, body }: Call<ReturnType<typeof newContact>>) {
  // Taken out of the rest because it is stored in another form, as text. Null passes through the
  // `&&` below and stays null, meaning no end.
  const { assignedTill, ...rest } = body;
  if (!state.staff.some((one) => one.id === body.staffId)) throw new Refusal(400, 'staffId is unknown');
  if (assignedTill && body.isOneToOne) throw new Refusal(400, 'one to one has no end');
  // A new assignment is not primary; that takes a separate call to `set-primary`, which also
  // clears the others.
  state.assignments.push({
    ...rest,
    id: state.nextId(),
    assignedTill: assignedTill && isoTime(assignedTill),
    assignedOn: isoTime(state.clock.now()),
    isPrimary: false,
    createdByName: fullName(user),
  });
  return true;
}

/**
 * Returns the stored object itself, not a copy, so callers can change it in place or compare it by
 * identity.
 */
function find(state: State, assignmentId: number): Assignment {
  const found = state.assignments.find((one) => one.id === assignmentId);
  if (!found) throw new Refusal(404, 'there is no such assignment');
  return found;
}

export const serviceContactRoutes: Route[] = [
  get('/main/api/profile/programlist/:resident', ({ state, id: idOf }) => programsFor(state, idOf('resident'))),
  get('/main/api/profile/program-short/:resident', ({ state, id: idOf }) =>
    programsFor(state, idOf('resident')).map(({ ohId, title }) => ({ ohId, title })),
  ),
  get('/main/api/onetoone', ({ state, query }): ServiceContact[] => {
    // All four are required: `query` refuses a missing one by name before `id` reads the text as a
    // number.
    const [programId, residentId, skip, take] = ['programId', 'residentId', 'skip', 'take'].map((one) =>
      id(query(one), one),
    );
    // Filters first and cuts afterwards, so `skip` and `take` count within this person and
    // program: 10 and 10 give the eleventh to the twentieth. Past the end the list is empty.
    return state.assignments
      .filter((one) => one.programId === programId && one.residentId === residentId)
      .slice(skip, skip + take)
      .map((one) => contactOf(state, one));
  }),
  post('/main/api/onetoone', newContact, assign),
  del('/main/api/onetoone/:assignment/:resident', ({ state, id: idOf }) => {
    const found = find(state, idOf('assignment'));
    // The person in the path must fit the assignment. If not, it is refused before anything is
    // removed.
    if (found.residentId !== idOf('resident')) throw new Refusal(404, 'this person has no such assignment');
    state.assignments = state.assignments.filter((one) => one !== found);
    return true;
  }),
  post('/main/api/onetoone/set-primary', record({ otoId: id, isPrimary: flag }), ({ state, body }) => {
    // Looked up before the loop, so an unknown id throws while the marks are still as they were.
    const chosen = find(state, body.otoId);
    // Clears the mark for the same person and program, the chosen one included, and sets that
    // afterwards. At most one is primary then, and `isPrimary` false leaves none.
    for (const one of state.assignments) {
      if (one.programId === chosen.programId && one.residentId === chosen.residentId) one.isPrimary = false;
    }
    chosen.isPrimary = body.isPrimary;
    return true;
  }),
  get('/main/api/staff/assigned-list-short/:program/:resident', ({ state }): AssignableStaff[] =>
    state.staff
      .filter((one) => one.isActive)
      .map(({ id: staffId, roleId, firstName, lastName }) => ({
        id: staffId,
        roleId,
        firstName,
        lastName,
        fullName: `${firstName} ${lastName}`,
      })),
  ),
];
