/** Charting a service and taking it back. */
import { CareTracker } from './careTracker';

export abstract class ServiceLog<P = object, S = object> extends CareTracker<P, S> {}
