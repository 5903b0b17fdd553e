export { Modal as AlertWindow } from 'react-native';
