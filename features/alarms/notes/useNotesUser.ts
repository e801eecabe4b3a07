import { useEffect, useState } from 'react';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { isEmailEqual } from '@/core/utils/emails';
import { getSelfEmailId } from '@/core/identity/ownEmail';
import { useUsers } from '@/features/org-settings/views';

const unknown = { currentUserId: '', currentUserName: '' };

/** The signed-in user as the organisation lists them: notes carry that id. */
export const useNotesUser = () => {
  const { users, areUnread, ask } = useUsers();
  const [user, setUser] = useState(unknown);
  useEffect(() => {
    let isOver = false;
    const find = (email = '') => {
      // While the list is read, or read again, whoever was found stays.
      if (isOver || users.length === 0) return;
      const own = users.find(candidate => isEmailEqual(candidate.email, email));
      if (!own) VTBugsnag.notify('Current user not found in user list having the same email as self email id');
      const found = { currentUserId: own?.id ?? '', currentUserName: own?.first_name ?? '' };
      setUser(before => (before.currentUserId === found.currentUserId ? before : found));
    };
    getSelfEmailId().then(find, () => find());
    return () => {
      isOver = true;
    };
  }, [users]);
  return { ...user, areUsersUnread: areUnread, readUsers: ask };
};
