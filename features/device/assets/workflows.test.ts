/*
 * Runs the root saga of the asset lists against mocked HTTP verbs and checks the requests it makes
 * and the actions it puts. A test sends actions into a flow, answers or refuses the requests,
 * moves time on with pass and collects what was put with actions, which hands over only what came
 * since it was last called. So the order of these calls matters: reading the actions early keeps
 * them out of a later comparison. Two tests also mount a reducer, because they check the state
 * that results.
 */
import { combineReducers } from 'redux';
import { httpDelete, httpGet, httpPatch, httpPost } from '@/core/api/verbs';
import { fewNewsMissed } from '@/core/channels/missedNews';
import { removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { sampleDevice, sampleGroup } from '@/test/sampleSite';
import { toastTexts } from '@/test/toasts';
import { startWorkflow } from '@/test/workflow';
import { DeviceAndGroupListActions as Lists, MergedAssetListActions as Merged } from './actions';
import { AssetListProgressIds } from './actionTypes';
import { deviceListRootSaga } from './saga';
import { assetList } from './store';

jest.mock('@/core/api/verbs');
const get = jest.mocked(httpGet);
const answer = { results: [] };
/** Long lists are taken in with pauses, in which a phone can draw. */
const breatherMs = 10;

/** Answers stay open until the test gives them. */
const openRequests = () => {
  // Keyed by path, so a path that is asked for twice is listed once, and only its latest request
  // can still be answered. Answered paths stay in the list.
  const open = new Map<string, (result: unknown) => void>();
  get.mockImplementation(path => new Promise(resolve => open.set(path, resolve as (result: unknown) => void)));
  return {
    paths: () => [...open.keys()],
    answer: (path: string, results: object = answer) => open.get(path)?.(results),
  };
};

const types = (actions: { type: string }[]) => actions.map(({ type }) => type);
/**
 * Has the shape of an HTTP error with a response. Without a message the toasts fall back on the
 * text of the status, as "Internal Server Error" for 500.
 */
const refusal = (status: number, message?: string) =>
  Object.assign(new Error('refused'), { response: { status, data: { message } } });

// A reset drops the implementations as well as the recorded calls, so each test has to say anew
// what the verbs do.
beforeEach(() => jest.resetAllMocks());

test('a full load ends the level fetch of before and starts the list and both group lists', async () => {
  const requests = openRequests();
  const flow = startWorkflow(deviceListRootSaga);
  // This request is still open when the full load begins, which is what the load has to cut short.
  flow.send(Lists.getFQDGDeviceList({ slug: 'acme', fqDGPath: '12' }));
  flow.send(Merged.assetListFetch('acme'));
  // Sorted, since the order of the requests is of no interest. The level's path is still here
  // because openRequests keeps every path it has seen.
  expect(requests.paths().sort()).toEqual([
    'orgs/acme/device_groups?max_depth=10&alarm_status=false&last_connected=true',
    'orgs/acme/device_groups?max_depth=10&alarm_status=true&last_connected=true',
    'orgs/acme/devices',
    'orgs/acme/devices?fq_dg_path=12',
  ]);
  // Takes away what was put before the answers, so that the list below holds only their results.
  await flow.actions();
  // The level's request is answered too. Its success action is then missing because the fetch was
  // ended, not because no answer came.
  requests.paths().forEach(path => requests.answer(path));
  await flow.pass(breatherMs);
  const put = types(await flow.actions());
  expect(put).toEqual(
    expect.arrayContaining([
      Lists.handleDeviceListSuccess.type,
      Lists.handleGroupListSuccess.type,
      Lists.handleGroupListWithExtraDataSuccess.type,
    ]),
  );
  expect(put).not.toContain(Lists.getFQDGDeviceListSuccess.type);
});

// No request is answered here, so the reset alone must take the spinner away.
test('the spinner goes when the organisation is left before its groups are in', async () => {
  openRequests();
  const flow = startWorkflow(deviceListRootSaga);
  flow.send(Lists.getGroupList('acme'));
  expect(await flow.actions()).toEqual([showProgressFor(AssetListProgressIds.groupList)]);
  flow.send(Merged.assetListReset());
  expect(await flow.actions()).toEqual([removeProgressFor(AssetListProgressIds.groupList)]);
});

test('sensors and groups without name or path are still listed as records that have both', async () => {
  // All three requests get the same incomplete record: the name is null and the path is missing.
  // Both have to come out as empty strings, once for each list.
  get.mockImplementation(async () => ({ results: [{ id: 7, name: null }] }));
  const flow = startWorkflow(deviceListRootSaga);
  flow.send(Merged.assetListRefresh('acme'));
  await flow.pass(breatherMs);
  // Actions without a payload, such as those that announce the refresh, are left out.
  const results = (await flow.actions()).flatMap(action => ('payload' in action ? [action.payload] : []));
  expect(results).toEqual(Array(3).fill({ results: [{ id: 7, name: '', fq_dg_path: '' }] }));
});

test('quick steps through the tree ask once, for the last level', async () => {
  const requests = openRequests();
  const flow = startWorkflow(deviceListRootSaga);
  flow.send(Lists.getFQDGDeviceList({ slug: 'acme', fqDGPath: '1', isDebounced: true }));
  await flow.pass(600);
  flow.send(Lists.getFQDGDeviceList({ slug: 'acme', fqDGPath: '1.2', isDebounced: true }));
  // By now 1599 ms have passed since the first step, but only 999 since the second. Nothing has
  // been asked, so the second step started the wait of 1000 ms again.
  await flow.pass(999);
  expect(requests.paths()).toEqual([]);
  await flow.pass(1);
  expect(requests.paths()).toEqual(['orgs/acme/devices?fq_dg_path=1.2']);
  await flow.actions();
});

test('a level asked for at once takes the place of one that still waits', async () => {
  const requests = openRequests();
  const flow = startWorkflow(deviceListRootSaga);
  flow.send(Lists.getFQDGDeviceList({ slug: 'acme', fqDGPath: '1', isDebounced: true }));
  flow.send(Lists.getFQDGDeviceList({ slug: 'acme', fqDGPath: '2' }));
  // Long enough for the waiting level 1 to be asked for, had it not been dropped.
  await flow.pass(1000);
  expect(requests.paths()).toEqual(['orgs/acme/devices?fq_dg_path=2']);
  await flow.actions();
});

test('the first level frees the screen while the whole list is still on its way', async () => {
  const requests = openRequests();
  const flow = startWorkflow(deviceListRootSaga);
  flow.send(Lists.getDeviceList('acme'));
  flow.send(Lists.getFQDGDeviceList({ slug: 'acme', fqDGPath: 'NULL' }));
  expect(await flow.actions()).toContainEqual(showProgressFor(AssetListProgressIds.deviceList));
  // Only the level is answered; the request for the whole list stays open to the end of the test.
  requests.answer('orgs/acme/devices?fq_dg_path=NULL');
  await flow.pass(breatherMs);
  expect(await flow.actions()).toContainEqual(removeProgressFor(AssetListProgressIds.deviceList));
});

test('the one failure that explains itself is shown in its own words', async () => {
  // Unlike the errors from refusal, this one has a name of its own and no response. Its message
  // must reach the notification unchanged.
  get.mockRejectedValue(Object.assign(new Error('The phone is offline'), { name: '12163' }));
  const flow = startWorkflow(deviceListRootSaga);
  flow.send(Lists.getFQDGDeviceList({ slug: 'acme', fqDGPath: '1' }));
  expect(await flow.actions()).toContainEqual(
    expect.objectContaining({
      notification: expect.objectContaining({ title: 'Error', message: 'The phone is offline' }),
    }),
  );
});

test('a refresh asks for all three lists and raises no spinner', async () => {
  const requests = openRequests();
  const flow = startWorkflow(deviceListRootSaga);
  flow.send(Merged.assetListRefresh('acme'));
  expect(requests.paths()).toHaveLength(3);
  // The comparison is exact, so an action that shows a spinner would make it fail.
  expect(types(await flow.actions())).toEqual([Lists.refreshDeviceList.type, Lists.refreshGroupList.type]);
});

test('once changes are heard, only the alert levels are read again, and only if they were read', async () => {
  const requests = openRequests();
  // The flow needs a reducer here, since the success sent below has to be remembered in the state.
  // The list is mounted under features.devices, where the check further down reads it.
  const flow = startWorkflow(deviceListRootSaga, {
    reducer: combineReducers({ features: combineReducers({ devices: combineReducers({ assetList }) }) }),
  });
  // The alert levels have not been read yet, so there is nothing to bring up to date.
  flow.send(fewNewsMissed('acme'));
  expect(requests.paths()).toEqual([]);
  flow.send(Lists.handleGroupListWithExtraDataSuccess(answer));
  flow.send(fewNewsMissed('acme'));
  expect(requests.paths()).toEqual(['orgs/acme/device_groups?max_depth=10&alarm_status=true&last_connected=true']);
  await flow.actions();
  // Refuses just the next request. The repeat that fails must put nothing, neither a failure
  // action nor a toast, and the status has to stay at SUCCESS.
  get.mockRejectedValueOnce(refusal(500));
  flow.send(fewNewsMissed('acme'));
  expect(await flow.actions()).toEqual([]);
  expect(flow.state.features.devices.assetList.mergedAssetList.groupList.extra_data_status).toBe('SUCCESS');
  // Groups would else keep their old colours.
  get.mockResolvedValue(answer);
  // Nothing is sent in these ten seconds: the failed read has to be repeated by itself.
  await flow.pass(10_000);
  expect(types(await flow.actions())).toContain(Lists.handleGroupListWithExtraDataSuccess.type);
});

test('what is told while a list is on its way outlives the older answer', async () => {
  const requests = openRequests();
  const flow = startWorkflow(deviceListRootSaga, { reducer: assetList });
  flow.send(Merged.assetListFetch('acme'));
  // These four changes arrive while all three requests are open. The two edits of sensor 1 touch
  // different fields, so both must survive and the later one may not replace the earlier.
  flow.send(Merged.updateDeviceInAssetList([{ id: 1, name: 'New name' }]));
  flow.send(Merged.updateDeviceInAssetList([{ id: 1, alert_level: 'ALERT_FATAL' }]));
  flow.send(Merged.deleteDeviceFromAssetList(2));
  flow.send(Merged.addGroupToListAction([sampleGroup(9)]));
  // The answer as it was before the changes: sensor 1 has its old name, sensor 2 still exists and
  // group 9 is missing.
  const old = { devices: [sampleDevice(1), sampleDevice(2)], groups: [sampleGroup(8)] };
  requests
    .paths()
    .forEach(path => requests.answer(path, { results: path.endsWith('devices') ? old.devices : old.groups }));
  // The lists are taken in only after the pause, so the state may not be read before it.
  await flow.pass(breatherMs);
  await flow.actions();
  const { deviceList, groupList } = flow.state.mergedAssetList;
  expect(deviceList.cachedList).toEqual([{ ...sampleDevice(1), name: 'New name', alert_level: 'ALERT_FATAL' }]);
  // Compared as sets, because the place of the added group among the others doesn't matter.
  expect(new Set(groupList.list.map(({ id }) => id))).toEqual(new Set([8, 9]));
});

test('failures of the lists end in their failure actions; only the groups say so in a toast', async () => {
  get.mockRejectedValue(refusal(500));
  const flow = startWorkflow(deviceListRootSaga);
  flow.send(Merged.assetListFetch('acme'));
  const put = await flow.actions();
  expect(types(put)).toEqual(
    expect.arrayContaining([
      Lists.handleDeviceListFailure.type,
      Lists.handleGroupListFailure.type,
      Lists.handleGroupListWithExtraDataFailure.type,
    ]),
  );
  // Three lists failed but there are two toasts: the sensor list ends in its failure action alone.
  expect(toastTexts(put).sort()).toEqual([
    'Failed to fetch asset alert severity levels. Internal Server Error',
    'Failed to fetch asset groups. Internal Server Error',
  ]);
});

// Each row holds a title, the verb, the action to send and the exact arguments of the request. An
// empty path means the top: creating sends it as the parent, while moving a group there leaves it
// out of both the address and the body.
test.each([
  [
    'create at the top',
    httpPost,
    Lists.createGroup({ slug: 'acme', name: 'Hall', fq_dg_path: '' }),
    ['orgs/acme/device_groups', { device_ids: [], name: 'Hall', rel_dg_parent_path: '' }],
  ],
  [
    'rename',
    httpPatch,
    Lists.editGroup({ slug: 'acme', fq_dg_path: '1.2', data: { name: 'Hall' } }),
    ['orgs/acme/device_groups/1.2', { name: 'Hall' }],
  ],
  ['delete', httpDelete, Lists.deleteGroup({ slug: 'acme', fq_dg_path: '1.2' }), ['orgs/acme/device_groups/1.2']],
  [
    'move sensors',
    httpPatch,
    Lists.moveDevicesToGroup({ slug: 'acme', device_ids: [7], fq_dg_path: '2', current_rel_dg_path: '1' }),
    ['orgs/acme/device_groups/2', { device_ids: [7], action: 'add_device', current_rel_dg_path: '1' }],
  ],
  [
    'move a group to the top',
    httpPatch,
    Lists.moveGroupToGroup({ slug: 'acme', target_path: '', current_rel_dg_path: '1.2' }),
    ['orgs/acme/device_groups', { action: 'move_dg', current_rel_dg_path: '1.2' }],
  ],
])('%s: the request, and what a refusal says', async (_, verb, request, expected) => {
  jest.mocked(verb).mockRejectedValue(refusal(400, 'Name already exists'));
  const flow = startWorkflow(deviceListRootSaga);
  flow.send(request);
  // Checked straight after sending, so the request has to go out without any wait.
  expect(jest.mocked(verb)).toHaveBeenCalledWith(...expected);
  const put = await flow.actions();
  // The five actions have failure types of their own; the common ending finds whichever was put.
  const failure = put.find(({ type }) => type.endsWith('_FAILURE')) as unknown as { error: string };
  expect(failure.error).toMatch(/^Error while .* the group: Name already exists\. Please try again\.$/);
  // A refused rename is told only through its failure action. The other four show one toast as
  // well.
  expect(toastTexts(put)).toHaveLength(request.type === Lists.editGroup.type ? 0 : 1);
});

describe('a list that could not be read', () => {
  // Counts requests for the whole sensor list only; those for groups or for one level have other
  // paths.
  const asked = () => get.mock.calls.filter(([path]) => path === 'orgs/acme/devices').length;
  // Lets the first load fail, then forgets its actions and calls, so that the tests count only
  // repeats. mockClear keeps the implementation, which means that requests go on being refused
  // until a test changes that.
  const start = async (status: number) => {
    get.mockRejectedValue(refusal(status));
    const flow = startWorkflow(deviceListRootSaga);
    flow.send(Merged.assetListFetch('acme'));
    await flow.actions();
    get.mockClear();
    return flow;
  };

  test('is asked for by itself, after growing pauses and without a further word, until it comes', async () => {
    const flow = await start(503);
    // Two repeats fit into 17 seconds. Even pauses of five seconds would have made three, at 5, 10
    // and 15.
    await flow.pass(17_000);
    expect(asked()).toBe(2);
    get.mockResolvedValue(answer);
    await flow.pass(20_000);
    const put = await flow.actions();
    expect(types(put)).toContain(Lists.handleDeviceListSuccess.type);
    expect(toastTexts(put)).toEqual([]);
    // Ten more minutes bring no fourth request, so a success ends the repeats.
    await flow.pass(600_000);
    expect(asked()).toBe(3);
  });

  test('is the only one that is asked for: groups get their colours without all sensors being read again', async () => {
    const flow = await start(503);
    // From here on only the group list with alert levels is refused. The sensor list is read on
    // its first repeat and must then be left in peace while the groups are still being tried.
    get.mockImplementation(async path => {
      if (path.includes('alarm_status=true')) throw refusal(503);
      return answer;
    });
    await flow.pass(60_000);
    expect(asked()).toBe(1);
    get.mockResolvedValue(answer);
    await flow.pass(60_000);
    expect(types(await flow.actions())).toContain(Lists.handleGroupListWithExtraDataSuccess.type);
    expect(asked()).toBe(1);
  });

  test('is asked for by itself also when it is that of one level, until another level is wanted', async () => {
    // Takes the value of fq_dg_path, the only parameter in the address of a level.
    const levels = () => get.mock.calls.map(([path]) => path.split('=')[1]);
    get.mockRejectedValue(refusal(503));
    const flow = startWorkflow(deviceListRootSaga);
    flow.send(Lists.getFQDGDeviceList({ slug: 'acme', fqDGPath: '1' }));
    await flow.pass(0);
    // Drops the first, refused request, so that the next check sees the repeat alone.
    get.mockClear();
    await flow.pass(5000);
    expect(levels()).toEqual(['1']);
    flow.send(Lists.getFQDGDeviceList({ slug: 'acme', fqDGPath: '2' }));
    get.mockResolvedValue(answer);
    await flow.pass(60_000);
    // The first entry is the repeat for level 1. After it only level 2 may appear, however often
    // it is asked for.
    expect(new Set(levels().slice(1))).toEqual(new Set(['2']));
    expect(types(await flow.actions()).at(-2)).toBe(Lists.getFQDGDeviceListSuccess.type);
  });

  // Shows the two ways in which repeating ends: a refusal with 403, which is not tried again as
  // 503 is, and a reset of the lists while a repeat is still due.
  test.each([
    ['the service refuses it', 403, undefined],
    ['another organisation is chosen', 503, Merged.assetListReset()],
  ])('is left alone when %s', async (_, status, happening) => {
    const flow = await start(status);
    if (happening) flow.send(happening);
    // Far longer than the pauses in the tests above, so a repeat that was merely late would be
    // counted.
    await flow.pass(600_000);
    await flow.actions();
    expect(asked()).toBe(0);
  });
});
