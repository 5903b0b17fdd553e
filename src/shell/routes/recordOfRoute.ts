/** The parameters by which a route names the one record it shows. */
<<<<<<< HEAD
const recordParameters = ['id', 'notiId', 'mrId', 'postId', 'ucIds', 'ucId', 'taskIds', 'quizId', 'detail'] as const;

/** Some are opened with the whole record. */
const idOf = (given: unknown) =>
  typeof given === 'object' && given !== null ? (given as { sentNotificationId?: unknown }).sentNotificationId : given;
=======
const recordParameters = ['id', 'irId', 'notiId', 'mrId', 'postId', 'ucIds', 'quizId'] as const;
>>>>>>> c6238fc (Signatures for a new report, the staff picker, and tests of the incident lists)

/**
 * Tells the entries of one route apart: navigating returns to the entry of the same record and lays a new one over
 * that of another. Routes without a record have one entry.
 */
export function recordOfRoute({ params }: { params?: object }): string | undefined {
  const given = (params ?? {}) as Record<string, unknown>;
<<<<<<< HEAD
  const name = recordParameters.find((parameter) => ['number', 'string'].includes(typeof idOf(given[parameter])));
  return name && `${name} ${idOf(given[name])}`;
=======
  const name = recordParameters.find((parameter) => ['number', 'string'].includes(typeof given[parameter]));
  // A report is followed up for each person in it.
  if (name === 'irId') return `irId ${given.irId} ${given.residentId}`;
  return name && `${name} ${given[name]}`;
>>>>>>> c6238fc (Signatures for a new report, the staff picker, and tests of the incident lists)
}
