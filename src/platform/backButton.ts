import { BackHandler } from 'react-native';

/** Takes over the system's back button until the returned function is called. */
export function onBackButton(listener: () => void): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    listener();
    return true;
  });
  return () => subscription.remove();
}
