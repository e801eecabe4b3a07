// Ten thousand frames, gathered or one by one, must leave the same lists.
import { combineReducers } from 'redux';
import { messageReceivedActions, type WebSocketMessage } from '@/core/channels/websocket/actions';
import { assetList } from '@/features/device/assets/store';
import { DeviceAndGroupListActions } from '@/features/device/assets/public';
import { sampleDevice, sampleGroup, sampleSite } from '@/test/sampleSite';
import { FetchUsersActions } from '@/features/org-settings/users/actions';
import { usersListReducers as usersList } from '@/features/org-settings/users/reducer';
import { quieten } from '@/test/quietConsole';
import { startWorkflow } from '@/test/workflow';
import { gatherMessages } from './gatherMessages';
import { onMessageReceived } from './onMessageReceived';
import { watchWebsocketMessageHandlerSaga } from './saga';

quieten('debug', 'warn', 'error', 'info');

const reducer = combineReducers({ assetList, usersList });
type Lists = ReturnType<typeof reducer>;

/**
 * A fixed start gives the same messages in each run, so a failure can be repeated. Both tests draw
 * from this one sequence, so a change to the first also changes what the second gets.
 */
let seed = 1;
const random = (below: number) => {
  // The product stays below 2^53, so it is exact in a double. The first step gives 1015568748,
  // about 0.236 of the range; random(5) makes 1 of it, and the first action picked is an "update".
  seed = (seed * 1664525 + 1013904223) % 4294967296;
  return Math.floor((seed / 4294967296) * below);
};
const pick = <T>(...values: T[]): T => values[random(values.length)]!;

function anyMessage(): WebSocketMessage {
  const action = pick('add', 'update', 'update', 'update', 'delete');
  // With ids from 1 to 80 the same record often comes up again within a hundred messages, which
  // gives gathering something to merge.
  const id = 1 + random(80);
  const name = `Renamed ${random(1000)}`;
  const group = sampleGroup(1 + random(12), '', { name });
  // All seven candidates are built before one is picked, so each uses up random numbers. The last
  // three are odd on purpose of the comparison: a device without an id beside a good one, a module
  // without a list, and a delete without a payload.
  return pick<WebSocketMessage>(
    { module: 'device-list', action, payload: { devices: [sampleDevice(id, '', { name })] } },
    {
      module: 'device-list',
      action: 'update',
      payload: { devices: [{ id, alert_level: pick('ALERT_NONE', 'ALERT_FATAL') }] },
    },
    { module: 'device-group-list', action, payload: { device_groups: [group] } },
    {
      module: 'users-list',
      action,
      payload: { users: [{ id: `user-${id}`, name, suborgs: [{ slug: pick('a', 'b') }] }] },
    },
    { module: 'device-list', action, payload: { devices: [{ name }, sampleDevice(id)] } },
    { module: 'weather', payload: { devices: [{ id }] } },
    { module: 'device-list', action: 'delete' },
  );
}

/**
 * Keyed by id, so the order of the lists plays no part in the comparison. A record without an id
 * would land under "undefined", which the test looks for by name.
 */
const byId = (records: readonly { id: unknown }[]) =>
  Object.fromEntries(records.map(record => [String(record.id), record]));
const contentOf = ({ assetList: { mergedAssetList }, usersList: users }: Lists) => ({
  devices: byId(mergedAssetList.deviceList.cachedList),
  groups: byId(mergedAssetList.groupList.list),
  users: byId(users.users),
});

const site = sampleSite(12, 60);
/**
 * Both ways of handling a batch start from this one state, so any difference between them comes
 * from the messages.
 */
const loaded = [
  DeviceAndGroupListActions.getGroupList('acme'),
  DeviceAndGroupListActions.handleGroupListWithExtraDataSuccess({ results: site.groups }),
  DeviceAndGroupListActions.handleDeviceListSuccess({ results: site.devices }),
  FetchUsersActions.usersListSuccess([]),
].reduce<Lists | undefined>((state, action) => reducer(state, action), undefined)!;

const outcome = async (messages: readonly WebSocketMessage[]) => {
  const flow = startWorkflow(
    function* each() {
      for (const message of messages) {
        // Caught for each message, so that a refused one doesn't keep the rest of the batch from
        // being handled.
        try {
          yield* onMessageReceived(message);
        } catch {
          // Messages without a list are refused and must change nothing.
        }
      }
    },
    { reducer, state: loaded },
  );
  // The number of dispatched actions is the measure of steps that the first test compares.
  const { length } = await flow.actions();
  return { content: contentOf(flow.state), length };
};

it('leaves the same records in fewer steps', async () => {
  let fewer = 0;
  for (let batch = 0; batch < 100; batch++) {
    const messages = Array.from({ length: 100 }, anyMessage);
    const [single, gathered] = [await outcome(messages), await outcome(gatherMessages(messages))];
    expect(gathered.content).toEqual(single.content);
    expect(gathered.content.devices).not.toHaveProperty('undefined');
    fewer += single.length - gathered.length;
  }
  // Over 10,000 messages this asks for more than 30 actions saved per batch of 100 on average.
  // Equal content alone would also hold if nothing were gathered.
  expect(fewer).toBeGreaterThan(3000);
});

it('works off a steady stream without falling behind', async () => {
  const flow = startWorkflow(watchWebsocketMessageHandlerSaga, { reducer, state: loaded });
  for (let second = 0; second < 10; second++) {
    // A thousand frames arrive at once, then a second passes; ten rounds make the ten thousand.
    for (let frame = 0; frame < 1000; frame++) flow.send(messageReceivedActions(anyMessage()));
    await flow.pass(1000);
  }
  // The random ids end at 80, so only this last message can bring in 999. Finding it 100 ms later
  // shows that no backlog was left in front of it.
  flow.send(
    messageReceivedActions({ module: 'device-list', action: 'add', payload: { devices: [sampleDevice(999)] } }),
  );
  await flow.pass(100);
  expect(contentOf(flow.state).devices['999']).toBeDefined();
  await flow.actions();
});
