export * from './device';
export * from './network';
