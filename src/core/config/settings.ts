/** Client ids and keys of outside services. None is secret to the build's owner only: restrict each at its provider. */
import { localServices } from './localServices';

const readsLocally = !process.env.EXPO_PUBLIC_BASE_URL && !process.env.EXPO_PUBLIC_VISION_KEY;

export const settings = {
  /** Google sign-in, web client id. */
  googleClientId: process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID || 'local-google-client',
  /** The iPhone app has a client of its own. */
  googleIosClientId: process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID,
  googleIssuer: process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID
    ? 'https://accounts.google.com'
    : `${localServices()}/identity/google`,
  /** Microsoft identity platform, application (client) id. */
  microsoftClientId: process.env.EXPO_PUBLIC_MICROSOFT_CLIENT_ID || 'local-microsoft-client',
  microsoftIssuer: process.env.EXPO_PUBLIC_MICROSOFT_CLIENT_ID
    ? 'https://login.microsoftonline.com/common/v2.0'
    : `${localServices()}/identity/microsoft`,
  /** Hosts beside the main API's and the sign-in's whose pages may sign the person in from an alert. */
  accessHosts: (process.env.EXPO_PUBLIC_ACCESS_HOSTS ?? '').split(/[\s,]+/).filter(Boolean),
  /** Address look-up of a position. */
  geocodeUrl: process.env.EXPO_PUBLIC_GEOCODE_KEY
    ? 'https://maps.googleapis.com/maps/api/geocode/json'
    : `${localServices()}/geocode`,
  geocodeKey: process.env.EXPO_PUBLIC_GEOCODE_KEY || 'local',
  /** Text recognition. A real agency's photos go nowhere without a key. */
  visionUrl:
    process.env.EXPO_PUBLIC_VISION_URL ||
    (readsLocally ? `${localServices()}/vision` : 'https://vision.googleapis.com'),
  visionKey: process.env.EXPO_PUBLIC_VISION_KEY || (readsLocally ? 'local' : ''),
  /** The stores' pages of this app, and of the medication app that the dashboard opens. */
  appStorePage: process.env.EXPO_PUBLIC_APP_STORE_PAGE || 'https://apps.apple.com/',
  playStorePage: process.env.EXPO_PUBLIC_PLAY_STORE_PAGE || 'https://play.google.com/store/apps',
  siblingAppStorePage: process.env.EXPO_PUBLIC_SIBLING_APP_STORE_PAGE || 'https://apps.apple.com/',
  siblingPlayStorePage: process.env.EXPO_PUBLIC_SIBLING_PLAY_STORE_PAGE || 'https://play.google.com/store/apps',
};
