import { configure } from '@testing-library/react-native';

/** A busy machine may take its time. Waiting ends as soon as the condition holds. */
configure({ asyncUtilTimeout: 20_000 });
jest.setTimeout(60_000);

const { realRequests } = globalThis as unknown as { realRequests: object };
for (const [name, value] of Object.entries(realRequests)) {
  Object.defineProperty(globalThis, name, { value, writable: true, configurable: true });
}

/** What the app tells the console is read there by tests and kept out of their own output. */
beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation().mockClear();
});

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

/** The phone's protected store, in memory. */
jest.mock('expo-secure-store', () => {
  const kept = new Map<string, string>();
  return {
    getItemAsync: async (key: string) => kept.get(key) ?? null,
    setItemAsync: async (key: string, text: string) => void kept.set(key, text),
    deleteItemAsync: async (key: string) => void kept.delete(key),
  };
});

/** The phone is connected unless a test says otherwise. */
jest.mock('@react-native-community/netinfo', () => ({
  fetch: async () => ({ isConnected: true, isInternetReachable: null }),
}));

/** The phone's account chooser has no native side here. */
jest.mock('@react-native-google-signin/google-signin', () => ({
  GoogleSignin: {
    configure: jest.fn(),
    hasPlayServices: jest.fn(),
    signIn: jest.fn(),
    signOut: jest.fn(),
    revokeAccess: jest.fn(),
  },
}));

/** Alerts, menus and toasts are drawn by <OverlayHost />, so a test reads and answers them like a person does. */
jest.mock('../core/ui/over/systemDialogs', () => jest.requireActual('../core/ui/over/systemDialogs.web'));

/** Icons and texts are drawn at once, not when their font has come. */
jest.mock('expo-font', () => ({ isLoaded: () => true, loadAsync: async () => {}, useFonts: () => [true, null] }));

/** Pages from others are drawn by the phone's own browser. */
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
