/*
 * Mounts the waiting component on a screen that can be covered and shown again, feeds list answers
 * to the store and watches the progress bar and what the host is told.
 */
import { act } from '@testing-library/react-native';
import { coveredScreen } from '@/test/coveredScreen';
import { renderInApp } from '@/test/render';
import { DeviceAndGroupListActions as Actions } from './actions';
import { WaitForWholeDeviceListLoad } from './WaitForWholeDeviceListLoad';

const wait = () => {
  const heard: boolean[] = [];
  const host = coveredScreen(
    <WaitForWholeDeviceListLoad setDeviceListLoaded={isLoaded => void heard.push(isLoaded)} />,
  );
  const { dispatch, state } = renderInApp(host.screen);
  // Both lists answer with no entries: an empty list is still a loaded one.
  const load = () =>
    act(() => {
      dispatch(Actions.getDeviceList('acme'));
      dispatch(Actions.getGroupList('acme'));
      dispatch(Actions.handleGroupListSuccess({ results: [] }));
      dispatch(Actions.handleDeviceListSuccess({ results: [] }));
    });
  return { heard, load, show: host.show, isSpinning: () => state().framework.progressBar.length > 0 };
};

test('the spinner covers the screen until every sensor is known', () => {
  const { heard, load, isSpinning } = wait();
  expect(isSpinning()).toBe(true);
  load();
  expect(isSpinning()).toBe(false);
  // The host hears the state at mount and then only its change, not each step between.
  expect(heard).toEqual([false, true]);
});

test('whoever goes on to another screen meanwhile leaves no spinner behind', () => {
  const { load, show, isSpinning } = wait();
  show(false);
  expect(isSpinning()).toBe(false);
  show(true);
  expect(isSpinning()).toBe(true);
  show(false);
  // Loading ends while the screen is covered, so coming back mustn't start the spinner again.
  load();
  show(true);
  expect(isSpinning()).toBe(false);
});
