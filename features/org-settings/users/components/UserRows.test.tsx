import { act, fireEvent, screen } from '@testing-library/react-native';
import { fromTheTop } from '@/test/fromTheTop';
import { renderInApp } from '@/test/render';
import { sampleUser } from '../../testing/sampleUser';
import { addUserInUserList, FetchUsersActions, updateUserInUserList } from '../actions';
import { UserRows } from './UserRows';

const named = (id: string, name: string) => sampleUser(id, { name });

const names = () => fromTheTop(/^(Zoe|Bea|Cleo|Abe)$/);

test('a press opens the card of the one who stood there, whoever is renamed or invited meanwhile', () => {
  const users = [named('1', 'Adam'), named('2', 'Bea'), named('3', 'Cleo')];
  const { dispatch, state } = renderInApp(<UserRows searchedText="" />, {
    before: [FetchUsersActions.usersListSuccess(users)],
  });
  act(() => {
    dispatch(updateUserInUserList([{ id: '1', name: 'Zoe' }]));
    dispatch(addUserInUserList([named('4', 'Abe')]));
  });
  expect(names()).toEqual(['Zoe', 'Bea', 'Cleo', 'Abe']);
  fireEvent.press(screen.getByText('Bea'));
  const open = state().features.orgSettings.users.usersList.filteredUsers?.filter(({ isExpanded }) => isExpanded);
  expect(open).toMatchObject([{ name: 'Bea' }]);
  expect(names()).toEqual(['Zoe', 'Bea', 'Cleo', 'Abe']);
  act(() => dispatch(FetchUsersActions.usersListSuccess([named('4', 'Abe'), ...users.slice(1), named('1', 'Zoe')])));
  expect(names()).toEqual(['Zoe', 'Bea', 'Cleo', 'Abe']);
});
