/** Where the apps are sold, and how this phone names the published version. */
import { settings } from '../../core/config/settings';

export const publishedVersionKey: string | undefined = 'IOSVersion';
export const ownStorePage = settings.appStorePage;

/** The medication app beside this one. */
export const siblingLink: string | undefined = 'tolvane.ambrel';
export const siblingStorePage = settings.siblingAppStorePage;
