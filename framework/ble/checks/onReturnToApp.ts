import { AppState, type NativeEventSubscription } from 'react-native';

/** Runs whenever the user comes back from another app, such as the phone's settings. */
export const onReturnToApp = (run: () => void): (() => void) => {
  // Without a window, as in tests of workflows, the platform returns no listener.
  const listener: NativeEventSubscription | undefined = AppState.addEventListener('change', state => {
    if (state === 'active') run();
  });
  return () => listener?.remove();
};
