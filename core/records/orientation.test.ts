import { getEditedProfileObj, getOrientationIdFromProfile, getOrientationLabel } from './orientation';
import type { DeviceProfileRecord } from './profile';

const datapoint = (axis: string, odr: number | string, name: string) => ({
  dpid: 7,
  name,
  odr,
  datapoint_type: `SNS_ACC_${axis}_AXIS_1`,
  filter: null,
});
const profileWith = (...ports: object[]) =>
  ({
    revision: 3,
    profile_objects: { version: '2', cloud_configuration: {}, sensor_configuration: ports },
    sha: 'f0',
  }) as unknown as DeviceProfileRecord;
const accelerometer = (datapoints: object[]) => ({ port: 'SNS_ACCELEROMETER', gain: 1, config: { datapoints } });

it.each([
  ['XYZ', '1.1'],
  ['YXZ', '2.1'],
  ['XZY', '3.1'],
  ['ZXY', '4.1'],
  ['ZYX', '5.1'],
  ['YZX', '6.1'],
  ['XXZ', '1.1'],
])(
  'reads axes %s, in the order axial, horizontal, vertical, as orientation %s',
  ([axial, horizontal, vertical], id) => {
    const named = [
      datapoint(axial!, '25600', 'Axial 25600'),
      datapoint(horizontal!, 25600, 'Horizontal 25600'),
      datapoint(vertical!, 25600, 'Vertical 25600'),
      datapoint(horizontal!, 3200, 'Axial 3200'),
    ];
    expect(getOrientationIdFromProfile(profileWith({ port: 'SNS_AI' }, accelerometer(named)))).toBe(id);
  },
);

it('takes the default for a sensor without accelerometer', () => {
  expect(getOrientationIdFromProfile(profileWith())).toBe('1.1');
});

it('names every axis after the direction it faces and leaves the rest, also of the given profile, alone', () => {
  const odd = { name: 'Odd', odr: 100, datapoint_type: 'SNS_OTHER' };
  const axes = (names: string[]) => [
    datapoint('X', 3200, names[0]!),
    datapoint('Y', '100', names[1]!),
    datapoint('Z', 25600, names[2]!),
  ];
  const other = { port: 'SNS_HUMIDITY', config: { datapoints: [{ name: 'Humidity' }] } };
  const profile = profileWith(
    other,
    { port: 'SNS_NARROWBAND_1' },
    accelerometer([...axes(['Axial 3200', 'a', 'b']), odd]),
  );
  const before = JSON.stringify(profile);
  expect(JSON.stringify(getEditedProfileObj(profile, '5.3'))).toBe(
    JSON.stringify({
      profile_objects: {
        version: '2',
        cloud_configuration: {},
        sensor_configuration: [
          other,
          accelerometer([...axes(['Vertical 3200', 'Horizontal 100', 'Axial 25600']), odd]),
        ],
      },
    }),
  );
  expect(JSON.stringify(profile)).toBe(before);
});

it('tells an orientation by its axes', () => {
  expect(getOrientationLabel(4)).toBe('Orientation 4: Z=Axial, X=Horizontal, Y=Vertical');
});
