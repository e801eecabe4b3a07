import { settings } from '@/core/config/settings';
import { quieten } from '@/test/quietConsole';
import { APIServices, getAPIName } from './services';

beforeAll(() => quieten('info'));

const { HOST_API, DEVICE_API, VA_API, ACTIVITY_LOGS_API, NOTIF_API, GEN_AI_API } = settings;

test.each([
  ['orgs/acme/activity_logs?page=1', undefined, ACTIVITY_LOGS_API],
  ['orgs/acme/devices/7/datapoints/orbit_plot?event_id=1', undefined, VA_API],
  ['orgs/acme/devices/7/device_narrowbands', undefined, VA_API],
  ['orgs/acme/devices/7/device_narrowbands', APIServices.DEVICE, DEVICE_API],
  ['orgs/acme/generic_dashboard?dashboard_type=x', undefined, DEVICE_API],
  ['orgs/acme/firmwares', undefined, DEVICE_API],
  ['orgs/acme/Devices', undefined, DEVICE_API],
  ['orgs/acme/users?filter=powertrain', undefined, DEVICE_API],
  ['orgs/acme/notif_token?token=t', undefined, NOTIF_API],
  ['orgs/acme/users/units', undefined, HOST_API],
  ['orgs', undefined, HOST_API],
  ['auth/config/acme', undefined, HOST_API],
  ['orgs/user-invite?passcode=p', undefined, HOST_API],
  ['orgs/device-co/users', undefined, HOST_API],
  ['orgs/device-co', undefined, DEVICE_API],
  ['orgs/acme/query', APIServices.GEN_AI, GEN_AI_API],
])('%s (%s) is served by %s', (path, service, expected) => {
  expect(getAPIName(path, service)).toBe(expected);
});
