/** The last link of the shared chain. Screens derive from `Links`, which adds the routes. */
import { Attendance } from './attendance';

export abstract class base<P = object, S = object> extends Attendance<P, S> {}
