/*
 * Draws the real tree inside a host component and drives it with store actions and fake time,
 * since the automatic selection in useAutoSelection waits for a timer. Each check reads two things
 * together: the powertrain's id in the store and the path last reported through the callback. They
 * are set by separate calls, so both must change and both must be cleared.
 */
import { act } from '@testing-library/react-native';
import { useState } from 'react';
import { SlugContext } from '@/core/contexts';
import { DeviceAndGroupListActions as Lists, MergedAssetListActions as Merged } from '@/features/device/assets/public';
import { renderInApp } from '@/test/render';
import { sampleDevice, sampleGroup } from '@/test/sampleSite';
import { PTSelectorTreeView } from './PTSelectorTreeView';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const machine = { is_powertrain: true, device_ids: [1] };
/**
 * Group 1 is no powertrain itself, so the first one is found a level lower, at group 2.
 */
const groups = [sampleGroup(1, '', { device_ids: [1] }), sampleGroup(2, '1', machine), sampleGroup(3, '1', machine)];
const answers = (results = groups) => [
  Lists.getGroupList('acme'),
  Lists.handleGroupListWithExtraDataSuccess({ results }),
  Lists.handleDeviceListSuccess({ results: [sampleDevice(1, '1.2')] }),
];

const open = () => {
  let path = '';
  let switchTo = (_slug: string) => {};
  const Host = () => {
    const [slug, setSlug] = useState('acme');
    switchTo = setSlug;
    return (
      <SlugContext value={{ slug }}>
        <PTSelectorTreeView navigation={navigation} setSelectedPowertrainName={tell} />
      </SlugContext>
    );
  };
  const tell = (text: string) => {
    path = text;
  };
  const drawn = renderInApp(<Host />, { before: answers() });
  return {
    selection: () => [drawn.state().features.devices.powertrainsScreen.selectedPowertrain?.id, path],
    wait: (ms: number) => act(() => jest.advanceTimersByTime(ms)),
    hear: (...actions: Parameters<typeof drawn.dispatch>[0][]) => act(() => actions.forEach(drawn.dispatch)),
    switchTo: (slug: string) => act(() => switchTo(slug)),
  };
};
/**
 * Declared after open, which is fine: Host reads it only when a test draws it.
 */
const navigation = { navigate: () => {} };

test('the first powertrain is selected once the tree has settled, and the next one when it is deleted', () => {
  const { selection, wait, hear } = open();
  // One millisecond short of the wait, so nothing may be chosen yet.
  wait(199);
  expect(selection()).toEqual([undefined, '']);
  wait(1);
  expect(selection()).toEqual(['2', 'Group 1 > Group 2']);

  // The id stays, but a changed name makes isSameMachine fail, so the powertrain is chosen again
  // and the path follows.
  hear(Merged.updateGroupInList([{ ...groups[1]!, name: 'Mill' }]));
  wait(200);
  expect(selection()).toEqual(['2', 'Group 1 > Mill']);

  hear(Merged.deleteGroupFromList([{ fq_dg_path: '1.2' }]));
  wait(200);
  expect(selection()).toEqual(['3', 'Group 1 > Group 3']);
});

test('another organisation starts without a selection, and gets the first powertrain of its own tree', () => {
  const { selection, wait, hear, switchTo } = open();
  wait(200);
  switchTo('beta');
  expect(selection()).toEqual([undefined, '']);
  // With no groups left there is nothing to choose, and the choice stays pending for the next
  // list.
  hear(Merged.assetListReset());
  wait(200);
  expect(selection()).toEqual([undefined, '']);
  hear(...answers([sampleGroup(9, '', machine)]));
  wait(200);
  expect(selection()).toEqual(['9', 'Group 9']);
});
