/*
 * Runs the preparation together with the Bluetooth sagas against a simulated sensor. `prepare`
 * connects, sets an optional fault, sends the request, and returns what the listener heard, which
 * toasts were sent and whether the link still stands. The cases cover the ways through the
 * preparation: own profile, known profile, unreadable replies and a refused first profile.
 */
import { all, call } from 'typed-redux-saga';
import { ConnectionStateType } from '@/framework/ble/public';
import { bleFrameworkRootSaga } from '@/framework/ble/store';
import type { SensorState } from '@/local-cloud/sensors/state';
import type { Switch } from '@/local-cloud/sensors/switches';
import { quieten } from '@/test/quietConsole';
import { connectTo, makeSensor, putInRange, radioReducer } from '@/test/radio';
import { startWorkflow } from '@/test/workflow';
import { builtInAllODREnabledProfile } from '../builtInProfile';
import { SensorSetupActions } from './actions';
import { watchSensorSetupSaga } from './saga';

quieten('warn', 'error');

const profile = { profile_objects: { sensor_config: [] } };
/**
 * A provisioned sensor is asked for its profile, so the first case expects this very object back.
 */
const known: Partial<SensorState> = { prov_state: 'provisioned', org_uuid: 'acme', profile, profile_id: 'own' };

const prepare = async (state: Partial<SensorState>, fault?: Partial<Switch>) => {
  const flow = startWorkflow(
    function* both() {
      yield* all([call(bleFrameworkRootSaga), call(watchSensorSetupSaga)]);
    },
    { reducer: radioReducer },
  );
  const sensor = makeSensor(state);
  putInRange(sensor);
  await connectTo(flow, sensor);
  // Set after connecting, so that it meets the preparation and not the connection. It applies once
  // unless the fault says otherwise.
  if (fault) sensor.switches.set({ times: 1, ...fault } as Switch);
  const heard = { setDevInfoData: jest.fn(), onDeviceSetupSuccess: jest.fn(), onInitUnprovDeviceProfileSet: jest.fn() };
  flow.send(SensorSetupActions.prepareSensor(heard));
  // One second is far below the read time-outs of 5 and 20 seconds and the restart limit of 15, so
  // results come from replies and not from waiting.
  await flow.pass(1000);
  // Toasts are joined into one text to search in; `[]` means that none was sent.
  const told = JSON.stringify((await flow.actions()).filter(({ type }) => type.startsWith('FRAMEWORK/TOAST')));
  return {
    heard,
    told,
    isConnected: flow.state.framework.bleFramework.connectionManager.state === ConnectionStateType.CONNECTED,
  };
};

// The id `default` isn't empty, so the second sensor gets only the time and no profile, and needs
// no restart.
test.each<[string, Partial<SensorState>, object]>([
  ['a sensor of the plant is read by its own profile', known, profile],
  ['a new one by the profile that the app knows', { profile_id: 'default' }, builtInAllODREnabledProfile],
])('%s', async (_, state, expected) => {
  const { heard, told, isConnected } = await prepare(state);
  expect(heard.setDevInfoData).toHaveBeenCalledWith(expect.objectContaining({ serialNo: '1001' }));
  // Comparing the whole list of calls also proves that success was reported exactly once.
  expect(heard.onDeviceSetupSuccess.mock.calls).toEqual([[expected]]);
  expect([told, isConnected]).toEqual(['[]', true]);
});

// The first two faults spoil the device info, the others the profile request. A readable reply
// that merely lacks the profile has a message of its own.
test.each<[Partial<Switch>, string]>([
  [{ kind: 'broken JSON', request: 'm2d_dev_info' }, "'Device Info' command could not be read"],
  [{ kind: 'without field', request: 'm2d_dev_info', value: 'prov_state' }, "'Device Info' command could not be read"],
  [{ kind: 'reply from module 5', request: 'm2d_profile_get' }, "'Get Device Profile' command could not be read"],
  [{ kind: 'without field', request: 'm2d_profile_get', value: 'profile' }, 'the key `profile` is missing'],
])('%j is told, and the sensor let go to be connected anew', async (fault, text) => {
  const { heard, told, isConnected } = await prepare(known, fault);
  expect(told).toContain(text);
  expect(isConnected).toBe(false);
  expect(heard.onDeviceSetupSuccess).not.toHaveBeenCalled();
});

test('tells the user when a new sensor refuses its first profile, and disconnects it for another try', async () => {
  const fault = { kind: 'error code', request: 'm2d_profile_set', value: 3 } as const;
  // The empty profile id leads to the setting of a profile. With an error code in the reply, the
  // wait for the restart is skipped.
  const { told, isConnected } = await prepare({ profile_id: '' }, fault);
  expect(told).toContain('did not take the settings');
  expect(isConnected).toBe(false);
});
