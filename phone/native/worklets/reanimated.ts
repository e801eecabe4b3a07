// Animations and gestures, whose code runs as worklets.
import { engine, idle, provide } from '../engine';
import { modules } from '../modules';
import { emit } from '../callables';
import { ask, nextId, on, tell } from '../wire';
import { alsoTell } from '../views/events';
import { unwrap } from './crossing';
import { onSecond } from './running';
import { second } from './second';

interface Update {
  shadowNodeWrapper: { tag: number };
  updates: object;
}
interface EventHandler {
  id: number;
  handler: unknown;
  name: string;
  tag: number;
}
Object.assign(second, {
  _getAnimationTimestamp: engine.__now,
  _updateProps: (operations: Update[]) =>
    tell(
      'props',
      operations.map(({ shadowNodeWrapper, updates }) => ({ tag: shadowNodeWrapper.tag, props: updates })),
    ),
  _measure: ({ tag }: { tag: number }) => ask('box', tag),
  _dispatchCommand: ({ tag }: { tag: number }, command: string, args: unknown[]) =>
    tell('command', { tag, command, args }),
  _obtainProp: () => '0',
  _setGestureState: idle,
  _notifyAboutProgress: idle,
  _notifyAboutEnd: idle,
  _maybeFlushUIUpdatesQueue: idle,
});

let handlers: EventHandler[] = [];
const anyView = -1;
const known: Record<string, unknown> = {
  getSettledUpdates: () => [],
  registerSensor: () => -1,
  getStaticFeatureFlag: () => false,
  subscribeForKeyboardEvents: nextId,
  registerEventHandler: (handler: unknown, name: string, tag: number) => {
    const id = nextId();
    handlers.push({ id, handler, name, tag });
    return id;
  },
  unregisterEventHandler: (id: number) => (handlers = handlers.filter(own => own.id !== id)),
};
modules.ReanimatedModule = {
  installTurboModule: () => {
    provide('__reanimatedModuleProxy', new Proxy(known, { get: (own, name) => own[String(name)] ?? idle }));
    return true;
  },
};
alsoTell((tag, event, payload) => {
  for (const { handler, name, tag: wanted } of handlers)
    if (name.endsWith(`on${event}`) && [tag, anyView].includes(wanted))
      onSecond(() =>
        (unwrap(handler) as (...args: unknown[]) => void)(engine.__now(), { eventName: name, target: tag, ...payload }),
      );
});

/** By tag of the handler: the tag of its view. */
const gestures = new Map<number, number>();
modules.RNGestureHandlerModule = {
  installUIRuntimeBindings: () => true,
  attachGestureHandler: (tag: number, view: number) => {
    gestures.set(tag, view);
    tell('gesture', { tag, view });
  },
  dropGestureHandler: (tag: number) => void gestures.delete(tag),
};
/** A short press, as gesture handlers tell it: begun, active, ended. */
const tapStates = [0, 2, 4, 5];
on('tap', ({ tag, x, y }: { tag: number; x: number; y: number }) => {
  const place = { numberOfPointers: 1, pointerInside: true, x, y, absoluteX: x, absoluteY: y, pointerType: 0 };
  for (const at of [1, 2, 3])
    emit('onGestureHandlerStateChange', {
      handlerTag: tag,
      target: gestures.get(tag),
      oldState: tapStates[at - 1],
      state: tapStates[at],
      ...place,
    });
});
