/** The requests of the facesheet. */
import { Residents } from './residents';

export abstract class Facesheet<P = object, S = object> extends Residents<P, S> {}
