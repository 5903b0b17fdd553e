/** Date ranges, time texts and the time-zone display. */
import { SmallHelpers } from './smallHelpers';

export abstract class DateHelpers<P = object, S = object> extends SmallHelpers<P, S> {}
