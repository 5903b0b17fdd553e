export * from './position';
export * from './geocoding';
