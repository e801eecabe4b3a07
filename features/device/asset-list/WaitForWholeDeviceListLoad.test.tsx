import { act } from '@testing-library/react-native';
import { REMOVE_PROGRESS_BAR_FOR, SHOW_PROGRESS_BAR_FOR } from '@/core/feedback/progress';
import { renderInApp } from '@/test/render';
import { DeviceAndGroupListActions as Actions } from './actions';
import { WaitForWholeDeviceListLoad } from './WaitForWholeDeviceListLoad';

const wait = (showModalProgressSpinner: boolean) => {
  const heard: boolean[] = [];
  const { dispatch, dispatched, unmount } = renderInApp(
    <WaitForWholeDeviceListLoad showModalProgressSpinner={showModalProgressSpinner} setDeviceListLoaded={isLoaded => void heard.push(isLoaded)} />,
  );
  const spinner = () => dispatched.map(({ type }) => type).filter(type => type.startsWith('FRAMEWORK/'));
  const load = () =>
    act(() => {
      dispatch(Actions.getDeviceList('acme'));
      dispatch(Actions.getGroupList('acme'));
      dispatch(Actions.handleGroupListSuccess({ results: [] }));
      dispatch(Actions.handleDeviceListSuccess({ results: [] }));
    });
  return { heard, spinner, load, unmount };
};

test('the spinner covers the screen until every sensor is known, or until the screen goes', () => {
  const { heard, spinner, load } = wait(true);
  expect(spinner()).toEqual([SHOW_PROGRESS_BAR_FOR]);
  load();
  expect(spinner()).toEqual([SHOW_PROGRESS_BAR_FOR, REMOVE_PROGRESS_BAR_FOR]);
  expect(heard).toEqual([false, true]);

  const left = wait(true);
  left.unmount();
  expect(left.spinner()).toEqual([SHOW_PROGRESS_BAR_FOR, REMOVE_PROGRESS_BAR_FOR]);
});

test('a host that shows its own progress is told, and nothing covers it', () => {
  const { heard, spinner, load } = wait(false);
  load();
  expect(spinner()).toEqual([]);
  expect(heard).toEqual([false, true]);
});
