// Modules that declare themselves nowhere: by the methods that they export in Java and Objective-C.
import { join } from 'node:path';
import type { System } from '../../types';
import { splitParams } from './nativeTypes';
import { filesIn, read } from './packages';
import type { MethodContract, ModuleContract } from './types';

const packages = { BlePlx: 'react-native-ble-plx', RNDeviceInfo: 'react-native-device-info' };
const javaMethod = /@ReactMethod[\s\S]{0,60}?public void (\w+)\(([^)]*)\)/g;
const objectiveMethod = /RCT_EXPORT_METHOD\(\s*(\w+)([\s\S]*?)\)\s*\{/g;

const kinds: [RegExp, string][] = [
  [/String/, 'string'],
  [/^(int|double|float|Integer|Double|NSInteger|NSUInteger|NSNumber)/, 'number'],
  [/^(boolean|Boolean|BOOL)/, 'boolean'],
  [/Array/, 'array'],
];
const kindOf = (type: string) => kinds.find(([pattern]) => pattern.test(type))?.[1] ?? 'object';

const methodOf = (types: string[], isOptional: (type: string) => boolean): MethodContract => {
  const given = types.filter(type => !type.includes('Promise'));
  return {
    params: given.map(type => ({ kind: kindOf(type), isOptional: isOptional(type) })),
    isPromise: given.length < types.length,
    value: null,
  };
};

const readJava = (text: string) =>
  [...text.matchAll(javaMethod)].map(([, name = '', params = '']) => {
    const types = splitParams(params).map(part => part.replace(/@\w+\s+|final\s+/g, '').split(/\s+/)[0] ?? '');
    // Only objects may be null there.
    return [name, methodOf(types, type => /^[A-Z]/.test(type))] as const;
  });
const readObjective = (text: string) =>
  [...text.matchAll(objectiveMethod)].map(([, name = '', rest = '']) => {
    const types = [...rest.matchAll(/:\s*\(([^)]*)\)/g)].map(([, type = '']) =>
      type.replace(/nonnull|nullable|_Nullable|_Nonnull/g, '').trim(),
    );
    return [name, methodOf(types, () => true)] as const;
  });

const readModule = (system: System, folder: string): ModuleContract => {
  const methods =
    system === 'android'
      ? filesIn(join('node_modules', folder, 'android'), /Module\.java$/).flatMap(path => readJava(read(path)))
      : filesIn(join('node_modules', folder, 'ios'), /\.mm?$/).flatMap(path => readObjective(read(path)));
  return { methods: Object.fromEntries(methods), events: [] };
};

export const readOlderModules = (system: System): Record<string, ModuleContract> =>
  Object.fromEntries(Object.entries(packages).map(([name, folder]) => [name, readModule(system, folder)]));
