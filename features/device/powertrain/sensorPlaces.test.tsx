/*
 * Draws two screens that list sensors, one for a machine and one for choosing a speed source, and
 * lets the sensors report one by one. After each report the labels, read from the top down, must
 * still be in the order 1, 2, 3. Both screens use the same store contents, including a selected
 * powertrain that owns all three sensors.
 */
import { act } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { DeviceAndGroupListActions as Lists, MergedAssetListActions } from '@/features/device/assets/public';
import { fakeCloud } from '@/test/fakeCloud';
import { fromTheTop } from '@/test/fromTheTop';
import { renderInApp } from '@/test/render';
import { sampleDevice } from '@/test/sampleSite';
import { PowertrainsScreenActions } from './overview/selection/actions';
import { SensorListFragment } from './overview/tabs/SensorListFragment';
import { SelectDeviceScreen } from './speedSource/SelectDeviceScreen';

/**
 * Holds only the few navigation members these screens need; addListener returns an unsubscribe
 * function, as effects expect for their cleanup.
 */
const navigation = { addListener: () => () => undefined, isFocused: () => true, navigate: () => undefined } as never;
const sensors = [1, 2, 3].map(id => sampleDevice(id));

test.each<[string, ReactElement]>([
  ['of a machine', <SensorListFragment key="" navigation={navigation} />],
  ['for its speed', <SelectDeviceScreen key="" navigation={navigation} route={{} as never} />],
])('the sensors %s stay in their places while they report', async (_, screen) => {
  fakeCloud.answersAll([]);
  const { dispatch } = renderInApp(screen, {
    slug: { slug: 'acme' },
    before: [
      Lists.handleGroupListSuccess({ results: [] }),
      Lists.handleDeviceListSuccess({ results: sensors }),
      PowertrainsScreenActions.addSelectedPowertrain({ id: '5', device_ids: [1, 2, 3] } as never),
    ],
  });
  // Sensor 3 reports first and then 2, so a list that moved the latest reporter to the top would
  // fail in the first round.
  for (const id of [3, 2]) {
    await act(async () => dispatch(MergedAssetListActions.updateDeviceInAssetList([{ id, last_connected_ts: 1 }])));
    expect(fromTheTop(/^Sensor \d$/)).toEqual(['Sensor 1', 'Sensor 2', 'Sensor 3']);
  }
});
