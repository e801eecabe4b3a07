import { AppState, type NativeEventSubscription } from 'react-native';

/** Runs whenever the user comes back from another app, such as the phone's settings. */
export const onReturnToApp = (run: () => void): (() => void) => {
  // There is no listener where the app has no window, as in a test of workflows.
  const listener: NativeEventSubscription | undefined = AppState.addEventListener('change', state => {
    if (state === 'active') run();
  });
  return () => listener?.remove();
};
