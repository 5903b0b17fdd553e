/** Stored signatures. */
import { DashboardCounts } from './dashboardCounts';

export abstract class Signatures<P = object, S = object> extends DashboardCounts<P, S> {}
