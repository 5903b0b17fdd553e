export * from './device';
export * from './network';
export { deviceRecord } from './record';
