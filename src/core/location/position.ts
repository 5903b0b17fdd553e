/** Where the device is. */
import * as Location from 'expo-location';
import { PermissionsAndroid, Platform } from 'react-native';

export interface Position {
  latitude: number;
  longitude: number;
}

const TIME_OUT = 15000;

/** A browser would give any position that it remembers; the type doesn't know the setting. */
const now = { accuracy: Location.Accuracy.High, maximumAge: 0 };

/** From this version on Android ignores a request for the exact position alone. */
const ANDROID_12 = 31;

async function askOnAndroid(): Promise<boolean> {
  const fine = PermissionsAndroid.PERMISSIONS.ACCESS_FINE_LOCATION;
  if (await PermissionsAndroid.check(fine)) return true;
  const answer = await PermissionsAndroid.request(fine, {
    title: 'Location Permission',
    message: 'This app requires access to your location.',
    buttonNeutral: 'Ask Me Later',
    buttonNegative: 'Cancel',
    buttonPositive: 'OK',
  });
  return answer === PermissionsAndroid.RESULTS.GRANTED;
}

/** Whether the app may know the position, after asking where it has not been decided. A browser asks by itself. */
export async function checkLocationPermission(): Promise<boolean> {
  if (Platform.OS === 'android' && Number(Platform.Version) < ANDROID_12) return askOnAndroid();
  if (Platform.OS === 'web') return true;
  return (await Location.requestForegroundPermissionsAsync()).granted;
}

/** Whether a reading is worth trying. Android may still give one after a refusal. */
export const canReadPosition = async (): Promise<boolean> =>
  (await checkLocationPermission()) || Platform.OS === 'android';

/** One reading with high accuracy; rejects when none comes in time. */
export async function readPosition(): Promise<Position> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeOut = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('Location request timed out')), TIME_OUT);
  });
  try {
    const reading = Location.getCurrentPositionAsync(now);
    const { latitude, longitude } = (await Promise.race([reading, timeOut])).coords;
    return { latitude, longitude };
  } finally {
    clearTimeout(timer);
  }
}
