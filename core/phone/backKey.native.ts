import { BackHandler } from 'react-native';
import type { BackKey } from './backKey.types';

const layers: (() => boolean)[] = [];

export const listenToBackKey: BackKey['listenToBackKey'] = (handler, isLayer = false) => {
  if (isLayer) layers.push(handler);
  // A screen that opened below a layer is newer, and would be asked first.
  const listening = BackHandler.addEventListener('hardwareBackPress', () => (layers.at(-1) ?? handler)());
  return () => {
    listening.remove();
    if (isLayer) layers.splice(layers.lastIndexOf(handler), 1);
  };
};

export const closeApp: BackKey['closeApp'] = () => BackHandler.exitApp();
