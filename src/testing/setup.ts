/**
 * Each test process has services of its own; the app reads their address when it loads. The ports lie below those
 * that the system gives to outgoing connections.
 */
(globalThis as { localServicesAddress?: string }).localServicesAddress =
  `http://localhost:${20000 + (process.pid % 12000)}`;

const { realRequests } = globalThis as unknown as { realRequests: object };
for (const [name, value] of Object.entries(realRequests)) {
  Object.defineProperty(globalThis, name, { value, writable: true, configurable: true });
}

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
jest.mock('../core/ui/systemDialogs', () => jest.requireActual('../core/ui/systemDialogs.web'));

/** Icons and texts are drawn at once, not when their font has come. */
jest.mock('expo-font', () => ({ isLoaded: () => true, loadAsync: async () => {}, useFonts: () => [true, null] }));

/** Pages from others are drawn by the phone's own browser. */
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
