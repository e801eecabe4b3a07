/*
 * Runs the export sagas together with their reducer against a fake cloud. Each test registers
 * answers by path, sends actions into a fresh workflow, waits for what follows, and then checks
 * the toasts or the state. A request without a registered answer fails, which two of the tests
 * rely on.
 */
import { fakeCloud } from '@/test/fakeCloud';
import { toastTexts } from '@/test/toasts';
import { startWorkflow } from '@/test/workflow';
import { exportDataActions as Actions } from './actions';
import { exportDeviceData } from './reducer';
import { getExportDeviceDataWatchingSagas } from './exportData';

const start = () => startWorkflow(getExportDeviceDataWatchingSagas, { reducer: exportDeviceData });
/**
 * The base request downloads the whole sensor's data, and each case below overrides a few fields.
 * Its empty email must not appear in the expected query.
 */
const request = {
  slug: 'acme',
  device_id: 7,
  dateOrEvent: 'date',
  start: 1,
  end: 2,
  email: '',
  timezone: 'UTC',
  setting: 'download',
};
const device = 'orgs/acme/devices/7';

// In the last case the path has no datapoint 9, because the choice of events wins over dp_id. The
// ids 4 and 5 are joined to "4,5", whose comma is encoded as %2C.
it.each([
  ['the sensor', {}, `${device}/export?start=1&end=2&timezone=UTC`, 'downloaded'],
  [
    'a datapoint',
    { dp_id: 9, email: 'a', setting: 'email' },
    `${device}/datapoints/9/export?start=1&end=2&email=a&timezone=UTC`,
    'emailed to you',
  ],
  [
    'events of a datapoint',
    { dp_id: 9, dateOrEvent: 'event', selectedEventList: [4, 5] },
    `${device}/events/export?start=1&end=2&event_ids=4%2C5&timezone=UTC`,
    'downloaded',
  ],
])('exports %s', async (_, changes, path, way) => {
  fakeCloud.answers(`GET ${path}`, { message: 'ok' });
  const flow = start();
  flow.send(Actions.fetchExportDeviceData({ ...request, ...changes }));
  expect(toastTexts(await flow.actions())).toEqual([`Your export will be ${way} shortly`]);
  expect(flow.state).toMatchObject({ isLoading: false, isExportSuccess: true, exportDataResponse: { deviceId: 7 } });
});

it('lists events by period or by datapoint, and users by mail', async () => {
  // With vibrationAnalysis the start of 1 is dropped, and the absent dpids still give an empty
  // parameter.
  fakeCloud.answers(`GET ${device}/events?timezone=UTC&dpids=`, ['any']);
  fakeCloud.answers('GET orgs/acme/users', { results: ['me'] });
  const flow = start();
  flow.send(Actions.fetchEvents({ slug: 'acme', device_id: 7, vibrationAnalysis: true, start: 1, timezone: 'UTC' }));
  flow.send(Actions.fetchUserList('acme'));
  await flow.actions();
  expect(flow.state).toMatchObject({ eventList: ['any'], dateOrEvent: 'event', userList: ['me'], isSuccess: true });
  // Without vibrationAnalysis the query goes by period, a path that has no answer. The failure
  // empties the list of the first request and turns isSuccess back to false.
  flow.send(Actions.fetchEvents({ slug: 'acme', device_id: 7, start: 1, end: 2, timezone: 'UTC' }));
  await flow.actions();
  expect(flow.state).toMatchObject({ eventList: [], isFailure: true, isSuccess: false });
});

it('tells of a failed export and of users that could not be listed', async () => {
  // No answers are registered here, so both requests fail.
  const flow = start();
  flow.send(Actions.fetchExportDeviceData(request));
  flow.send(Actions.fetchUserList('acme'));
  expect(toastTexts(await flow.actions())).toContain('Failed to fetch users list');
  expect(flow.state).toMatchObject({ isFailure: true, isExportSuccess: false, isLoading: false });
});
