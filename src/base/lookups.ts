/** Small look-ups for the facesheet tabs, the time card and the care tracker. */
import { Facesheet } from './facesheet';

export abstract class Lookups<P = object, S = object> extends Facesheet<P, S> {}
