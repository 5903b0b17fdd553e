/*
 * Checks how a server's answer turns into rows, how paging goes on while rows vanish from the
 * list, and when a deleted row counts as gone. The paging tests answer from arrays, so each page
 * that countedPage gets decides which place it asks for next.
 */
import { answeredRows, countedPage, isGone } from './rows';

const ROW = { id: 1 };

// An empty array says that there are no rows, undefined that nothing is known: false gives the
// first with 200 and the second with 500.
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
  ['numbers', 1, 'each row'],
  ['offsets', 10, 'each row'],
  ['offsets', 10, 'the first row of a page'],
])(
  'every row is shown, wherever colleagues take some meanwhile: pages by %s, counted by %s',
  async (_by, step, tells) => {
    for (const gone of [
      [2],
      [45],
      [2, 45],
      [38, 39],
      [...Array(12).keys()],
      [...Array(12).keys()].map((id) => id + 36),
    ]) {
      let stored = [...Array(50).keys()];
      const shown: { id: number; count?: number }[] = [];
      let last = -step;
      let asked = 0;
      for (;;) {
        // With [2] gone, row 30 moves to index 29 and page 3 would begin with row 31. The count
        // fell from 50 to 49, so with step 1 countedPage goes back ceil(1 * 1 / 10) = 1 page and
        // finds row 30 on page 2.
        if (shown.length === 30) stored = stored.filter((id) => !gone.includes(id));
        const found = await countedPage<{ id: number; count?: number }>({
          ...{ shown, step, size: 10, place: last + step },
          countOf: ({ count }) => count,
          keyOf: ({ id }) => id,
          ask: async (place) => {
            if (++asked > 20) throw new Error('It asks without end');
            const from = (place * 10) / step;
            const count = (index: number) => (tells === 'each row' || index === 0 ? { count: stored.length } : {});
            return { status: 200, body: stored.slice(from, from + 10).map((id, index) => ({ id, ...count(index) })) };
          },
        });
        if (!found?.page?.length) break;
        // A page found further back overlaps what is shown: page 2 then holds rows 21 to 30, of
        // which only 30 is new.
        shown.push(...found.page.filter(({ id }) => shown.every((one) => one.id !== id)));
        last = found.place;
      }
      expect(stored.filter((id) => shown.every((one) => one.id !== id))).toEqual([]);
    }
  },
);

test('when nobody tells how many there are, an empty further page leads back once', async () => {
  const asked: number[] = [];
  const list = { shown: [{ id: 1 }, { id: 2 }], place: 2, step: 2, size: 2, countOf: () => undefined };
  const found = await countedPage<{ id: number }>({
    ...list,
    keyOf: ({ id }) => id,
    // push returns the new length, so only the first ask gets an empty page.
    ask: async (place) => ({ status: 200, body: asked.push(place) === 1 ? [] : [{ id: 2 }, { id: 3 }] }),
  });
  expect([asked, found?.page]).toEqual([
    [2, 0],
    [{ id: 2 }, { id: 3 }],
  ]);
});

test.each([
  ['the server says so', true, undefined, true],
  ['it is not left', false, [{ id: 2 }], true],
  ['it is left', false, [{ id: '1' }], false],
  ['the list can’t be had', false, undefined, false],
])('a deleted row is gone: %s', async (_how, isDeleted, left, gone) =>
  expect(await isGone(isDeleted, async () => left, 1)).toBe(gone),
);
