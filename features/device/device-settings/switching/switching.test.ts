/*
 * Runs the switching saga against real reducers and a fake cloud, and judges it by whether the
 * sensor ends up in the working copy. Each test starts from a loaded sample profile without the
 * airborne microphone, sends its actions, and waits for the flow to finish before looking.
 */
import { combineReducers, type Reducer } from 'redux';
import type { StoreAction } from '@/core/reducer';
import { isCurrentSensorIsAvailbleInProfile } from '@/core/records/profile';
import { DeviceProfileDownloadActions } from '@/features/device/records/public';
import { deviceProfileDownloadReducer as deviceProfileDownload } from '@/features/device/records/store';
import { fakeCloud } from '@/test/fakeCloud';
import { sampleEntry, sampleProfile } from '@/test/sampleProfile';
import { startWorkflow } from '@/test/workflow';
import { currentNewSensorSettingsReducer as currentNewSensorSettings } from '../workingCopy/reducer';
import { SensorSwitchActions as Actions } from './actions';
import { watchSensorSwitchSaga } from './saga';
import { optionalSensors } from './templates';

/**
 * Relies on the airborne microphone being the first optional sensor; the path below and the
 * expected message name it too.
 */
const [airborne] = optionalSensors;
/**
 * Must match the request in full, including acme and device 1 from the action below.
 */
const path = 'GET orgs/acme/device_sensor_templates/type/sns_mic_airborne?device_id=1&sensor_module_name=Airborne';
const request = Actions.switchOnOnceKnown({ slug: 'acme', deviceId: 1, sensor: airborne! });

/**
 * The nesting has to mirror the real store, because the saga's selectors look for their state
 * under features.devices.
 */
const devices = combineReducers({
  deviceProfileDownload,
  deviceSettingsController: combineReducers({ currentNewSensorSettings }),
});
const reducer = combineReducers({ features: combineReducers({ devices }) }) as unknown as Reducer<
  ReturnType<typeof devices>,
  StoreAction
>;

const start = () => {
  const flow = startWorkflow(watchSensorSwitchSaga, { reducer });
  // Loads the profile before any request, since the saga needs a saved profile to pass along and
  // isOn needs a working copy to read.
  flow.send(DeviceProfileDownloadActions.deviceProfileDownloadSuccess(sampleProfile()));
  // Reads the state anew on each call, so it can be asked after the flow has ended.
  const isOn = () => {
    const { features } = flow.state as unknown as { features: { devices: ReturnType<typeof devices> } };
    const { newSettings } = features.devices.deviceSettingsController.currentNewSensorSettings;
    return isCurrentSensorIsAvailbleInProfile(newSettings!, airborne!.port);
  };
  return { flow, isOn };
};

const { port, config } = sampleEntry('SNS_MIC_AIRBORNE');
/**
 * The shape of the server's answer: the sensor's port with its settings under
 * default_sensor_module.
 */
const template = { port, default_sensor_module: config };

// Both requests go out before anything is awaited, so the second is already under way when the
// first switches the sensor on. It must then leave the sensor on.
it('a sensor goes on as soon as its first settings are there, however often it was pressed', async () => {
  const { flow, isOn } = start();
  fakeCloud.answers(path, template);
  flow.send(request);
  flow.send(request);
  await flow.actions();
  expect(isOn()).toBe(true);
});

it('says which sensor stays off for want of settings', async () => {
  const { flow, isOn } = start();
  fakeCloud.refuses(path, 400, 'No template');
  flow.send(request);
  // The text joins what was being fetched with the server's reason, so this covers the sensor's
  // title as well as the refusal.
  expect(JSON.stringify(await flow.actions())).toContain('the first settings of the Airborne Microphone: No template');
  expect(isOn()).toBe(false);
});

// Giving up is sent while the answer is still awaited. The cloud does answer, so the sensor stays
// off only because the request has become outdated.
it('settings that come after the page was left switch nothing on', async () => {
  const { flow, isOn } = start();
  fakeCloud.answers(path, template);
  flow.send(request);
  flow.send(Actions.giveUpSwitching());
  await flow.actions();
  expect(isOn()).toBe(false);
});
