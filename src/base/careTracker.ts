/** The lists of the care tracker. */
import { Mentions } from './mentions';

export abstract class CareTracker<P = object, S = object> extends Mentions<P, S> {}
