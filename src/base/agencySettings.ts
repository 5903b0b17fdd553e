/** The agency's own words and its settings. */
import { Rights } from './rights';

export abstract class AgencySettings<P = object, S = object> extends Rights<P, S> {}
