/** The phone's position, as every change of attendance carries it. */
import type { LocationDefaults } from '../base/screenState';
import { storedPosition } from '../base/storedPosition';
import type { GeoLocation } from './types';

export { storedPosition };

export const NOWHERE: LocationDefaults = { currentLatitude: 0, currentLongitude: 0, currentLocation: '' };

export const isWhole = ({ currentLatitude, currentLongitude, currentLocation }: LocationDefaults): boolean =>
  currentLatitude !== 0 && currentLongitude !== 0 && currentLocation !== '';

/** A position may have arrived after the screen read its own. */
export async function geoLocation(known: LocationDefaults): Promise<GeoLocation> {
  const { currentLocation, currentLongitude, currentLatitude } = (await storedPosition()) ?? known;
  return { title: currentLocation, longitude: currentLongitude, latitude: currentLatitude };
}
