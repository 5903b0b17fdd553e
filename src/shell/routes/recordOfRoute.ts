/** The parameters by which a route names the one record it shows. */
const recordParameters = [
  'id',
  'irId',
  'notiId',
  'mrId',
  'postId',
  'ucIds',
  'ucId',
  'taskIds',
  'quizId',
  'detail',
] as const;

/** Some are opened with the whole record, which is counted apart from the ids that push messages bring. */
function idOf(given: unknown) {
  if (typeof given !== 'object' || given === null) return given;
  const { sentNotificationId: id } = given as { sentNotificationId?: unknown };
  return id === undefined ? undefined : `sent ${id}`;
}

/**
 * Tells the entries of one route apart: navigating returns to the entry of the same record and lays a new one over
 * that of another. Routes without a record have one entry.
 */
export function recordOfRoute({ params }: { params?: object }): string | undefined {
  const given = (params ?? {}) as Record<string, unknown>;
  const name = recordParameters.find((parameter) => ['number', 'string'].includes(typeof idOf(given[parameter])));
  // An incident is followed up for each person in it.
  if (name === 'irId') return `irId ${given.irId} ${given.residentId}`;
  return name && `${name} ${idOf(given[name])}`;
}
