/** Files in the storage, through addresses issued by the server. */
import { AgencySettings } from './agencySettings';

export abstract class Files<P = object, S = object> extends AgencySettings<P, S> {}
