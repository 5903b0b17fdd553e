/** The phone's last position, as the screens before this one found it. */
import { jsonReader } from '../core/storage/records';
import type { LocationDefaults } from './screenState';

const storedRecord = jsonReader<LocationDefaults>('currentLocation:key');

export async function storedPosition(): Promise<LocationDefaults | undefined> {
  const stored = await storedRecord();
  // JSON can also hold a bare number or text, which has no fields to take apart.
  if (!stored || typeof stored !== 'object') return undefined;
  const { currentLatitude, currentLongitude, currentLocation } = stored;
  // Missing or unreadable coordinates become 0: "51.5" gives 51.5, "abc" is NaN and gives 0.
  return {
    currentLatitude: Number(currentLatitude) || 0,
    currentLongitude: Number(currentLongitude) || 0,
    currentLocation: currentLocation || '',
  };
}
