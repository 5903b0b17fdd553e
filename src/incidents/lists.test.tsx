/** Loading the lists and what the forms choose from, on a bad connection. */
import { act } from '@testing-library/react-native';
import { showMessage } from '../core/ui/over/banner';
import { finish, openScreen } from '../testing/probe';
import { useServices } from '../testing/services';
import { API } from './API';
import { blankRecord } from './form/record';

// With the banner mocked, messages can be counted; the counts are cleared before each test.
jest.mock('../core/ui/over/banner');

/**
 * Draws nothing, so the tests call the loading methods on the instance and read the outcome from
 * its state.
 */
class Lists extends API {
  override render() {
    return null;
  }
}
const services = useServices();
beforeEach(() => jest.clearAllMocks());

const LIST = '/main/api/IR/list/';
/**
 * Where each list request so far began, in order. This shows which pages were asked for again.
 */
const skips = async () => (await services.bodies<{ skip: number }>(LIST)).map(({ skip }) => skip);

/** Starts what is held at the services; gives the way to let its answer through. */
async function begun(operation: () => Promise<unknown>, path: string) {
  // The promise is kept rather than awaited, since it cannot settle while its answer is held back.
  // Awaiting it here would hang the test.
  let running: Promise<unknown>;
  act(() => void (running = operation()));
  await services.asked(path);
  return () => act(async () => void (await Promise.all([services.release(), running])));
}

test('a lost page is asked for again, and no report is missing in the end', async () => {
  const { screen } = await openScreen(Lists);
  const next = () => finish(() => screen.unClassifiedIncedentReportsApi(true));
  const rows = () => screen.state.unClassifiedIncidentReportsListDataSource ?? [];
  await finish(() => screen.unClassifiedIncedentReportsApi(false));
  // One error answer and one broken connection. After each, the ten rows stay, more are still
  // expected and loading has ended, so the next call can try again.
  for (const lost of [{ status: 500 }, { drop: true }]) {
    await services.next({ path: LIST, ...lost });
    await next();
    expect([rows().length, screen.state.hasMoreRecordsUnclassifed, screen.state.isLoadingUnClassified]).toEqual([
      ...[10, true, false],
    ]);
  }
  expect(showMessage).toHaveBeenCalledTimes(2);
  await next();
  await next();
  // The first page, two lost tries at 10, the one that worked, then the last page: 10 + 10 + 3
  // make the 23 reports.
  expect(await skips()).toEqual([0, 10, 10, 10, 20]);
  expect(new Set(rows().map(({ irLogId }) => irLogId)).size).toBe(23);
  expect([rows().length, screen.state.hasMoreRecordsUnclassifed]).toEqual([23, false]);
});

test('a report that a new one pushed on to the next page is listed once', async () => {
  const { screen } = await openScreen(Lists);
  await finish(() => screen.unClassifiedIncedentReportsApi(false));
  const first = screen.state.unClassifiedIncidentReportsListDataSource!;
  // The first row repeats one from the page before and must go. The second differs only in its
  // resident, so it is another report and must stay.
  await services.next({ path: LIST, body: [first[9], { ...first[9], residentId: 99 }] });
  await finish(() => screen.unClassifiedIncedentReportsApi(true));
  expect(screen.state.unClassifiedIncidentReportsListDataSource).toEqual([...first, { ...first[9], residentId: 99 }]);
});

// Reports that leave the list move later ones up, so a fixed skip would jump over some. The count
// in each answer gives the shift away.
test('no report is missing when colleagues classify others while one scrolls', async () => {
  const { screen } = await openScreen(Lists);
  await finish(() => screen.unClassifiedIncedentReportsApi(false));
  const all = screen.state.unClassifiedIncidentReportsListDataSource!;
  // Makes rows with the ids 1000 + from up to, but not including, 1000 + to: rows(12, 22, 21)
  // gives 1012 to 1021, each with a count of 21.
  const rows = (from: number, to: number, count: number) =>
    Array.from({ length: to - from }, (_, at) => ({ ...all[0], irId: 1000 + from + at, count }));
  // Two of the first page have gone: the eleventh and twelfth report have moved up to it.
  await services.next({ path: LIST, body: rows(12, 22, 21) });
  await services.next({ path: LIST, body: rows(10, 20, 21) });
  await finish(() => screen.unClassifiedIncedentReportsApi(true));
  // The last one has moved up, too, and the page after it is empty.
  await services.next({ path: LIST, body: [] });
  await services.next({ path: LIST, body: rows(19, 21, 20) });
  await finish(() => screen.unClassifiedIncedentReportsApi(true));
  // The page at 10 came from a shorter list, so it is asked for again at 8. With 20 rows loaded
  // and two reports gone the next begins at 18; that one is empty and is repeated at 17.
  expect(await skips()).toEqual([0, 10, 8, 18, 17]);
  // The first ten keep the ids that the services gave them, so only the later rows are compared.
  // Report 1019 came twice and is listed once.
  const ids = screen.state.unClassifiedIncidentReportsListDataSource!.slice(10).map(({ irId }) => irId);
  expect(ids).toEqual(Array.from({ length: 11 }, (_, at) => 1010 + at));
});

test('a number of reports that fills its pages ends with an empty one', async () => {
  const { screen } = await openScreen(Lists);
  // Two full pages make 20 rows, and a full page cannot tell that it was the last. The third call
  // adds nothing and ends the list.
  for (const more of [false, true, true]) await finish(() => screen.classifiedIncedentReportsApi(more));
  expect(screen.state.classifiedIncidentReportsListDataSource).toHaveLength(20);
  expect(screen.state.hasMoreRecordsClassified).toBe(false);
});

// A 403 or an empty body counts as a list without reports, not as a failure. A server error, a
// lost connection or an object in place of the rows counts as failed.
test.each([
  [{ status: 403 }, false],
  [{ status: 500 }, true],
  [{ drop: true }, true],
  [{ body: null }, false],
  [{ body: { message: 'busy' } }, true],
])('a first page answered %j: failed %s', async (answer, failed) => {
  // Both loading flags start as true, so the test proves that every kind of answer turns them off.
  const { screen } = await openScreen(Lists, { irRefreshingClassified: true, showLoaderOverallClassified: true });
  await services.next({ path: LIST, ...answer });
  await finish(() => screen.classifiedIncedentReportsApi(false));
  expect(screen.state).toMatchObject({
    notLoaded: { classified: failed },
    classifiedIncidentReportsListDataSource: [],
    irRefreshingClassified: false,
    showLoaderOverallClassified: false,
  });
});

test('only the latest choice of a list counts', async () => {
  const { screen } = await openScreen(Lists);
  // The older request is held and would bring an empty list. Let through after the newer one has
  // filled ten rows, it must not replace them.
  await services.next({ path: LIST, held: true, body: [] });
  const late = await begun(() => screen.unClassifiedIncedentReportsApi(false), LIST);
  await finish(() => screen.unClassifiedIncedentReportsApi(false));
  await late();
  expect(screen.state.unClassifiedIncidentReportsListDataSource).toHaveLength(10);
});

describe('an address', () => {
  const program = (currentId: number) => ({ id: currentId, label: 'Home', data: { currentId } });
  // Program 7 is already chosen in the record, as an address is taken over only for the program
  // that is still chosen.
  const opened = () =>
    openScreen(Lists, { incidentReportSelections: { ...blankRecord(), selectedLocation: program(7) } });

  test('comes with its program, and goes when it can no longer be had', async () => {
    const { screen } = await opened();
    await finish(() => screen.getAddressLocation(program(7)));
    expect(screen.state.incidentReportSelections?.address).toContain('Maple House');
    await services.next({ path: '/main/api/oh/detail/7', drop: true });
    await finish(() => screen.getAddressLocation(program(7)));
    // The address from the first load is cleared, so an old one does not pass for a fresh answer.
    expect(screen.state.incidentReportSelections?.address).toBe('');
  });

  test.each([
    ['another program', 'selectedLocation', program(9)],
    ['a typed address', 'address', 'At the bus stop'],
  ])('that comes late does not replace that of %s', async (_case, key, value) => {
    const { screen } = await opened();
    await services.next({ path: '/main/api/oh/detail/7', held: true, body: { address: 'Late' } });
    const late = await begun(() => screen.getAddressLocation(program(7)), '/api/oh/detail/7');
    // The change happens while the request is still held, so the late answer finds another program
    // or a typed address in the record.
    act(() => screen.updateIncidentReportValues(key, value));
    await late();
    expect(screen.state.incidentReportSelections?.address).toBe(key === 'address' ? value : '');
  });
});

test('staff who have gone, or are not at work, are left out where they should be', async () => {
  const { screen } = await openScreen(Lists);
  // Runs one way of loading and tells for staff 90 and 91 whether each is offered. The loads share
  // staffDataBasic, so each has to replace what the one before left there.
  const offered = async (load: () => Promise<void>) => {
    await finish(load);
    const ids = screen.state.staffDataBasic?.map(({ id }) => id) ?? [];
    return [90, 91].map((id) => ids.includes(id));
  };
  expect(await offered(screen.getStaffList)).toEqual([true, true]);
  expect(await offered(screen.getStaffListAll)).toEqual([true, false]);
  expect(await offered(screen.getActiveStaffList)).toEqual([false, false]);
  await services.next({ path: '/main/api/user/list/short', drop: true });
  expect(await offered(screen.getActiveStaffList)).toEqual([false, false]);
  expect(screen.state).toMatchObject({ showLoaderOverall: false, notLoaded: { staff: true } });
});

test('the record keeps its fields, and the chosen types say what is asked of medication', async () => {
  const { screen } = await openScreen(Lists, { incidentReportSelections: { typeOfIncidents: [], address: '' } });
  act(() => {
    // The misspelt name is on purpose: "adress" is not a field of the record, so nothing may be
    // added under it.
    screen.updateIncidentReportValues('adress', 'Somewhere');
    // The first type says nothing about medication, and the 2 of the second still has to come
    // through. Without any types the value goes back to 0.
    screen.updateIncidentReportValuesForTypes('typeOfIncidents', [{}, { medicationFieldVisibility: 2 }]);
  });
  expect(screen.state.incidentReportSelections).toEqual({ typeOfIncidents: expect.any(Array), address: '' });
  expect(screen.state.showMedicationBox).toBe(2);
  act(() => screen.updateIncidentReportValuesForTypes('typeOfIncidents', []));
  expect(screen.state.showMedicationBox).toBe(0);
});
