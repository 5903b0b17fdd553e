/** The program tree and the people of a program. */
import { Session } from './session';

export abstract class Programs<P = object, S = object> extends Session<P, S> {}
