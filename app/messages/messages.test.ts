import { TOAST_POWERTRAIN_JOB } from '@/core/feedback/toasts';
import { messageReceivedActions, WebSocketActions, type WebSocketMessage } from '@/core/channels/websocket/actions';
import { startWorkflow } from '@/test/workflow';
import { quieten } from '@/test/quietConsole';
import { watchWebsocketMessageHandlerSaga } from './saga';

const reports: string[] = [];
jest.mock('@/core/logging/bugsnag', () => ({ VTBugsnag: { notify: (message: string) => reports.push(message) } }));

quieten('debug', 'warn');
beforeEach(() => reports.splice(0));

const device = (action: string, ...ids: number[]): WebSocketMessage => ({
  module: 'device-list',
  action,
  payload: { devices: ids.map(id => ({ id })) },
});
const group = (action: string, fq_dg_path: string, more: object = {}): WebSocketMessage => ({
  module: 'device-group-list',
  action,
  payload: { device_groups: [{ fq_dg_path, ...more }] },
});
const alarm = (action: string, alarm_id: unknown): WebSocketMessage => ({
  module: 'alarms-list',
  action,
  payload: { alarms: [{ alarm_id, name: 'A', status: 'NEW' }] },
});

/** What the lists are told, in short: the action's last word and the ids or paths it carries. */
async function outcomeOf(...messages: WebSocketMessage[]) {
  const flow = startWorkflow(watchWebsocketMessageHandlerSaga);
  for (const message of messages) flow.send(messageReceivedActions(message));
  await flow.pass(100);
  return (await flow.actions()).map(({ type, ...fields }) => {
    const [value] = Object.values(fields);
    const ids = Array.isArray(value)
      ? value.map((record: Record<string, unknown>) => record.id ?? record.alarm_id ?? record.fq_dg_path)
      : [value];
    return `${type.split('/').pop()} ${ids.join(' ')}`;
  });
}

it.each<[string, WebSocketMessage[], string[]]>([
  [
    'updates of different sensors join',
    [device('update', 1), device('update', 2, 3)],
    ['UPDATE_DEVICE_IN_ASSET_LIST 1 2 3'],
  ],
  [
    'two updates of one sensor stay in order',
    [device('update', 1), device('update', 2), device('update', 1)],
    ['UPDATE_DEVICE_IN_ASSET_LIST 1 2', 'UPDATE_DEVICE_IN_ASSET_LIST 1'],
  ],
  [
    'a deletion removes its first sensor only',
    [device('delete', 1, 2), device('delete', 3)],
    ['DELETE_DEVICE_FROM_ASSET_LIST 1', 'DELETE_DEVICE_FROM_ASSET_LIST 3'],
  ],
  [
    'a sensor that comes back after its deletion stays',
    [device('add', 1), device('delete', 1), device('add', 1, 2)],
    ['ADD_DEVICE_TO_ASSET_LIST 1', 'DELETE_DEVICE_FROM_ASSET_LIST 1', 'ADD_DEVICE_TO_ASSET_LIST 1 2'],
  ],
  [
    'a group is told from others by its path too',
    [group('delete', '9'), group('update', '7.6', { id: 6 }), group('delete', '5.6')],
    ['DELETE_GROUP_FROM_ASSET_LIST 9', 'UPDATE_GROUP_IN_ASSET_LIST 6', 'DELETE_GROUP_FROM_ASSET_LIST 5.6'],
  ],
  [
    'odd records cost no other, told with them or just before',
    [
      device('update', 1),
      { module: 'device-list', action: 'update', payload: { devices: [null, { name: 'no id' }, { id: 2 }] } },
      alarm('add', 1),
      alarm('add', undefined),
      { module: 'alarms-list', action: 'add', payload: { alarms: [null, { alarm_id: 2, name: 'A', status: 'NEW' }] } },
      alarm('add', 3),
      { module: 'users-list', action: 'add', payload: { users: [{ name: 'no id' }, { id: 'ada' }] } },
      group('update', '8', { name: 'no id' }),
      group('update', '9', { id: 9 }),
    ],
    [
      'UPDATE_DEVICE_IN_ASSET_LIST 1 2',
      'ADD_ALARMS_TO_LIST 1 2 3',
      'ADD_USER_IN_USER_LIST ada',
      'UPDATE_GROUP_IN_ASSET_LIST 9',
    ],
  ],
  [
    'lists do not wait for each other',
    [device('update', 1), alarm('add', 1), device('update', 2), alarm('add', 2)],
    ['UPDATE_DEVICE_IN_ASSET_LIST 1 2', 'ADD_ALARMS_TO_LIST 1 2'],
  ],
  [
    'an empty deletion, unknown modules and actions do nothing',
    [device('delete'), { module: 'weather' }, device('paint', 1)],
    [],
  ],
  [
    'a message without its list harms no other',
    [{ module: 'device-list', action: 'delete' }, device('add', 1)],
    ['ADD_DEVICE_TO_ASSET_LIST 1'],
  ],
])('%s', async (_, messages, expected) => {
  expect(await outcomeOf(...messages)).toEqual(expected);
});

it.each([
  [
    'an alarm without a numeric id',
    alarm('update', '7'),
    'Incorrect alarm array received from websocket for update action',
  ],
  [
    'no alarm',
    { module: 'alarms-list', action: 'add', payload: { alarms: [] } },
    'Incorrect alarm array received from websocket for add action',
  ],
  ['an unknown action', alarm('paint', 7), 'Unhandled websocket action type: paint for alarms-list module'],
])('reports %s and leaves the list alone', async (_, message, report) => {
  expect(await outcomeOf(message)).toEqual([]);
  expect(reports).toEqual([expect.stringContaining(`Error caught in alarmListWebsocketHandler: ${report}`)]);
});

it('tells how a powertrain job ended', async () => {
  const flow = startWorkflow(watchWebsocketMessageHandlerSaga);
  flow.send(messageReceivedActions({ module: 'powertrain', payload: { success: false, message: 'Name is taken' } }));
  await flow.pass(100);
  expect(await flow.actions()).toMatchObject([
    {
      notification: {
        title: 'Error: Powertrain',
        message: 'Name is taken',
        // The same id as "will be created shortly", so that this toast replaces it.
        options: { variant: 'error', toastId: TOAST_POWERTRAIN_JOB },
      },
    },
  ]);
});

it('drops what arrived just before the organisation was left', async () => {
  const flow = startWorkflow(watchWebsocketMessageHandlerSaga);
  flow.send(messageReceivedActions(device('update', 1)));
  flow.send(messageReceivedActions(device('update', 2)));
  flow.send(WebSocketActions.closeAllWebSocket());
  await flow.pass(100);
  flow.send(messageReceivedActions(device('update', 3)));
  await flow.pass(100);
  expect(await flow.actions()).toMatchObject([{ payload: [{ id: 3 }] }]);
});
