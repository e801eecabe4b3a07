/*
 * Feeds the lists into the app's store, adds one piece of news and asks both selectors about the
 * resulting state.
 */
import type { StoreAction } from '@/core/reducer';
import { DeviceAndGroupListActions as Lists, MergedAssetListActions as Merged } from '@/features/device/assets/public';
import { renderInApp } from '@/test/render';
import { sampleDevice, sampleGroup } from '@/test/sampleSite';
import { isPowertrainDeletable, isSensorDeletable } from './stillDeletable';

/**
 * Without a unit so far, the sensor stands in the way of neither deletion at the start.
 */
const sensor = sampleDevice(1, '2', { provisioning_status: 'NEVER-PROVISIONED' });
/**
 * The powertrain names sensor 1 in device_ids, and that is the link isPowertrainDeletable follows.
 */
const read = [
  Lists.getGroupList('acme'),
  Lists.handleGroupListWithExtraDataSuccess({
    results: [sampleGroup(2, '', { is_powertrain: true, device_ids: [1] })],
  }),
  Lists.handleDeviceListSuccess({ results: [sensor] }),
];

// A sensor missing from a finished list is gone, so its question falls, while the powertrain has
// then lost nothing that measured. During a new reading both questions stand.
it.each<[string, boolean, boolean, StoreAction[]]>([
  ['as it was offered', true, true, []],
  ['while it is read again', true, true, [Merged.assetListRefresh('acme')]],
  [
    'once the sensor has a unit',
    false,
    false,
    [Merged.updateDeviceInAssetList([{ ...sensor, provisioning_status: 'PROVISIONED' }])],
  ],
  ['once the sensor is gone', false, true, [Merged.deleteDeviceFromAssetList(1)]],
  ['once the powertrain is gone', true, false, [Merged.deleteGroupFromList([{ fq_dg_path: '2' }])]],
])('%s: the question about the sensor stands: %s, that about the powertrain: %s', (_, ofSensor, ofPowertrain, news) => {
  // The news must follow the reading, as it changes lists that are already there.
  const state = renderInApp(<></>, { before: [...read, ...news] }).state();
  expect([isSensorDeletable(1)(state), isPowertrainDeletable('2')(state)]).toEqual([ofSensor, ofPowertrain]);
});
