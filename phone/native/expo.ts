// What Expo's packages find in the engine.
import { contracts, provide } from './engine';
import { EventEmitter, expoModuleOf, NativeModule, SharedObject, SharedRef } from './expoModules';
import { ask } from './wire';

const pictureEvents = ['onLoadStart', 'onProgress', 'onError', 'onLoad', 'onDisplay'];
const viewConfig = (name: string) => {
  // A name without a contract gets empty lists, so its view still has a config, with no attributes
  // and no events of its own.
  const { props = [], events = [] } = contracts.expo[name] ?? {};
  // Pictures name theirs by constants.
  const all = name === 'ExpoImage' ? pictureEvents : events;
  // Each event loses its leading `on` and gets `top` instead: `onLoad` is listed as `topLoad` and
  // registered as `onLoad`, the prop under which the app passes its handler.
  return {
    validAttributes: Object.fromEntries(props.map(prop => [prop, true])),
    directEventTypes: Object.fromEntries(all.map(event => [`top${event.slice(2)}`, { registrationName: event }])),
  };
};
provide('expo', {
  EventEmitter,
  SharedObject,
  SharedRef,
  NativeModule,
  modules: new Proxy(
    {},
    { get: (_, name) => expoModuleOf(String(name)), has: (_, name) => String(name) in contracts.expo },
  ),
  uuidv4: () => ask('uuid'),
  uuidv5: () => ask('uuid'),
  getViewConfig: viewConfig,
  reloadAppAsync: () => Promise.resolve(),
});
