import { answeredRows, countedPage } from './rows';

const ROW = { id: 1 };

test.each([
  [{ status: 200, body: [ROW, null] }, [ROW]],
  [{ status: 200, body: null }, []],
  [{ status: 200, body: 'null' }, []],
  [{ status: 200, body: false }, []],
  [{ status: 204 }, []],
  [{ status: 403, body: { message: 'No right' } }, []],
  [{ status: 200 }, undefined],
  [{ status: 200, body: { message: 'busy' } }, undefined],
  [{ status: 500, body: false }, undefined],
  [{ status: 0 }, undefined],
])('%j holds the rows %j', (answer, rows) => {
  expect(answeredRows(answer)).toEqual(rows);
});

test.each([
  ['numbers', 1],
  ['offsets', 10],
])('every row is shown, wherever colleagues take some meanwhile: pages by %s', async (_by, step) => {
  for (const gone of [
    [2],
    [45],
    [2, 45],
    [38, 39],
    [...Array(12).keys()],
    [...Array(12).keys()].map((id) => id + 36),
  ]) {
    let stored = [...Array(50).keys()];
    const shown: { id: number; count: number }[] = [];
    let last = -step;
    let asked = 0;
    for (;;) {
      if (shown.length === 30) stored = stored.filter((id) => !gone.includes(id));
      const found = await countedPage<{ id: number; count: number }>({
        ...{ shown, step, size: 10, place: last + step },
        countOf: ({ count }) => count,
        keyOf: ({ id }) => id,
        ask: async (place) => {
          if (++asked > 20) throw new Error('It asks without end');
          const from = (place * 10) / step;
          return { status: 200, body: stored.slice(from, from + 10).map((id) => ({ id, count: stored.length })) };
        },
      });
      if (!found?.page?.length) break;
      shown.push(...found.page.filter(({ id }) => shown.every((one) => one.id !== id)));
      last = found.place;
    }
    expect(stored.filter((id) => shown.every((one) => one.id !== id))).toEqual([]);
  }
});
