import { act } from '@testing-library/react-native';
import { datapointActions, DeviceHistoricalDataFetchActions as Readings } from '@/features/device/records/public';
import { coveredScreen } from '@/test/coveredScreen';
import { renderInApp } from '@/test/render';
import { allGroups } from './groups';
import { useDatapointLists } from './useDatapointLists';

const Tab = () => {
  useDatapointLists(7, allGroups);
  return null;
};

it('the latest readings that could not be read are asked for again when the user comes back', () => {
  const { screen, show } = coveredScreen(<Tab />);
  const { dispatch, dispatched } = renderInApp(screen, { slug: { slug: 'acme' } });
  const asked = () => dispatched.splice(0).filter(({ type }) => type === Readings.fetchHistoricalData.type).length;
  act(() => dispatch(datapointActions.datapointsSuccess([])));
  expect(asked()).toBe(1);
  act(() => dispatch(Readings.fetchHistoricalDataFailure('No')));
  show(false);
  expect(asked()).toBe(0);
  show(true);
  expect(asked()).toBe(1);
});
