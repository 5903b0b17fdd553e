import { transformString } from '../helpers';

/** In the servers' words, as they are sent. */
const VALUES = ['Not Applicable', 'Internal Investigation', 'Internally Reviewed', 'Reportable'];

/** What a supervisor chooses from, in the agency's words; one it has no word for is not offered. */
export const classifications = (isIndiana?: boolean) =>
  VALUES.map((value) => ({ value, label: transformString(value, isIndiana) })).filter(({ label }) => label !== '');
