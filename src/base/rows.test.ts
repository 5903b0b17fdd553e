import { answeredRows } from './rows';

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
