/** The phone's position, as every change of attendance carries it. */
import type { LocationDefaults } from '../base/screenState';
import { jsonReader } from '../core/storage/records';
import type { GeoLocation } from './types';

const storedRecord = jsonReader<LocationDefaults>('currentLocation:key');

export const NOWHERE: LocationDefaults = { currentLatitude: 0, currentLongitude: 0, currentLocation: '' };

export async function storedPosition(): Promise<LocationDefaults | undefined> {
  const stored = await storedRecord();
  if (!stored || typeof stored !== 'object') return undefined;
  const { currentLatitude, currentLongitude, currentLocation } = stored;
  return {
    currentLatitude: Number(currentLatitude) || 0,
    currentLongitude: Number(currentLongitude) || 0,
    currentLocation: currentLocation || '',
  };
}

export const isWhole = ({ currentLatitude, currentLongitude, currentLocation }: LocationDefaults): boolean =>
  currentLatitude !== 0 && currentLongitude !== 0 && currentLocation !== '';

/** A position may have arrived after the screen read its own. */
export async function geoLocation(known: LocationDefaults): Promise<GeoLocation> {
  const { currentLocation, currentLongitude, currentLatitude } = (await storedPosition()) ?? known;
  return { title: currentLocation, longitude: currentLongitude, latitude: currentLatitude };
}
