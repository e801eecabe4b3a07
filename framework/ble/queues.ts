// Actions and events that wait for one reader, none lost and all in order.
import { buffers, eventChannel, type EventChannel } from 'redux-saga';
import { actionChannel, take } from 'typed-redux-saga';
import type { AnyCreator } from '@/core/sagas/operation';

export const queueOf = <const C extends readonly AnyCreator[]>(...creators: C) =>
  actionChannel<ReturnType<C[number]>>(
    creators.map(({ type }) => type),
    buffers.expanding(16),
  );

/** Drops what waits in a queue. */
export const empty = <I>(queue: { flush: (taker: (items: I) => void) => void }): void => queue.flush(() => undefined);

/** `listen` starts the events and returns what ends them. */
export const eventQueue = <T extends NonNullable<unknown>>(
  listen: (emit: (event: T) => void) => () => void,
): EventChannel<T> => eventChannel<T>(listen, buffers.expanding(16));

/** Waits for the next action of one kind. */
export const takeNext = <C extends AnyCreator>({ type }: C) => take<ReturnType<C>>(type);
