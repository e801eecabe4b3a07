// Without the service's own list an edit has nothing to be compared with, and could not be sent.
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectAreUsersUnread, selectUserGroups } from '../../selectors';
import { UserGroupListActions } from '../../userGroups/userGroups';
import { FetchUsersActions } from '../actions';

export const UnreadUsers = () => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const areUsersUnread = useAppSelector(selectAreUsersUnread);
  const areGroupsUnread = useAppSelector(state => selectUserGroups(state).status === 'ERROR');
  if (!slug || (!areUsersUnread && !areGroupsUnread)) return null;
  const askAgain = () => {
    if (areUsersUnread) dispatch(FetchUsersActions.getUsersList(slug));
    if (areGroupsUnread) dispatch(UserGroupListActions.getUserGroupList(slug));
  };
  const what = areUsersUnread ? 'users' : "users' groups";
  return <UnreadNotice text={`The ${what} could not be loaded.`} onRetry={askAgain} />;
};
