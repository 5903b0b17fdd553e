/** Checking residents in and out. */
import { Signatures } from './signatures';

export abstract class Attendance<P = object, S = object> extends Signatures<P, S> {}
