/*
 * Passes each press of the phone's back key to the cover on top or, without one, to the listener's
 * own handler.
 */
import { BackHandler } from 'react-native';
import type { BackKey } from './backKey.types';
import { enterFloor, topCover } from './backKeyFloors';

export const listenToBackKey: BackKey['listenToBackKey'] = (handler, floor = 'screen') => {
  const leaveFloor = enterFloor(handler, floor);
  // The cover is looked up at each press, so one that opens after this listener counts too.
  const listening = BackHandler.addEventListener('hardwareBackPress', () => (topCover() ?? handler)());
  return () => {
    listening.remove();
    leaveFloor();
  };
};

export const closeApp: BackKey['closeApp'] = () => BackHandler.exitApp();
