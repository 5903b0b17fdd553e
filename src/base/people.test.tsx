/** The lists that staff work from: paging on a bad connection, and answers that come too late. */
import { act, waitFor } from '@testing-library/react-native';
import { store } from '../core/storage/store';
import { showMessage } from '../core/ui/over/banner';
import { openProbe } from '../testing/probe';
import { useServices } from '../testing/services';

jest.mock('../core/ui/over/banner');

const services = useServices();
// The banner mock is shared by the whole file. Without this, the test that counts banners would
// also count those of the tests before it.
beforeEach(() => {
  jest.clearAllMocks();
});

/**
 * `from` carries the numbering on, so that a second page brings other residents than the first:
 * `rows(20, 20)` gives the ids 20 to 39.
 */
const rows = (count: number, from = 0) => Array.from({ length: count }, (_, place) => ({ residentId: from + place }));
/**
 * The care tracker wraps its rows in an object with a count, while the other two lists answer with
 * the bare array.
 */
const people = (count: number, from?: number) => ({ count, residents: rows(count, from) });

type Screen = Awaited<ReturnType<typeof openProbe>>['screen'];

/** Each list: its request, how it opens and goes on, its rows, and where a request names the page. */
const lists = [
  {
    path: '/main/api/resident/list',
    open: (screen: Screen) => screen._onRefreshResidents(),
    scroll: (screen: Screen) => screen._residentOnScroll(),
    shown: (screen: Screen) => screen.state.residentsdataSource,
    isLoading: (screen: Screen) => screen.state.isLoading,
    page: 'start',
    pages: [0, 20, 20, 40],
    answer: rows,
  },
  {
    path: '/main/api/vellory/staff/residents',
    open: (screen: Screen) => screen._onIndividualsRefresh(),
    scroll: (screen: Screen) => screen._individualsOnScroll(),
    shown: (screen: Screen) => screen.state.individualsDataSource,
    isLoading: (screen: Screen) => screen.state.individualsIsLoading,
    page: 'skip',
    pages: [0, 20, 20, 40],
    answer: rows,
  },
  {
    path: '/caretracker/api/v2/caretracker/residents',
    // This list is asked for by page number, beginning at 1; the other two by the number of rows
    // to skip, beginning at 0. A lost second page and its repeat therefore read 2, 2 here and 20,
    // 20 there.
    open: (screen: Screen) => screen._onRefreshCareTrackers(),
    scroll: (screen: Screen) => screen._careTrackersOnScroll(),
    shown: (screen: Screen) => screen.state.caretrackersdataSource,
    isLoading: (screen: Screen) => screen.state.isLoadingCaretracker,
    page: 'pageNo',
    pages: [1, 2, 2, 3],
    answer: people,
  },
];

test.each(lists)(
  '$path: a lost page is asked for again, the next one is added, an empty one ends the list',
  async (list) => {
    const { screen } = await openProbe();
    // Takes the page out of each request so far, the lost one included, so the length is also the
    // number of requests.
    const asked = async () => (await services.bodies<Record<string, number>>(list.path)).map((body) => body[list.page]);
    // The order of waiting matters: before the new request is out, `isLoading` may still be false
    // from the step before, and the rows would be counted too early.
    const step = async (action: (screen: Screen) => void, count: number, shown: number) => {
      await act(async () => action(screen));
      await waitFor(async () => expect(await asked()).toHaveLength(count));
      await waitFor(() => expect(list.isLoading(screen)).toBe(false));
      expect(list.shown(screen)).toHaveLength(shown);
    };
    await services.next({ path: list.path, body: list.answer(20) });
    await step(list.open, 1, 20);
    // The second page is lost: the 20 rows stay, and the next scroll has to ask for the same page
    // again instead of skipping to the third.
    await services.next({ path: list.path, status: 500 });
    await step(list.scroll, 2, 20);
    await services.next({ path: list.path, body: list.answer(20, 20) });
    await step(list.scroll, 3, 40);
    await services.next({ path: list.path, body: list.answer(0) });
    await step(list.scroll, 4, 40);
    // The empty page has ended the list, so this scroll must send nothing: the four requests made
    // so far are all there are.
    await act(async () => list.scroll(screen));
    expect(await asked()).toEqual(list.pages);
  },
);

// A failure must not pass for an empty list. After a 500 or a dropped connection one banner comes
// up and "nothing found" stays away; a 403 is treated like an empty answer, without a banner.
test.each([
  [{ status: 500 }, false, 1],
  [{ drop: true }, false, 1],
  [{ body: [] }, true, 0],
  [{ status: 403 }, true, 0],
])('a first page answered %j: "nothing found" is %s', async (answer, isEmpty, banners) => {
  const { screen } = await openProbe();
  await services.next({ path: '/main/api/resident/list', ...answer });
  await act(async () => screen._onRefreshResidents());
  await waitFor(() => expect(screen.state.isLoading).toBe(false));
  expect(screen.state.nodataShow).toBe(isEmpty);
  expect(showMessage).toHaveBeenCalledTimes(banners);
});

test('an answer for the day before does not stand under the new day', async () => {
  const { screen } = await openProbe({ jumpdate: '3/6/2025' });
  const path = '/caretracker/api/v2/caretracker/residents';
  // This answer is held until `release`, so that it arrives after the one for the new day.
  await services.next({ path, body: people(1), held: true });
  await act(async () => screen._onRefreshCareTrackers());
  await services.asked(path);
  await services.next({ path, body: people(2) });
  await act(async () => {
    screen.setState({ jumpdate: '3/7/2025' });
    screen._onRefreshCareTrackers();
  });
  await waitFor(() => expect(screen.state.caretrackersdataSource).toHaveLength(2));
  await services.release();
  // The row count proves something only once both answers are out: 2 rows belong to the new day, 1
  // to the day before.
  await services.answered(path, 2);
  expect(screen.state.caretrackersdataSource).toHaveLength(2);
  expect((await services.requests(path)).map(({ body }) => body)).toMatchObject([
    { jumpDate: '03/06/2025' },
    { jumpDate: '03/07/2025', dateFrom: '3/7/2025 12:00AM', dateTo: '3/7/2025 11:59PM', shiftId: 0, pageNo: 1 },
  ]);
});

test('a shift around the clock that begins anew is today’s, though it was yesterday’s a moment ago', async () => {
  // The shift ends a minute before it begins again. At 06:50 on the 7th the running one began on
  // the 6th; ten minutes later a new one begins on the 7th, though the chosen day stays the same.
  const shift = { shiftId: 7, startTime: '07:00:00', endTime: '06:59:00' };
  const { screen } = await openProbe({ jumpdate: '3/7/2025', ...shift });
  const path = '/caretracker/api/v2/caretracker/residents';
  for (const [time, dateFrom] of [
    ['06:50', '03/06/2025 07:00:00'],
    ['07:00', '3/7/2025 07:00:00'],
  ]) {
    await services.clock(`2025-03-07T${time}:00-05:00`);
    await services.next({ path, body: people(1) });
    await act(async () => screen._onRefreshCareTrackers());
    await waitFor(() => expect(screen.state.caretrackersdataSource).toHaveLength(1));
    // Both rounds ask on the same path from the same screen, so only the last request belongs to
    // this round.
    expect((await services.requests(path)).at(-1)?.body).toMatchObject({ dateFrom });
  }
});

test('the resident list is narrowed by the stored filter', async () => {
  const { screen } = await openProbe();
  const filter = { firstName: '', lastName: 'Lee', selectedLocation: { data: { currentId: 7 } } };
  // The empty list is stored second, to show that nothing of the filter lingers: the name and the
  // location must be gone from the next request.
  for (const stored of [filter, []]) {
    await store.write('residentsFilters:key', JSON.stringify(stored));
    await act(() => screen.residentsApi(false));
    expect(screen.state.residentFiltercheck).toBe(stored === filter);
  }
  // What is asked without a filter. The filtered request differs in the last name and in the
  // location, whose 7 comes from `selectedLocation.data.currentId`.
  const query = { perpage: 20, start: 0, firstName: '', lastName: '', prHandle: false, locationId: 0 };
  expect((await services.requests('resident/list')).map(({ body }) => body)).toEqual([
    { ...query, lastName: 'Lee', locationId: 7 },
    query,
  ]);
});
