/** The first row of each key, in order. */
export const firstOfEach = <Row>(rows: readonly Row[], keyOf: (row: Row) => unknown): Row[] => [
  ...rows
    .reduce((found, row) => (found.has(keyOf(row)) ? found : found.set(keyOf(row), row)), new Map<unknown, Row>())
    .values(),
];

/** The distinct values as one text, "3,5". */
export const joinedIds = (values: readonly unknown[]): string => [...new Set(values)].join(',');
