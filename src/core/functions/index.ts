export { getDateByTimezone } from '../datetime/zones';
export { getTextFromImage } from '../textRecognition';
