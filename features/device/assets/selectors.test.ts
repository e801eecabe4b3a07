import type { RootState } from '@/core/store';
import { sampleGroup } from '@/test/sampleSite';
import { DeviceAndGroupListActions as Lists, MergedAssetListActions as Merged } from './actions';
import { initialMergedState } from './merged/initialState';
import { mergedAssetListReducer } from './merged/reducer';
import {
  selectAreGroupsUnread,
  selectAreSensorsUnread,
  selectAwaitsSensors,
  selectIsSearchIncomplete,
} from './selectors';

const after = (actions: { type: string }[]) => {
  const mergedAssetList = actions.reduce(mergedAssetListReducer, initialMergedState);
  return { features: { devices: { assetList: { mergedAssetList } } } } as RootState;
};
const asked = [Lists.getDeviceList('acme'), Lists.getGroupList('acme')];
const wholeFailed = [
  ...asked,
  Lists.handleGroupListSuccess({ results: [] }),
  Lists.handleGroupListWithExtraDataSuccess({ results: [] }),
  Lists.handleDeviceListFailure(new Error('too large')),
];
const level = {
  asked: Lists.getFQDGDeviceListProgress(),
  read: Lists.getFQDGDeviceListSuccess({ results: [] }),
  failed: Lists.getFQDGDeviceListFailure(new Error('no network')),
};

test.each([
  ['waits while a level is still read', [level.asked], { awaits: true, isUnread: false }],
  ['shows an empty level as empty', [level.asked, level.read], { awaits: false, isUnread: false }],
  ['says so when the level fails too', [level.asked, level.failed], { awaits: false, isUnread: true }],
  [
    'waits again on the way to the next level',
    [level.asked, level.read, Merged.assetListSetCurrentFQDGPath('1'), level.asked],
    { awaits: true, isUnread: false },
  ],
  [
    'says so to who looks for a sensor of another level',
    [level.asked, level.read, Merged.assetListSetSearchText('Pump')],
    { awaits: false, isUnread: true },
  ],
])('without the whole list it %s', (_, steps, expected) => {
  const state = after([...wholeFailed, ...steps]);
  expect({ awaits: selectAwaitsSensors(state), isUnread: selectAreSensorsUnread(state) }).toEqual(expected);
});

test('groups count as lost only when neither answer brought them', () => {
  const devices = Lists.handleDeviceListSuccess({ results: [] });
  const plainFailed = [...asked, devices, Lists.handleGroupListFailure(new Error('no network'))];
  const waiting = after(plainFailed);
  expect([selectAwaitsSensors(waiting), selectAreGroupsUnread(waiting)]).toEqual([true, false]);
  const lost = after([...plainFailed, Lists.handleGroupListWithExtraDataFailure(new Error('no network'))]);
  expect([selectAwaitsSensors(lost), selectAreGroupsUnread(lost)]).toEqual([false, true]);
});

test('a search that has found something may find more until the whole list is in', () => {
  const search = Merged.assetListSetSearchText('a');
  const groups = Lists.handleGroupListSuccess({ results: [sampleGroup(1, '', { name: 'Hall' })] });
  const early = [...asked, groups, level.asked, level.read, search];
  expect(selectIsSearchIncomplete(after(early))).toBe(true);
  expect(selectIsSearchIncomplete(after([...early, Lists.handleDeviceListSuccess({ results: [] })]))).toBe(false);
});
