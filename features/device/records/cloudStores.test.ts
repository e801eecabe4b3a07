// State that this feature only keeps for others, such as live mode.
import { settings } from '@/core/config/settings';
import { fakeCloud } from '@/test/fakeCloud';
import { startWorkflow } from '@/test/workflow';
import { allODREnabledProfileDetailsActions } from '@/features/device/records/defaultProfile/defaultProfile';
import {
  allODREnabledProfileReducer,
  AllODREnabledProfileStatus,
} from '@/features/device/records/defaultProfile/defaultProfile';
import { watchAllODREnabledProfileSaga } from '@/features/device/records/defaultProfile/defaultProfile';
import {
  GetDeviceNarrowbandActions,
  GetDeviceSensorTemplateActions,
  SensorTemplateIdTypes,
  SensorTemplateNameTypes,
} from '@/features/device/records/public';
import { getNarrowbandReducer } from '@/features/device/records/narrowbands/narrowbands';
import { watchGetDeviceNarrowbandListSaga } from '@/features/device/records/narrowbands/narrowbands';
import { ProfileDetailsActions } from '@/features/device/records/profileDetails/profileDetails';
import { PROFILE_DETAILS_STATUS, profileDetailsReducer } from '@/features/device/records/profileDetails/profileDetails';
import { watchProfileDetailsSagas } from '@/features/device/records/profileDetails/profileDetails';
import { watchGetDeviceSensorTemplateSaga } from '@/features/device/records/sensorTemplates/sensorTemplates';

it('reads the default profile where it is published, and keeps the last one when it is gone', async () => {
  const flow = startWorkflow(watchAllODREnabledProfileSaga, { reducer: allODREnabledProfileReducer });
  fakeCloud.answers(`GET ${settings.ALL_ODR_ENABLED_PROFILE_API_URL}`, { version: '1.0' });
  flow.send(allODREnabledProfileDetailsActions.allODREnabledProfileDetailsProgress());
  await flow.actions();
  expect(flow.state).toEqual({
    status: AllODREnabledProfileStatus.READY,
    allODREnabledProfileDetails: { version: '1.0' },
  });
  fakeCloud.refuses(`GET ${settings.ALL_ODR_ENABLED_PROFILE_API_URL}`, 404);
  flow.send(allODREnabledProfileDetailsActions.allODREnabledProfileDetailsProgress());
  await flow.actions();
  expect(flow.state).toEqual({
    status: AllODREnabledProfileStatus.ERROR,
    allODREnabledProfileDetails: { version: '1.0' },
  });
});

it('lists the bands of the first entry for the X axis', async () => {
  const entry = (axis: string, name: string) => ({
    raw_datapoint_type: `SNS_ACC_${axis}_AXIS`,
    narrowband_config: [{ name }],
  });
  const narrowbands = [entry('Y', '1X, Y'), entry('X', '1X, X'), entry('X', '2X, X')];
  fakeCloud.answers('GET orgs/acme/devices/7/device_narrowbands', { narrowbands });
  const flow = startWorkflow(watchGetDeviceNarrowbandListSaga, { reducer: getNarrowbandReducer });
  flow.send(GetDeviceNarrowbandActions.getDeviceNarrowbandList({ slug: 'acme', deviceId: 7 }));
  await flow.actions();
  expect(flow.state).toEqual({
    status: 'SUCCESS',
    narrowbandList: narrowbands,
    narrowbandConfigList: [{ name: '1X, X' }],
  });
  expect(fakeCloud.requests()).toMatchObject([{ service: settings.DEVICE_API }]);
});

it('tells both temperature sensors apart by name', async () => {
  const flow = startWorkflow(watchGetDeviceSensorTemplateSaga);
  const path =
    'orgs/acme/device_sensor_templates/type/sns_temperature?device_id=7&sensor_module_name=Surface%20Temperature';
  fakeCloud.answers(`GET ${path}`, { port: 'SNS_TEMP_SURFACE', default_sensor_module: { datapoints: [] } });
  flow.send(
    GetDeviceSensorTemplateActions.getDeviceSensorTemplate({
      slug: 'acme',
      deviceId: 7,
      templateId: SensorTemplateIdTypes.SURFACE_TEMPERATURE_ID,
      sensorName: SensorTemplateNameTypes.SURFACE_TEMPERATURE,
    }),
  );
  expect(await flow.actions()).toContainEqual(
    expect.objectContaining({
      payload: { port: 'SNS_TEMP_SURFACE', config: { common_properties: {}, datapoints: [] } },
    }),
  );
});

it("asks for a profile in the phone's time zone, and keeps it when the status starts anew", async () => {
  const zone = encodeURIComponent(new Intl.DateTimeFormat().resolvedOptions().timeZone);
  fakeCloud.answers(`GET orgs/acme/device_profiles/a?timezone=${zone}`, { name: 'a' });
  const flow = startWorkflow(watchProfileDetailsSagas, { reducer: profileDetailsReducer });
  flow.send(ProfileDetailsActions.fetchProfileDetails({ slug: 'acme', uuid: 'a' }));
  await flow.actions();
  expect(flow.state).toMatchObject({ status: PROFILE_DETAILS_STATUS.READY, ProfileDetailsData: { name: 'a' } });
  flow.send(ProfileDetailsActions.resetProfileDetails());
  expect(flow.state).toMatchObject({ status: PROFILE_DETAILS_STATUS.INIT, ProfileDetailsData: { name: 'a' } });
});
