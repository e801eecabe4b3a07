// The phone gets another push token now and then, and tells of it.
import { buffers, eventChannel, type EventChannel } from 'redux-saga';
import { call, take } from 'typed-redux-saga';
import { pushMessaging } from '@/core/phone/push';

export const tokenChanges = (): EventChannel<true> =>
  eventChannel(emit => pushMessaging.listenToTokenChange(() => emit(true)), buffers.sliding(1));

const readToken = () => pushMessaging.readToken().catch(() => undefined);

export function* takeOtherToken(changes: EventChannel<true>, token: string) {
  do yield* take(changes);
  while ((yield* call(readToken)) === token);
}
