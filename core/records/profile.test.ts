import { type DeviceProfileRecord, removeNotRequiredKeys } from './profile';

it('sends everything back in its order, but for what the cloud keeps itself', () => {
  const entry = (port: string) => ({ port, remark: null, config: { datapoints: [], common_properties: { gain: 2 } } });
  const profile = {
    zone: null,
    revision: 4,
    profile_objects: {
      later: { a: 1 },
      cloud_configuration: { modem: 'x' },
      sensor_configuration: [entry('SNS_NARROWBAND_1'), entry('SNS_AI'), entry('SNS_NARROWBAND')],
    },
    sha: 'f00',
    owner: 'plant',
  } as unknown as DeviceProfileRecord;
  const before = JSON.stringify(profile);
  expect(JSON.stringify(removeNotRequiredKeys(profile))).toBe(
    JSON.stringify({
      zone: null,
      profile_objects: {
        later: { a: 1 },
        cloud_configuration: { modem: 'x' },
        sensor_configuration: [entry('SNS_AI')],
      },
      owner: 'plant',
    }),
  );
  expect(JSON.stringify(profile)).toBe(before);
});
