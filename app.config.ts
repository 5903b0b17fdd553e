/** What the phones and the browser know about the app. The native projects are made from this, never by hand. */
import type { ExpoConfig } from 'expo/config';

/** Without these the app talks to the local services, which a released one must never do. */
const neededInProduction = [
  'EXPO_PUBLIC_BASE_URL',
  'EXPO_PUBLIC_AUTH_URL',
  'EXPO_PUBLIC_FILES_URL',
  'EXPO_PUBLIC_NOTIFICATION_URL',
  'EXPO_PUBLIC_COMMENTS_URL',
  'EXPO_PUBLIC_TRAINING_URL',
  'EXPO_PUBLIC_CARETRACKER_URL',
  'EXPO_PUBLIC_ATTENDANCE_URL',
  'EXPO_PUBLIC_EMAR_URL',
  'EXPO_PUBLIC_MESSAGE_BOARD_URL',
  'EXPO_PUBLIC_GOOGLE_CLIENT_ID',
  'EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID',
  'EXPO_PUBLIC_MICROSOFT_CLIENT_ID',
  'EXPO_PUBLIC_GEOCODE_KEY',
];

const isProduction = process.env.APP_ENV === 'production';
const missing = neededInProduction.filter((name) => !process.env[name]);
if (isProduction && missing.length > 0) {
  const error = new Error(`A production build needs these settings: ${missing.join(', ')}`);
  // Whoever builds needs the list, not the way to this line.
  error.stack = undefined;
  throw error;
}
const isOpenHost = (name: string) => /^EXPO_PUBLIC_.*_URL$/.test(name) && !process.env[name]?.startsWith('https://');
const openHosts = Object.keys(process.env).filter(isOpenHost);
if (isProduction && openHosts.length > 0) {
  const error = new Error(`These hosts need https:// in a production build: ${openHosts.join(', ')}`);
  error.stack = undefined;
  throw error;
}

/** Google's iOS sign-in comes back to the app by its client id, turned round. */
const googleIosClientId = process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID || 'local.apps.googleusercontent.com';
const googleScheme = googleIosClientId.split('.').reverse().join('.');

/** Push messages need the two files that the messaging service issues for the app; without them it builds, unpushed. */
const androidPushFile = process.env.GOOGLE_SERVICES_JSON || undefined;
const iosPushFile = process.env.GOOGLE_SERVICES_PLIST || undefined;
const pushPlugins = androidPushFile && iosPushFile ? ['@react-native-firebase/app'] : [];

const location = 'Your position is recorded when you clock in, check a person in or out, or write a post.';
const camera = 'Scans codes of people and vehicles, and takes the photos that you add to posts and records.';

const config: ExpoConfig = {
  name: 'Care',
  slug: 'care',
  version: '1.0.0',
  orientation: 'default',
  icon: './src/assets/img/icon.png',
  ios: {
    bundleIdentifier: 'com.tolvane.care',
    scheme: 'tolvane',
    supportsTablet: true,
    googleServicesFile: iosPushFile,
    infoPlist: { LSApplicationQueriesSchemes: ['tolvane.ambrel'], ITSAppUsesNonExemptEncryption: false },
  },
  android: {
    package: 'com.tolvane.care',
    scheme: 'com.tolvane',
    // What is kept on the phone names the people served; an iPhone keeps it out of its backups, too.
    allowBackup: false,
    adaptiveIcon: { foregroundImage: './src/assets/img/adaptive-icon.png', backgroundColor: '#0B69FF' },
    googleServicesFile: androidPushFile,
    permissions: ['ACCESS_COARSE_LOCATION', 'ACCESS_FINE_LOCATION', 'POST_NOTIFICATIONS', 'VIBRATE'],
    // Only the tools for development draw over the app. WRITE_EXTERNAL_STORAGE stays: without it the camera gives no
    // photo on Android 9 and older.
    blockedPermissions: isProduction
      ? ['SYSTEM_ALERT_WINDOW', 'READ_EXTERNAL_STORAGE'].map((name) => `android.permission.${name}`)
      : [],
  },
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/img/favicon.png' },
  plugins: [
    ['expo-splash-screen', { image: './src/assets/img/splash.png', imageWidth: 260, backgroundColor: '#ffffff' }],
    [
      'expo-location',
      {
        locationWhenInUsePermission: location,
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        // Nobody is ever asked: the store only wants a text, as the location package could read how somebody moves.
        motionUsagePermission: "The app doesn't read how you move.",
      },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: 'You choose photos to add to posts, messages and records.',
        cameraPermission: camera,
        microphonePermission: false,
      },
    ],
    ['expo-camera', { cameraPermission: camera, microphonePermission: false, recordAudioAndroid: false }],
    ['expo-local-authentication', { faceIDPermission: 'Tells your agency whether this phone is locked.' }],
    // Android shows only the shape of it.
    ['expo-notifications', { icon: './src/assets/img/notification-icon.png', color: '#0B69FF' }],
    'expo-secure-store',
    'expo-font',
    'expo-web-browser',
    // The push service's iOS parts are frameworks, and build as nothing else.
    ['expo-build-properties', { ios: { useFrameworks: 'static', forceStaticLinking: ['RNFBApp', 'RNFBMessaging'] } }],
    ['@react-native-google-signin/google-signin', { iosUrlScheme: googleScheme }],
    ...pushPlugins,
    // Always, and last: it settles whose colour an Android notification has, or the app can't be built.
    '@react-native-firebase/messaging',
  ],
  experiments: { reactCompiler: true },
};

export default config;
