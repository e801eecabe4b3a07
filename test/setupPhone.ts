// What a phone brings and Node lacks. Everything above it is the app's own code for phones.
// Screens out of view are frozen: whoever opens a third drawer screen must do it with IS_REACT_ACT_ENVIRONMENT
// off, because act() waits for the frozen ones for ever.
import { Linking, NativeModules, UIManager } from 'react-native';
import { WebSocket } from 'ws';
import { expoModules, putModulesInto } from './phoneModules';
import { makeFetchModule } from './phoneNetwork';
import { quieten } from './quietConsole';

interface Toolkit {
  modules: Record<string, object>;
  SharedObject: new () => object;
}

quieten('debug', 'info', 'warn', 'error');
putModulesInto(NativeModules);
Object.assign(UIManager, { getViewManagerConfig: () => ({ Commands: {} }) });
// The app wasn't opened by a link.
Linking.getInitialURL = async () => null;
Object.assign(globalThis, {
  WebSocket,
  XMLHttpRequest: class {},
  navigator: { product: 'ReactNative' },
  nativeCallSyncHook: () => undefined,
});

// What a running app still waits for must not keep the tests from ending.
const { setTimeout: startTimer } = globalThis;
globalThis.setTimeout = ((...timer: Parameters<typeof setTimeout>) =>
  startTimer(...timer).unref()) as typeof setTimeout;

const { modules, SharedObject } = (globalThis as unknown as { expo: Toolkit }).expo;
Object.assign(modules, expoModules, { ExpoFetchModule: makeFetchModule(SharedObject) });
