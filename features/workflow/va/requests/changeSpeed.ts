// Corrects the speed at which a machine ran during an event.
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { failureText, httpPost } from '@/core/http';
import { action } from '@/core/sagas/operation';
import type { LooseId } from '../types';
import { askedByCall, prefix } from './answering';

interface SpeedChange {
  slug: string;
  newSpeedHz: number;
  deviceID: LooseId;
  eventID: number;
}

const name = `${prefix}VA_CHANGE_SPEED`;

export const VAChangeSpeedActions = {
  vaChangeSpeed: action(`${name}/PROGRESS`, (payload: SpeedChange) => ({ payload })),
  vaChangeSpeedSuccess: action(`${name}/SUCCESS`),
  vaChangeSpeedFailure: action(`${name}/FAILURE`, (error: string) => ({ error })),
};
const Actions = VAChangeSpeedActions;

const postSpeed = ({ slug, deviceID, newSpeedHz, eventID }: SpeedChange) =>
  httpPost(`orgs/${slug}/devices/${deviceID}/narrowband/change_speed`, { speed: newSpeedHz, event_id: eventID });

function* changeSpeed(request: ReturnType<typeof Actions.vaChangeSpeed>): SagaGenerator<true> {
  yield* put(request);
  yield* call(postSpeed, request.payload);
  yield* put(Actions.vaChangeSpeedSuccess());
  return true;
}

export const askForSpeedChange = askedByCall(changeSpeed, {
  *onError(error): SagaGenerator<{ reason: string }> {
    const reason = failureText(error, 'fetching device narrowband list');
    yield* put(Actions.vaChangeSpeedFailure(reason));
    return { reason };
  },
});
