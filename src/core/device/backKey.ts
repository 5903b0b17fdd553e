import { BackHandler } from 'react-native';

/** Android's back key does this instead, until the returned function is called. */
export function onBackKey(action: () => void): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    action();
    return true;
  });
  return () => subscription.remove();
}
