/*
 * Checks how the accuracy of a granted location changes the state. Each run covers only the
 * platform it runs on.
 */
import { Platform } from 'react-native';
import * as Location from 'expo-location';
import { readPermission } from './permissions';

// Replaces the whole module by the one function that reading a location calls.
jest.mock('expo-location', () => ({ getForegroundPermissionsAsync: jest.fn() }));

/**
 * Coarse on Android must give "approximate", while reduced on iOS must stay "granted".
 */
const answers =
  Platform.OS === 'android'
    ? ([
        [{ android: { accuracy: 'fine' } }, 'granted'],
        [{ android: { accuracy: 'coarse' } }, 'approximate'],
      ] as const)
    : ([[{ ios: { accuracy: 'reduced' } }, 'granted']] as const);

it.each<readonly [object, string]>(answers)(
  'takes a location that was allowed with %j as %s',
  async (details, state) => {
    const answer = { granted: true, canAskAgain: true, status: 'granted', ...details };
    jest.mocked(Location.getForegroundPermissionsAsync).mockResolvedValue(answer as never);
    expect(await readPermission('location')).toBe(state);
  },
);
