/** What the signed-in person may do. */
import { DateHelpers } from './dateHelpers';

export abstract class Rights<P = object, S = object> extends DateHelpers<P, S> {}
