/**
 * The link prefix wherever no platform file of its own replaces it.
 */
export const linkPrefix = 'tolvane://';
