export { useCustomLabel } from '../agencyWords';
export { useNetwork } from '../device/network';
export { useFetch } from '../http/useFetch';
export { useFirebaseNotificationListener } from '../push/useFirebaseNotificationListener';
export { useDateByTimeZone } from './useDateByTimeZone';
export { useKeyboardListener as useKeyboard } from './useKeyboard';
