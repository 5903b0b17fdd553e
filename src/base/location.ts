/** Where the phone is, kept with its address for the next screen. */
import { Linking } from 'react-native';
import { addressOf, canReadPosition, checkLocationPermission, readPosition } from '../core/location';
import { getloggedInUserToken } from '../core/storage/records';
import { store } from '../core/storage/store';
import { alertDialog } from '../core/ui/over/dialogs';
import { Files } from './files';
import type { LocationDefaults } from './screenState';

async function openSettings() {
  try {
    await Linking.openSettings();
  } catch {
    console.warn('cannot open settings');
  }
}

/** Since the app was opened. Whoever refuses the position is not asked about it on every screen. */
let wasOffered = false;

export abstract class Location<P = object, S = object> extends Files<P, S> {
  /** For a tap on the place, which deserves an answer each time. */
  refreshLocation(): void {
    wasOffered = false;
    void this.turnOnTracking();
  }

  async turnOnTracking(_known?: LocationDefaults): Promise<void> {
    try {
      if (await canReadPosition()) return await this.getLocationCurrent();
    } catch (error) {
      this.rollbarInfoLog(error);
    }
    this.offerSettings();
  }

  /** The coordinates show at once, with the former address until the new one is known. */
  async getLocationCurrent(_known?: LocationDefaults): Promise<void> {
    try {
      const session = await getloggedInUserToken();
      const position = await readPosition();
      const { latitude: currentLatitude, longitude: currentLongitude } = position;
      const keep = (currentLocation: string) => {
        const locationDefaults = { currentLatitude, currentLongitude, currentLocation };
        this.update({ locationDefaults });
        // Whoever has signed out meanwhile leaves nothing behind.
        void getloggedInUserToken().then((now) => void (now === session && this.storeLocation(locationDefaults)));
      };
      keep(this.state.locationDefaults.currentLocation);
      const address = await addressOf(position).catch((error) => this.rollbarInfoLog(error));
      if (address) keep(address);
    } catch (error) {
      this.rollbarInfoLog(error);
      this.offerSettings();
    }
  }

  /** Not once the screen that wanted the position has closed. */
  private offerSettings(): void {
    this.after(0, () => {
      if (wasOffered) return;
      wasOffered = true;
      alertDialog('Open settings', 'Allow location access from device settings', [
        { text: 'No', style: 'cancel', onPress: () => console.log('Cancel Pressed') },
        { text: 'Yes', onPress: () => void openSettings() },
      ]);
    });
  }

  checkLocationPermission(): Promise<boolean> {
    return checkLocationPermission();
  }

  async storeLocation(record: LocationDefaults): Promise<void | 0> {
    try {
      await store.write('currentLocation:key', JSON.stringify(record));
    } catch {
      return 0;
    }
  }
}
