// Events of views, on their way to React.
import { provide } from '../engine';
import { on } from '../wire';

type Handler = (instance: unknown, type: string, payload: object) => void;
let handle: Handler = () => undefined;
export const setHandler = (own: Handler): void => void (handle = own);

/** By tag: what React knows the view by. */
export const instances = new Map<number, unknown>();

export const priorities = { default: 32, discrete: 2, continuous: 8, idle: 268435456 };
let priority = priorities.default;
export const currentPriority = (): number => priority;

export const fire = (tag: number, type: string, payload: object): void => {
  const instance = instances.get(tag);
  if (instance) handle(instance, type, { target: tag, ...payload });
};

/** Whoever else hears events of views: animations and worklets. */
type Listener = (tag: number, event: string, payload: object) => void;
const others: Listener[] = [];
export const alsoTell = (listener: Listener): void => void others.push(listener);

interface ViewEvent {
  tag: number;
  type: string;
  payload: object;
  isDiscrete: boolean;
}
on('event', ({ tag, type, payload, isDiscrete }: ViewEvent) => {
  priority = isDiscrete ? priorities.discrete : priorities.default;
  try {
    fire(tag, type, payload);
    for (const listener of others) listener(tag, type.replace(/^top/, ''), payload);
  } finally {
    priority = priorities.default;
  }
});
provide('__nativeComponentRegistry__hasComponent', () => true);
