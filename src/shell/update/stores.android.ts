/*
 * Android's store values. Rows are matched by the key's exact spelling, so keep it.
 */
import { settings } from '../../core/config/settings';

export const publishedVersionKey: string | undefined = 'AndriodVersion';
export const ownStorePage = settings.playStorePage;

export const siblingLink: string | undefined = 'com.tolvane.ambrel';
export const siblingStorePage = settings.siblingPlayStorePage;
