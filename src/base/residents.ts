/** The resident list and the resident profile. */
import { Programs } from './programs';

export abstract class Residents<P = object, S = object> extends Programs<P, S> {}
