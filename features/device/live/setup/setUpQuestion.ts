// The questions of the preparation. One that fails is told, and ends the link: the app then connects the sensor anew.
import { put } from 'typed-redux-saga';
import { toast } from '@/core/feedback/toasts';
import {
  askSensor,
  ConnectionManagerActions,
  M2D,
  ReadWriteWrapperErrorCodes,
  type SensorRequestParams,
} from '@/framework/ble/public';

const names = {
  [M2D.devInfo]: 'Device Info',
  [M2D.profileGet]: 'Get Device Profile',
  [M2D.profileSet]: 'Set Device Profile',
  [M2D.time]: 'Set Time',
} as const;

type SetUpQuestion = { request_type: keyof typeof names } & Record<string, unknown>;

export const setUpRequest = (data: SetUpQuestion): SensorRequestParams => {
  const isAboutProfile = data.request_type === M2D.profileGet || data.request_type === M2D.profileSet;
  const readTimeout = isAboutProfile ? 20_000 : 5000;
  return { data, dataType: 'json', swModuleType: 'SensorDataLogger', readTimeout, retryCount: 3 };
};

export function* giveUp(title: string, message: string) {
  yield* put(toast({ title, message, kind: 'error' }));
  yield* put(ConnectionManagerActions.disconnectDevice());
}

export const unclear = ({ request_type }: SetUpQuestion) =>
  giveUp('Invalid answer', `The sensor's answer to the '${names[request_type]}' command could not be read.`);

/** Returns undefined when the question has failed: the preparation ends there. */
export function* askForSetUp(question: SetUpQuestion) {
  const { data, error } = yield* askSensor(setUpRequest(question));
  const { DEVICE_UNAVAILABLE, READ_TIMEOUT } = ReadWriteWrapperErrorCodes;
  if (data?.jsonData) return data.jsonData;
  if (error === READ_TIMEOUT) {
    // A time-out has ended the link already, so only the toast is left to do.
    const message = `No response received for '${names[question.request_type]}' command.`;
    yield* put(toast({ title: 'Timed out', message, kind: 'error' }));
  } else if (error !== DEVICE_UNAVAILABLE) {
    yield* unclear(question);
  }
  return undefined;
}
