import type { RootState } from '@/core/store';
import { DeviceAndGroupListActions as Lists, MergedAssetListActions as Merged } from './actions';
import { initialMergedState } from './merged/initialState';
import { mergedAssetListReducer } from './merged/reducer';
import { selectAreSensorsUnread, selectAwaitsSensors } from './selectors';

const wholeFailed = [
  Lists.getDeviceList('acme'),
  Lists.getGroupList('acme'),
  Lists.handleGroupListSuccess({ results: [] }),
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
])('without the whole list it %s', (_, steps, expected) => {
  const mergedAssetList = [...wholeFailed, ...steps].reduce(mergedAssetListReducer, initialMergedState);
  const state = { features: { devices: { assetList: { mergedAssetList } } } } as RootState;
  expect({ awaits: selectAwaitsSensors(state), isUnread: selectAreSensorsUnread(state) }).toEqual(expected);
});
