import { onDemand } from '../ui/onDemand';

export { askForCamera } from './askForCamera';
/** The camera and the code reader are loaded when the scanner opens. */
export const QrScanner = onDemand(async () => (await import('./QrScanner')).QrScanner);
