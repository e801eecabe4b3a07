import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectAreUsersRead, selectAreUsersUnread, selectUsers } from '../selectors';
import { FetchUsersActions } from './actions';

/** The organisation's users. */
export const useUsers = () => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const users = useAppSelector(selectUsers);
  const areRead = useAppSelector(selectAreUsersRead);
  const areUnread = useAppSelector(selectAreUsersUnread);
  const ask = () => {
    if (slug) dispatch(FetchUsersActions.getUsersList(slug));
  };
  return { users, areRead, areUnread, ask };
};
