import { BackHandler } from 'react-native';
import type { BackKey } from './backKey.types';

export const listenToBackKey: BackKey['listenToBackKey'] = handler => {
  const listening = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => listening.remove();
};

export const closeApp: BackKey['closeApp'] = () => BackHandler.exitApp();
