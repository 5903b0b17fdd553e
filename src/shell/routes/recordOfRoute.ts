/** The parameters by which a route names the one record it shows. */
const recordParameters = ['id', 'notiId', 'mrId', 'postId', 'ucIds', 'quizId'] as const;

/**
 * Tells the entries of one route apart: navigating returns to the entry of the same record and lays a new one over
 * that of another. Routes without a record have one entry.
 */
export function recordOfRoute({ params }: { params?: object }): string | undefined {
  const given = (params ?? {}) as Record<string, unknown>;
  const name = recordParameters.find((parameter) => ['number', 'string'].includes(typeof given[parameter]));
  return name && `${name} ${given[name]}`;
}
