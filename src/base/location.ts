/** The phone's position. */
import { Files } from './files';

export abstract class Location<P = object, S = object> extends Files<P, S> {}
