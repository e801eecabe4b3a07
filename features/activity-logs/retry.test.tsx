/*
 * Checks which page useActivityLogs asks for on a retry. A small component exposes the hook's
 * fetchNextPage and retry as buttons, and the test plays the service by dispatching successes and
 * failures itself, then reads the last dispatched action.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { newsMissed } from '@/core/channels/missedNews';
import { renderInApp } from '@/test/render';
import { ActivityLogsActions as Actions } from './logs';
import { useActivityLogs } from './useActivityLogs';

const Logs = () => {
  const { fetchNextPage, retry } = useActivityLogs({});
  return (
    <>
      <VTButton onPress={fetchNextPage}>More</VTButton>
      <VTButton onPress={retry}>Retry</VTButton>
    </>
  );
};

const entry = { message: 'a', resource_name: '', app_feature: '', username: '', timestamp: 1 };

test('a retry asks for what failed: a further page, or the first one after a lost network', () => {
  const { dispatch, dispatched } = renderInApp(<Logs />, { slug: { slug: 'acme' } });
  const press = (text: string) => fireEvent.press(screen.getByText(text));
  // The failure has to come before the press, since the retry is meant to repeat what failed.
  const pageAfterRetry = () => {
    act(() => dispatch(Actions.fetchAllActivitiesFailure()));
    press('Retry');
    return dispatched.at(-1);
  };
  // One page of 100 out of 300 is loaded, so there is a page 2 for the More button to request.
  act(() => dispatch(Actions.fetchAllActivitiesSuccess({ page: 1, page_size: 100, total: 300, results: [entry] })));
  press('More');
  expect(pageAfterRetry()).toMatchObject({ payload: { page: 2 } });
  // After missed news the same failure and press lead to page 1 instead of page 2.
  act(() => dispatch(newsMissed()));
  expect(pageAfterRetry()).toMatchObject({ payload: { page: 1 } });
});
