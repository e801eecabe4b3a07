import { buffers, END, eventChannel } from 'redux-saga';
import { call, fork, put, take } from 'typed-redux-saga';
import { AuthService } from '@/core/identity/AuthService';
import { liveDataActions as Actions } from './actions';

type Topics = ReturnType<typeof Actions.initialiseDeviceDataSaga>['payload'];

/** Errors are left out: the broker ends a subscription by itself when it is over. */
const messagesOf = (service: AuthService, topics: Topics) =>
  eventChannel<{ value: unknown }>(emit => {
    const observer = {
      next: ({ value }: { value: unknown }) => {
        if (value !== undefined) emit({ value });
      },
      complete: () => emit(END),
    };
    const subscription = service.getDataFromTopic(topics).subscribe(observer);
    return () => subscription.unsubscribe();
  }, buffers.expanding());

function* report(messages: ReturnType<typeof messagesOf>) {
  for (;;) {
    const { value } = yield* take(messages);
    yield* put(Actions.getDeviceDataSuccess(value));
  }
}

/** Keeps the last message of the topics in the store until the subscription is cancelled. */
export function* initiateLiveDataSubscription({ payload }: ReturnType<typeof Actions.initialiseDeviceDataSaga>) {
  const service = new AuthService();
  service.connectToMQTTBroker();
  const messages = yield* call(messagesOf, service, payload);
  try {
    yield* fork(report, messages);
    yield* take(Actions.cancelSubscription.type);
  } finally {
    messages.close();
  }
}

export function* subscriptionFailed(error: unknown) {
  yield* put(Actions.getDeviceDataFailure(error));
}
