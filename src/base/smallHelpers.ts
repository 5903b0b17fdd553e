/** Small helpers that screens of many features call. */
import { StoredRecords } from './storedRecords';

export abstract class SmallHelpers<P = object, S = object> extends StoredRecords<P, S> {}
