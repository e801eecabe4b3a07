/*
 * Checks how the notes screen depends on the list of the organisation's users. Each test opens the
 * screen after that list has failed to load, then plays the answers by dispatching the actions
 * itself. What the screen does is read from the visible texts and from the actions it dispatched
 * in return.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ScreenProps } from '@/core/navigation';
import { FetchUsersActions, type OrgUserRecord } from '@/features/org-settings/public';
import { quieten } from '@/test/quietConsole';
import { renderInApp } from '@/test/render';
import { AlarmNotesActions } from './actions';
import { AlarmNotesScreen } from './AlarmNotesScreen';

// The screen finds the current user by this address, so ada counts as listed and bob does not.
jest.mock('@/core/identity/ownEmail', () => ({ getSelfEmailId: async () => 'ada@acme.test' }));

quieten('error');

const { getUsersList, usersListFailure, usersListSuccess } = FetchUsersActions;
const ada = { id: 'u1', email: 'ada@acme.test', first_name: 'Ada' } as OrgUserRecord;

const open = () => {
  const params = { alarmId: 7, alarmName: 'Noise', selectedAlarmPhase: 'active_alarms' };
  const props = { route: { params } } as unknown as ScreenProps<'AlarmNotesScreen'>;
  const app = renderInApp(<AlarmNotesScreen {...props} />, { before: [usersListFailure()], slug: { slug: 'acme' } });
  // Taking everything out of the log makes each call count only what was dispatched since the call
  // before it.
  const asked = (type: string) => app.dispatched.splice(0).filter(action => action.type === type).length;
  return { ...app, asked };
};

it('notes wait for the users of the organisation: a list that could not be read is asked for again', async () => {
  const { asked, dispatch } = open();
  act(() => dispatch(getUsersList('acme')));
  expect(screen.queryByText('Retry')).toBeNull();
  act(() => dispatch(usersListFailure()));
  // The count is thrown away: it only empties the log, so that the list asked for by the test
  // itself is not taken for the one asked for by the button.
  asked(getUsersList.type);
  fireEvent.press(screen.getByText('Retry'));
  expect(asked(getUsersList.type)).toBe(1);
  await act(async () => dispatch(usersListSuccess([ada])));
  expect(asked(AlarmNotesActions.fetchAlarmNotes.type)).toBe(1);
  // A later reading of the same users must not fetch the notes a second time.
  await act(async () => dispatch(getUsersList('acme')));
  await act(async () => dispatch(usersListSuccess([ada])));
  expect(asked(AlarmNotesActions.fetchAlarmNotes.type)).toBe(0);
});

it('somebody whom the list of users lacks is told so, and can have it read again', async () => {
  const { asked, dispatch } = open();
  // First nobody at all, then a list with somebody else's address: both lack the current user and
  // must look the same.
  for (const users of [[], [{ ...ada, email: 'bob@acme.test' }]]) {
    await act(async () => dispatch(getUsersList('acme')));
    expect(screen.queryByText('Retry')).toBeNull();
    await act(async () => dispatch(usersListSuccess(users)));
    expect(screen.getByText(/Only users of this organization/)).toBeTruthy();
    asked(getUsersList.type);
    fireEvent.press(screen.getByText('Retry'));
    expect(asked(getUsersList.type)).toBe(1);
  }
  // Once the user is listed, the notice goes and the notes are fetched without another press.
  await act(async () => dispatch(usersListSuccess([ada])));
  expect(screen.queryByText(/Only users of this organization/)).toBeNull();
  expect(asked(AlarmNotesActions.fetchAlarmNotes.type)).toBe(1);
});
