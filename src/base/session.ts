/** Session, device, profile and password requests. */
import { Location } from './location';

export abstract class Session<P = object, S = object> extends Location<P, S> {}
