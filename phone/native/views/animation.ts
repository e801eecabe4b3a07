// React Native's native animation driver. Values jump to their end when an animation's time is over.
import { startTimer, stopTimer } from '../clock';
import { soon } from '../tasks';
import { phone } from '../engine';
import { modules } from '../modules';
import { emit } from '../callables';
import { tell } from '../wire';
import { changeNode, connectNodes, createNode, dropNode, valueOf } from './animatedValues';
import { alsoTell } from './events';

type Done = (end: object) => void;
interface Motion {
  type: string;
  frames?: number[];
  toValue?: number;
  iterations?: number;
}
interface EventMapping {
  nativeEventPath: string[];
  animatedValueTag: number;
}

/** By tag of the node with its props: the view and what it has shown last. */
const views = new Map<number, { view: number; shown?: string }>();
const listenedTo = new Set<number>();
const running = new Map<number, { timer: number; tag: number; done: Done }>();
const drivenByEvents: { view: number; event: string; mapping: EventMapping }[] = [];

const show = () => {
  const updates = [];
  for (const [node, connected] of views) {
    const props = valueOf(node);
    const text = JSON.stringify(props);
    if (!props || connected.shown === text) continue;
    connected.shown = text;
    updates.push({ tag: connected.view, props });
  }
  if (updates.length > 0) tell('props', updates);
  for (const tag of listenedTo) emit('onAnimatedValueUpdate', { tag, value: valueOf(tag), offset: 0 });
};
const setValue = (tag: number, value: number) => {
  changeNode(tag, { value });
  show();
};

const springMs = 350;
const durationOf = ({ type, frames = [] }: Motion) => (type === 'frames' ? (frames.length * 1000) / 60 : springMs);
const animate = (id: number, tag: number, motion: Motion, done: Done) => {
  // Those that never end move nothing that anybody waits for.
  if (motion.iterations === -1) return;
  const finish = () => {
    running.delete(id);
    if (typeof motion.toValue === 'number') setValue(tag, motion.toValue);
    done({ finished: true, value: valueOf(tag), offset: 0 });
  };
  running.set(id, { timer: startTimer(finish, durationOf(motion)), tag, done });
  tell('moving', durationOf(motion));
};
const stop = (id: number) => {
  const { timer, tag, done } = running.get(id) ?? {};
  stopTimer(timer);
  running.delete(id);
  done?.({ finished: false, value: valueOf(tag), offset: 0 });
};

const driver = {
  createAnimatedNode: createNode,
  updateAnimatedNodeConfig: (tag: number, config: Parameters<typeof createNode>[1]) => changeNode(tag, { config }),
  dropAnimatedNode: dropNode,
  getValue: (tag: number, answer: (value: unknown) => void) => soon(() => answer(valueOf(tag))),
  startListeningToAnimatedNodeValue: (tag: number) => void listenedTo.add(tag),
  stopListeningToAnimatedNodeValue: (tag: number) => void listenedTo.delete(tag),
  connectAnimatedNodes: connectNodes,
  connectAnimatedNodeToView: (node: number, view: number) => {
    views.set(node, { view });
    soon(show);
  },
  disconnectAnimatedNodeFromView: (node: number) => void views.delete(node),
  setAnimatedNodeValue: setValue,
  setAnimatedNodeOffset: (tag: number, offset: number) => changeNode(tag, { offset }),
  startAnimatingNode: animate,
  stopAnimation: stop,
  addAnimatedEventToView: (view: number, event: string, mapping: EventMapping) =>
    void drivenByEvents.push({ view, event: event.replace(/^(on|top)/, ''), mapping }),
};

/** Since React Native 0.88, Android gets many calls in one flat list: a number for each, and what it takes. */
const batched: [string, number][] = [
  ['createAnimatedNode', 2],
  ['updateAnimatedNodeConfig', 2],
  ['getValue', 1],
  ['startListeningToAnimatedNodeValue', 1],
  ['stopListeningToAnimatedNodeValue', 1],
  ['connectAnimatedNodes', 2],
  ['disconnectAnimatedNodes', 2],
  ['startAnimatingNode', 3],
  ['stopAnimation', 1],
  ['setAnimatedNodeValue', 2],
  ['setAnimatedNodeOffset', 2],
  ['flattenAnimatedNodeOffset', 1],
  ['extractAnimatedNodeOffset', 1],
  ['connectAnimatedNodeToView', 2],
  ['disconnectAnimatedNodeFromView', 2],
  ['restoreDefaultValues', 1],
  ['dropAnimatedNode', 1],
  ['addAnimatedEventToView', 3],
  ['removeAnimatedEventFromView', 3],
  ['addListener', 1],
  ['removeListeners', 1],
];
/** Here events take the place of callbacks. */
const answersByEvent: Record<string, (id: unknown) => (answer: object) => void> = {
  getValue: tag => value => emit('onNativeAnimatedModuleGetValue', { tag, value }),
  startAnimatingNode: animationId => end => emit('onNativeAnimatedModuleAnimationFinished', [{ animationId, ...end }]),
};
const runBatch = (list: unknown[]) => {
  const calls = driver as unknown as Record<string, ((...args: unknown[]) => void) | undefined>;
  for (let at = 0; at < list.length;) {
    const [name, count] = batched[Number(list[at]) - 1]!;
    const args = list.slice(at + 1, (at += 1 + count));
    calls[name]?.(...args, answersByEvent[name]?.(args[0]));
  }
};

const module = { ...driver, queueAndExecuteBatchedOperations: runBatch };
modules.NativeAnimatedModule = phone.isAndroid ? module : null;
modules.NativeAnimatedTurboModule = phone.isAndroid ? null : module;

alsoTell((tag, event, payload) => {
  for (const { view, event: wanted, mapping } of drivenByEvents)
    if (view === tag && wanted === event) {
      const value = mapping.nativeEventPath.reduce<unknown>(
        (inner, name) => (inner as Record<string, unknown> | undefined)?.[name],
        payload,
      );
      setValue(mapping.animatedValueTag, Number(value));
    }
});
