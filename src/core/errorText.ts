/** What may be told of a failure; "" when it has no words of its own. */
export const errorText = (error: unknown): string => (error instanceof Error ? error.message : '');
