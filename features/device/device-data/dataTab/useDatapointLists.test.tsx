import { NavigationContext, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import { datapointActions, DeviceHistoricalDataFetchActions as Readings } from '@/features/device/records/public';
import { renderInApp } from '@/test/render';
import { allGroups } from './groups';
import { useDatapointLists } from './useDatapointLists';

const Tab = () => {
  useDatapointLists(7, allGroups);
  return null;
};

it('the latest readings that could not be read are asked for again when the user comes back', () => {
  let isFocused = true;
  const listeners = new Set<() => void>();
  const navigation = {
    isFocused: () => isFocused,
    addListener: (_: string, listener: () => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  } as unknown as NavigationProp<ParamListBase>;
  const show = (isShown: boolean) =>
    act(() => {
      isFocused = isShown;
      listeners.forEach(tell => tell());
    });
  const { dispatch, dispatched } = renderInApp(
    <NavigationContext value={navigation}>
      <Tab />
    </NavigationContext>,
    { slug: { slug: 'acme' } },
  );
  const asked = () => dispatched.splice(0).filter(({ type }) => type === Readings.fetchHistoricalData.type).length;
  act(() => dispatch(datapointActions.datapointsSuccess([])));
  expect(asked()).toBe(1);
  act(() => dispatch(Readings.fetchHistoricalDataFailure('No')));
  show(false);
  expect(asked()).toBe(0);
  show(true);
  expect(asked()).toBe(1);
});
