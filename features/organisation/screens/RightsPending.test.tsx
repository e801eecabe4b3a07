import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderInApp } from '@/test/render';
import { UserSelfActions } from '../currentUser/actions';
import { RightsPending } from './RightsPending';

it('shows that the rights are on their way, and offers to ask again once that has failed', () => {
  const { dispatch, dispatched } = renderInApp(<RightsPending />, { slug: { slug: 'acme' } });
  expect(screen.getByRole('progressbar')).toBeTruthy();
  // Dispatched by hand, the failure sets the status that the component reads, with no service
  // involved.
  act(() => dispatch(UserSelfActions.fetchSelfFailure('')));
  fireEvent.press(screen.getByText('Retry'));
  expect(dispatched.at(-1)).toEqual(UserSelfActions.fetchSelf('acme'));
});
