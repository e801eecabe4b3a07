// A browser page has no back key of its own: `phoneBack()` presses one.
import type { BackKey } from './backKey.types';
import { recordPhoneCall } from './records';

const handlers: (() => boolean)[] = [];

export const listenToBackKey: BackKey['listenToBackKey'] = handler => {
  handlers.push(handler);
  return () => {
    const place = handlers.lastIndexOf(handler);
    if (place >= 0) handlers.splice(place, 1);
  };
};

export const closeApp: BackKey['closeApp'] = () => recordPhoneCall('backKey', 'closeApp');

(globalThis as { phoneBack?: () => boolean }).phoneBack = () => [...handlers].reverse().some(handler => handler());
