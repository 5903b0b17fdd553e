/** Records kept on the phone, as members. */
import { ScreenBase } from './screenBase';

export abstract class StoredRecords<P = object, S = object> extends ScreenBase<P, S> {}
