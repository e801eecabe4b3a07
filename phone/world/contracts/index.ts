// What native code offers and takes, read from the sources of the installed packages, so that a new version of one is
// taken as strictly as the old one. The stand-ins in ../../native are held to it.
import { join } from 'node:path';
import type { System } from '../../types';
import { readExpoModules } from './expoModules';
import { readOlderModules } from './olderModules';
import { read } from './packages';
import { readDeclarations } from './generated';
import type { Contracts } from './types';

const reactNative = 'node_modules/react-native';

/** React Native's own switches, with the values of a release. */
const readFlags = (): Contracts['flags'] => {
  const folder = join(reactNative, 'ReactCommon/react/featureflags');
  const texts = ['ReactNativeFeatureFlagsDefaults.h', 'ReactNativeFeatureFlagsOverridesOSSStable.h'];
  const found = texts.flatMap(file => [
    ...read(join(folder, file)).matchAll(/(?:bool|double)\s+(\w+)\(\)\s*override\s*\{\s*return\s+([^;]+);/g),
  ]);
  return Object.fromEntries(found.map(([, name = '', value = '']) => [name, JSON.parse(value) as boolean | number]));
};

export const readContracts = (system: System): Contracts => {
  const { modules, views } = readDeclarations(system);
  return {
    version: (JSON.parse(read(join(reactNative, 'package.json'))) as { version: string }).version,
    modules: { ...modules, ...readOlderModules(system) },
    views,
    expo: readExpoModules(system),
    flags: readFlags(),
  };
};
