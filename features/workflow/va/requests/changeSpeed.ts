// Corrects the speed at which a machine ran during an event.
import { failureText } from '@/core/utils/serverMessage';
import { httpPost } from '@/core/api/verbs';
import { change } from '@/core/sagas/cloud';
import { action, madeBy } from '@/core/sagas/operation';
import { requestPrefix } from '../constants';
import type { LooseId } from '../types';

interface SpeedChange {
  slug: string;
  newSpeedHz: number;
  deviceID: LooseId;
  eventID: number;
}

const name = `${requestPrefix}VA_CHANGE_SPEED`;

export const VAChangeSpeedActions = {
  vaChangeSpeed: action(`${name}/PROGRESS`, (payload: SpeedChange) => ({ payload })),
  vaChangeSpeedSuccess: action(`${name}/SUCCESS`),
  vaChangeSpeedFailure: action(`${name}/FAILURE`, (error: string) => ({ error })),
};
const Actions = VAChangeSpeedActions;

export const speedFailureText = (error: unknown): string => failureText(error, 'fetching device narrowband list');

/** A failure is its caller's to tell. */
export const { ask: askForSpeedChange } = change({
  asks: Actions.vaChangeSpeed,
  answers: Actions.vaChangeSpeedSuccess,
  fails: madeBy(Actions.vaChangeSpeedFailure, (_told: string, _request: unknown, error: unknown) =>
    Actions.vaChangeSpeedFailure(speedFailureText(error)),
  ),
  send: ({ payload: { slug, deviceID, newSpeedHz, eventID } }) =>
    httpPost(`orgs/${slug}/devices/${deviceID}/narrowband/change_speed`, {
      speed: newSpeedHz,
      event_id: eventID,
    }),
});
