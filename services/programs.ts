/** The program tree, who works where, and the short lists of people to pick from. */
import type { ResidentPrograms, ShortRecord, StaffName, StaffShort } from '../src/core/types/people';
import type { StaffRow } from '../src/incidents/types';
import { id, nullable, record, text } from './http/checks';
import { type Call, get, post, type Route } from './http/routes';
import { photo } from './pictures';
import { closedPrograms, fullName, type Program, programTree } from './seeds/people';
import type { State, User } from './state';

/** A program with all that lies under it. */
export function withChildren(programs: Program[], programId: number): Set<number> {
  const found = new Set([programId]);
  // A Set's loop also visits what is added while it runs, so children found here get their own
  // children looked up in turn, to any depth. Adding an id twice has no effect, which ends the
  // loop even if programs pointed at each other in a circle. The starting program is part of the
  // result.
  for (const one of found) {
    for (const child of programs) if (child.parentId === one) found.add(child.id);
  }
  return found;
}

/** Owners work everywhere, everybody else in the homes of the region. */
export const programsOf = ({ programs }: State, { roleId }: User): Set<number> =>
  roleId === 2 ? new Set(programs.map((one) => one.id)) : withChildren(programs, 1);

/** The home in which somebody of the staff works. */
export function homeOf({ programs, staff }: State, staffId: number): number {
  // Staff are dealt out to the homes in turn by their position in the list: with four homes, the
  // person at index 5 gets homes[1]. Reordering staff or adding a home therefore moves people. The
  // id must belong to somebody in staff.
  const homes = programs.filter(({ hasResidents, visitors }) => hasResidents && !visitors);
  return homes[staff.findIndex((one) => one.id === staffId) % homes.length].id;
}

/** Empty for whoever is unknown. */
export function staffName({ staff }: State, staffId: number | null): string {
  const found = staff.find((one) => one.id === staffId);
  return found ? fullName(found) : '';
}

/**
 * Derived from the program alone, so the same program has the same contact everywhere. Padding
 * keeps ids below 100 at two digits, 7 becoming 07.
 */
export const contactOf = ({ id: programId, title }: Program) => ({
  address: `${programId} ${title} Lane, Portsmouth, NH 03801`,
  phone: `603-555-02${String(programId).padStart(2, '0')}`,
});

const picker = record({ ProgramId: nullable(id), SearchResult: text, PageNo: id, PageSize: id });

/**
 * Finds residents by the beginning of the last name, ignoring case and outer blanks in the search.
 * Filtering comes before paging, so pages count matches and not residents.
 */
function pick({ state, body }: Call<ReturnType<typeof picker>>): ShortRecord[] {
  const { ProgramId, SearchResult, PageNo, PageSize } = body;
  // Null, 0 and negative ids mean no program filter: programs stays undefined and the test below
  // lets everybody through.
  const programs = ProgramId && ProgramId > 0 ? withChildren(state.programs, ProgramId) : undefined;
  const found = state.residents
    .filter((one) => programs?.has(one.programId) ?? true)
    .filter((one) => one.lastName.toLowerCase().startsWith(SearchResult.trim().toLowerCase()))
    .map((one) => ({ id: one.id, text: `${one.lastName}, ${one.firstName}` }));
  // Pages count from 1, and page 0 is taken as the first. Page 3 of size 20 starts at (3 - 1) * 20
  // = 40 and ends before 60. A size of 0 returns all matches at once.
  const first = (Math.max(PageNo, 1) - 1) * PageSize;
  return PageSize ? found.slice(first, first + PageSize) : found;
}

/**
 * The two staff lists treat deleted people differently: short sends them along with their
 * isDeleted mark, short-all leaves them out. Of these handlers, only residents-with-programs
 * narrows its answer by who is signed in.
 */
export const programRoutes: Route[] = [
  get('/main/api/user/get-assigned-oh/:login', ({ state, id: idOf }) => {
    idOf('login');
    return [...programTree(state.programs), closedPrograms];
  }),
  get('/main/api/oh/get', ({ state }) => [...programTree(state.programs), closedPrograms]),
  get('/main/api/user/residents-with-programs', ({ state, user }): ResidentPrograms[] => {
    const own = programsOf(state, user);
    return state.residents
      .filter((one) => own.has(one.programId))
      .map((one) => ({ residentId: one.id, programs: [one.programId] }));
  }),
  post('/main/api/resident/list/get-auth-residents-short-Paging', picker, pick),
  get('/main/api/user/list/short', ({ state, origin, queries }): (StaffShort & StaffRow)[] =>
    state.staff.map((one) => ({
      id: one.id,
      text: queries.revertNames ? fullName(one) : `${one.lastName}, ${one.firstName}`,
      firstName: one.firstName,
      lastName: one.lastName,
      act: one.isActive,
      role: one.roleId,
      imagePath: photo(origin, one.id),
      isDeleted: one.isDeleted,
    })),
  ),
  get('/main/api/user/list/short-all', ({ state }): StaffName[] =>
    state.staff
      .filter(({ isDeleted }) => !isDeleted)
      .map(({ id, firstName, lastName, roleId, isActive }) => ({
        id,
        firstName,
        lastName,
        role_Id: roleId,
        isActive,
        isTlvUser: state.users.some(({ loginId }) => loginId === id),
      })),
  ),
  get('/main/api/user/roles', ({ state }) => state.roles),
  get('/main/api/staffgroup/list/short-with-staff', ({ state }) => state.staffGroups),
];
