/** Mentions of colleagues, and comments. */
import { Lookups } from './lookups';

export abstract class Mentions<P = object, S = object> extends Lookups<P, S> {}
