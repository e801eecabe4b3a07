// A browser page has no back key of its own: `phoneBack()` presses one.
import type { BackKey } from './backKey.types';
import { enterFloor, topCover } from './backKeyFloors';
import { recordPhoneCall } from './records';

const handlers: (() => boolean)[] = [];

export const listenToBackKey: BackKey['listenToBackKey'] = (handler, floor = 'screen') => {
  const leaveFloor = enterFloor(handler, floor);
  handlers.push(handler);
  return () => {
    leaveFloor();
    // The handler may be gone already: without the check, `splice(-1, 1)` would remove the newest
    // handler of somebody else.
    const place = handlers.lastIndexOf(handler);
    if (place >= 0) handlers.splice(place, 1);
  };
};

export const closeApp: BackKey['closeApp'] = () => recordPhoneCall('backKey', 'closeApp');

// Stops at the first handler that returns true, and answers false if none does. The copy keeps
// `reverse` from turning the shared list around, and lets a handler unsubscribe during the press.
(globalThis as { phoneBack?: () => boolean }).phoneBack = () =>
  (topCover() ?? (() => [...handlers].reverse().some(handler => handler())))();
