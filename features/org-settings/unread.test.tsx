// Lists that could not be read are asked for again where they are missing.
import { act, fireEvent, screen } from '@testing-library/react-native';
import { DeviceAndGroupListActions, MergedAssetListActions } from '@/features/device/assets/public';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { newsMissed } from '@/core/channels/missedNews';
import { reloading } from '@/core/reducer';
import { renderInApp } from '@/test/render';
import { OrphanGroupActions } from './groupsWithoutUsers/actions';
import { useGroupsWithoutUsers } from './groupsWithoutUsers/useGroupsWithoutUsers';
import { FetchUsersActions } from './users/actions';
import { UnreadUsers } from './users/components/UnreadUsers';

const slug = { slug: 'acme' };

test('users that could not be read are asked for again, and nothing is said while they are on their way', () => {
  const before = [FetchUsersActions.getUsersList('acme'), FetchUsersActions.usersListFailure()];
  const { dispatched } = renderInApp(<UnreadUsers />, { before, slug });
  screen.getByText('The users could not be loaded.');
  fireEvent.press(screen.getByText('Retry'));
  expect(dispatched).toEqual([FetchUsersActions.getUsersList('acme')]);
  expect(screen.queryByText('Retry')).toBeNull();
});

const Groups = () => {
  const { isEmpty, isUnread, askAgain } = useGroupsWithoutUsers();
  return <VTButton onPress={askAgain}>{isUnread ? 'unread' : isEmpty ? 'empty' : 'waiting'}</VTButton>;
};

test('groups whose names could not be read are not taken for none', () => {
  const { dispatch, dispatched } = renderInApp(<Groups />, { slug });
  act(() => dispatch(OrphanGroupActions.orphanGroupListSuccess([{ id: 7 }])));
  act(() => dispatch(DeviceAndGroupListActions.getGroupList('acme')));
  screen.getByText('waiting');
  act(() => dispatch(DeviceAndGroupListActions.handleGroupListFailure('')));
  dispatched.length = 0;
  fireEvent.press(screen.getByText('unread'));
  expect(dispatched).toEqual([MergedAssetListActions.assetListFetch('acme')]);
});

test('groups without users are read again, quietly, after changes were missed', () => {
  const { dispatch, dispatched } = renderInApp(<Groups />, {
    before: [OrphanGroupActions.orphanGroupListSuccess([{ id: 7 }])],
    slug,
  });
  act(() => dispatch(OrphanGroupActions.orphanGroupListSuccess([{ id: 7 }])));
  dispatched.length = 0;
  act(() => dispatch(newsMissed()));
  expect(dispatched).toContainEqual(reloading(OrphanGroupActions.getOrphanGroupList('acme')));
});
