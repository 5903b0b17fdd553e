/** Alert notes, staff look-ups and notifications. */
import { ServiceLog } from './serviceLog';

export abstract class Alerts<P = object, S = object> extends ServiceLog<P, S> {}
