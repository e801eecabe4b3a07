/*
 * Renders an empty component that calls useFirstGroup and checks which group path the powertrain
 * form then holds. Each case loads the groups and one device at the open path into the store, so
 * the hook finds its data on the first render.
 */
import { DeviceAndGroupListActions as Lists, MergedAssetListActions as Merged } from '@/features/device/assets/public';
import { renderInApp } from '@/test/render';
import { sampleDevice, sampleGroup } from '@/test/sampleSite';
import { selectPowertrainForm } from '../selectors';
import { useFirstGroup } from './useLoading';

const Editor = () => {
  useFirstGroup();
  return null;
};
/**
 * Group 20 sits under group 1, so its path 1.20 begins with the text of machine 1.2 without lying
 * inside it. Comparing paths as plain text would wrongly refuse it.
 */
const groups = [
  sampleGroup(1),
  sampleGroup(2, '1', { is_powertrain: true }),
  sampleGroup(3, '1.2', { is_asset: true }),
  sampleGroup(20, '1'),
];

it.each([
  ['a group', '1', '1'],
  ['a group whose id begins like that of a machine', '1.20', '1.20'],
  ['a machine', '1.2', undefined],
  ['a component of a machine', '1.2.3', undefined],
  ['the top', '', undefined],
])('while the device list shows %s (%s), a new powertrain is put into %s', (_, open, target) => {
  const before = [
    Lists.getGroupList('acme'),
    Lists.handleGroupListSuccess({ results: groups }),
    Lists.handleDeviceListSuccess({ results: [sampleDevice(1, open)] }),
    Merged.assetListSetCurrentFQDGPath(open),
  ];
  const { state } = renderInApp(<Editor />, { before });
  expect(selectPowertrainForm(state()).fqdgPath.value).toBe(target);
});
