/*
 * Reads the position and the state of the location services through expo-location. The accuracy
 * names double as keys of the library's `Accuracy` enum.
 */
import { Platform } from 'react-native';
import * as Location from 'expo-location';
import type { PositionService } from './position.types';

export type { Position, PositionAccuracy } from './position.types';

export const readPosition: PositionService['readPosition'] = accuracy =>
  Location.getCurrentPositionAsync({ accuracy: Location.Accuracy[accuracy] });

export const readLocationServices: PositionService['readLocationServices'] = async () => {
  const status = await Location.getProviderStatusAsync();
  // Outside Android `isAccurate` is always true; on Android an undefined `networkAvailable` counts
  // as not accurate.
  return {
    isOn: status.locationServicesEnabled,
    isAccurate: Platform.OS !== 'android' || status.networkAvailable === true,
  };
};

export const askForLocationServices: PositionService['askForLocationServices'] = async () => {
  if (Platform.OS === 'android') await Location.enableNetworkProviderAsync();
};
