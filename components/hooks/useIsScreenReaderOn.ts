// Whether the phone reads its screen to the user. All who ask share one question: each row of a list may do so.
import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

let isOn = false;
let isAsked = false;
const listeners = new Set<() => void>();

const note = (now: boolean) => {
  isOn = now;
  for (const tell of listeners) tell();
};

const listen = (tell: () => void) => {
  listeners.add(tell);
  if (!isAsked) {
    isAsked = true;
    AccessibilityInfo.addEventListener('screenReaderChanged', note);
    void AccessibilityInfo.isScreenReaderEnabled().then(note);
  }
  return () => void listeners.delete(tell);
};

export const useIsScreenReaderOn = (): boolean => useSyncExternalStore(listen, () => isOn);
