/** Where the local services listen. Tests and `npm start` may name another port before the app loads. */
export const localServices = (): string =>
  (globalThis as { localServicesAddress?: string }).localServicesAddress ||
  process.env.EXPO_PUBLIC_LOCAL_SERVICES ||
  'http://localhost:4600';
