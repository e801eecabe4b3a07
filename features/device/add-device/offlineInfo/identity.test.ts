import { readIdentity } from './identity';

const whole = { prov_state: 'provisioned', serial_no: 'SN1', org_uuid: 'org', device_id: 7 };
const read = (more: object) => readIdentity({ ...whole, ...more } as never, 'The job');

it.each([7, '42'])('knows a sensor of the device %j', device_id =>
  expect(read({ device_id })).toEqual({ serialNumber: 'SN1', deviceId: Number(device_id), orgUUID: 'org' }),
);

// The id becomes part of a folder's and of a request's path.
const badIds = ['../..', '', '7/../8', '-1', '0', '1.5', '99999999999999999999', null, {}];

it.each([
  { serial_no: '' },
  { serial_no: '../SN1' },
  { org_uuid: undefined },
  ...badIds.map(device_id => ({ device_id })),
])('refuses a sensor with %j', more => expect(read(more)).toMatch(/^Insufficient data received/));

it('asks for a sensor that is set up', () =>
  expect(read({ prov_state: 'unprovisioned' })).toMatch(/^The connected sensor is not provisioned. The job requires/));
