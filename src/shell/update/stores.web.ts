/** A browser always has the newest version, and must not be handed a session in a link. */
import { settings } from '../../core/config/settings';

export const publishedVersionKey: string | undefined = undefined;
export const ownStorePage = settings.playStorePage;

export const siblingLink: string | undefined = undefined;
export const siblingStorePage = settings.siblingPlayStorePage;
