import { act } from '@testing-library/react-native';
import { datapointActions, DeviceHistoricalDataFetchActions as Latest } from '@/features/device/records/public';
import { renderInApp } from '@/test/render';
import type { DatapointGroup } from './groups';
import { haveListsFailed } from './placeholder';
import { useDatapointLists } from './useDatapointLists';

jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));

const energy = { dpid: 1, dp_name: 'Energy', datapoint_type: 'TVE', sensor_type: 'sns_total_vibration_energy' };

it.each<[string, boolean, DatapointGroup[]]>([
  ['of the chosen sensor types', true, ['TVE']],
  ['of no sensor type, which nobody misses', false, []],
  ['of types that the sensor lacks, which nobody misses', false, ['Battery']],
])('readings %s that the cloud refuses have failed: %s', (_what, hasFailed, selection) => {
  let lists: Parameters<typeof haveListsFailed>[0] | undefined;
  const Tab = () => {
    lists = useDatapointLists(7, selection);
    return null;
  };
  const { dispatch, dispatched } = renderInApp(<Tab />, { slug: { slug: 'acme' } });
  const answer = (action: Parameters<typeof dispatch>[0]) => act(() => dispatch(action));
  answer(datapointActions.datapointsSuccess([energy], { slug: 'acme', deviceId: 7 }));
  expect(dispatched.at(-1)?.type).toBe(Latest.fetchHistoricalData.type);
  answer(Latest.fetchHistoricalDataFailure('refused'));
  expect(haveListsFailed(lists!)).toBe(hasFailed);
});
