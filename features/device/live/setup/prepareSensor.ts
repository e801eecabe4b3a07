// Learns who the connected sensor is and what it can read, and gives a new one its first profile.
import { call, delay, type SagaGenerator } from 'typed-redux-saga';
import { M2D } from '@/framework/ble/public';
import type { SensorFormProfile } from '../profile';
import type { SensorSetupActions, SetupListener } from './actions';
import { readDeviceFields } from './devInfo';
import { getTimeObj } from './setDeviceTime';
import { askForSetUp, giveUp, unclear } from './setUpQuestion';
import { readDefaultProfile } from './storedProfile';

/** A sensor that accepts its first profile restarts within seconds. After this time it has failed to. */
const restartLimitMs = 15_000;

function* readOwnProfile({ onDeviceSetupSuccess }: SetupListener) {
  const reply = yield* askForSetUp({ request_type: M2D.profileGet });
  if (!reply) return;
  if (reply.profile) onDeviceSetupSuccess(reply.profile as SensorFormProfile);
  else yield* giveUp('Invalid Profile', 'Incorrect Profile received from Device, the key `profile` is missing');
}

/** A sensor that belongs to nobody yet is read by the profile that the app brings along. */
function* prepareNewSensor(profileId: unknown, { onInitUnprovDeviceProfileSet, onDeviceSetupSuccess }: SetupListener) {
  const profile = yield* call(readDefaultProfile);
  if (profileId) {
    if (yield* askForSetUp(getTimeObj())) onDeviceSetupSuccess(profile);
    return;
  }
  onInitUnprovDeviceProfileSet();
  const reply = yield* askForSetUp({ request_type: M2D.profileSet, profile });
  if (!reply) return;
  // The restart breaks the link, which ends this workflow before the time is up.
  if (!reply.result?.error_code) yield* delay(restartLimitMs);
  yield* giveUp('Sensor not ready', 'The sensor did not take the settings for its first readings.');
}

export function* prepareSensor({ listener }: ReturnType<typeof SensorSetupActions.prepareSensor>): SagaGenerator<void> {
  const question = { request_type: M2D.devInfo };
  const reply = yield* askForSetUp(question);
  if (!reply) return;
  const { prov_state: provisionState, org_uuid: orgUUID, profile_id: profileId } = reply;
  const fields = readDeviceFields(reply);
  if (provisionState === 'provisioned') {
    listener.setDevInfoData({ provisionState, orgUUID, ...fields });
    yield* readOwnProfile(listener);
  } else if (provisionState === 'unprovisioned' && profileId !== undefined) {
    listener.setDevInfoData({ provisionState, ...fields });
    yield* prepareNewSensor(profileId, listener);
  } else {
    yield* unclear(question);
  }
}
