/** How the trainings' requests end, against the local services. */
import { act } from '@testing-library/react-native';
import { finish, openScreen } from '../testing/probe';
import { useServices } from '../testing/services';
import { API, type TrainingState } from './API';

jest.mock('../core/ui/over/banner');

const services = useServices();

/**
 * Rendering nothing leaves the requests and the state they set as the only things under test.
 */
class Screen extends API {
  // The people's list does not wait for them here.
  override readonly rightsLoaded = Promise.resolve();
  override render() {
    return null;
  }
}
/**
 * Opens the state to lookup by field name, which the table below needs.
 */
const stateOf = (screen: Screen) => screen.state as unknown as TrainingState & Record<string, unknown>;

/**
 * Each row names a loading method, its arguments and the state field that its result lands in.
 */
const lists: [keyof API & string, unknown[], keyof TrainingState][] = [
  ['staffTrainingsApi', [], 'staffTrainings'],
  ['getTrainingsMaterialApi', [30], 'traningMaterialList'],
  ['trainingResidentsApi', [''], 'trainingResidents'],
  ['trainingForAResidentByIdApi', [12], 'residentTrainings'],
  ['registerClassInfoApi', [30], 'registerClassInfo'],
  ['registerDatesInfoApi', [501], 'registerClassDates'],
];

test.each(lists)('%s tells "none" from "not loaded"', async (member, args, field) => {
  // Opens a fresh screen for each answer, so rows or sign-outs of one case can't leak into the
  // next.
  const call = async (answer?: { status?: number; drop?: boolean; body?: unknown }) => {
    const { screen, logout, close } = await openScreen(Screen);
    if (answer) await services.next({ path: '/training', ...answer });
    await finish(() => (screen[member as 'staffTrainingsApi'] as (...all: unknown[]) => Promise<void>)(...args));
    const rows = stateOf(screen)[field];
    close();
    return { rows, signOuts: logout.mock.calls.length };
  };
  expect((await call()).rows).not.toEqual([]);
  // A refusal with 403 counts as "none", just like an empty list.
  expect((await call({ status: 403 })).rows).toEqual([]);
  expect((await call({ body: [] })).rows).toEqual([]);
  // A server error, a dropped connection and a body that is no list leave the field undefined, and
  // none of them signs the user out.
  for (const failure of [{ status: 500 }, { drop: true }, { body: { page: 'of a hotel' } }]) {
    expect(await call(failure)).toEqual({ rows: undefined, signOuts: 0 });
  }
  // Of the statuses tried here, 401 alone ends the session, and it does so once.
  expect((await call({ status: 401 })).signOuts).toBe(1);
});

test('the newest load of the list stands, its prerequisites included', async () => {
  const { screen, close } = await openScreen(Screen);
  // The first load is held back with an empty list. Were it to win after its release, the training
  // looked for below would be gone.
  await services.next({ path: '/training/api/stafftrainings/list', body: [], held: true });
  let late!: Promise<void>;
  // The promise is kept, not awaited, since it can't settle before the release; `void` keeps `act`
  // from receiving it.
  act(() => void (late = screen.staffTrainingsApi()));
  // The second load starts after the first request has arrived, so that the held answer goes to
  // the first.
  await services.asked('/stafftrainings/list');
  await finish(() => screen.staffTrainingsApi());
  await services.release();
  await finish(() => late);
  const rows = stateOf(screen).staffTrainings!;
  expect(rows.find(({ trainingTitle }) => trainingTitle === 'Advanced First Aid')?.preReqNotCompleted).toBe(true);
  // One request for prerequisites was made, carrying the ids of the list that stands; the
  // overtaken load asked for none.
  expect(await services.bodies('prereq-refreshers-info')).toEqual([
    { staffIds: '12', trainingIds: rows.map(({ trainingId }) => trainingId).join(',') },
  ]);
  close();
});

test('prerequisites that cannot be read take no training away', async () => {
  const { screen, close } = await openScreen(Screen);
  // The body is a valid object whose prerequisites are a text instead of a list.
  await services.next({ path: '/training/api/trainings//prereq-refreshers-info', body: { prerequisits: 'none' } });
  await finish(() => screen.staffTrainingsApi());
  expect(stateOf(screen)).toMatchObject({ showLoaderOverallStaff: false });
  expect(stateOf(screen).staffTrainings).not.toHaveLength(0);
  close();
});
