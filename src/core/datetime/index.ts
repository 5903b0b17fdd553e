export * from './format';
export * from './zones';
export * from './ranges';
export * from './times';
export * from './schedule';
export * from './serverClock';
