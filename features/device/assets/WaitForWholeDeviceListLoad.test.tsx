import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { showProgressFor, WHOLE_DEVICE_LIST_LOADING_PROCESS_ID } from '@/core/feedback/progress';
import { useAppSelector } from '@/core/store';
import { renderInApp } from '@/test/render';
import { DeviceAndGroupListActions as Actions } from './actions';
import { WaitForWholeDeviceListLoad } from './WaitForWholeDeviceListLoad';

const id = WHOLE_DEVICE_LIST_LOADING_PROCESS_ID;
const Spinner = () => (useAppSelector(state => state.framework.progressBar.includes(id)) ? <Text>Loading</Text> : null);
const isCovered = () => screen.queryByText('Loading') !== null;

const wait = (showModalProgressSpinner: boolean) => {
  const heard: boolean[] = [];
  const host = (
    <WaitForWholeDeviceListLoad
      showModalProgressSpinner={showModalProgressSpinner}
      setDeviceListLoaded={isLoaded => void heard.push(isLoaded)}
    />
  );
  const { dispatch } = renderInApp(
    <>
      <Spinner />
      {host}
    </>,
    { before: [showProgressFor(id)] },
  );
  const load = () =>
    act(() => {
      dispatch(Actions.getDeviceList('acme'));
      dispatch(Actions.getGroupList('acme'));
      dispatch(Actions.handleGroupListSuccess({ results: [] }));
      dispatch(Actions.handleDeviceListSuccess({ results: [] }));
    });
  return { heard, load };
};

test('the spinner covers the screen until every sensor is known', () => {
  const { heard, load } = wait(true);
  expect(isCovered()).toBe(true);
  load();
  expect(isCovered()).toBe(false);
  expect(heard).toEqual([false, true]);
});

test('a host that shows its own progress is told, and what an earlier screen left goes', () => {
  const { heard, load } = wait(false);
  expect(isCovered()).toBe(false);
  load();
  expect(heard).toEqual([false, true]);
});
