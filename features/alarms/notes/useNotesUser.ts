import { useEffect, useState } from 'react';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { isEmailEqual } from '@/core/utils/emails';
import { getSelfEmailId } from '@/core/identity/ownEmail';
import { useUsers } from '@/features/org-settings/views';

const unknown = { currentUserId: '', currentUserName: '', isUnlisted: false };

/** The signed-in user as the organisation lists them: notes carry that id. */
export const useNotesUser = () => {
  const { users, areRead, areUnread, ask } = useUsers();
  const [user, setUser] = useState(unknown);
  useEffect(() => {
    let isOver = false;
    const find = (email = '') => {
      // While the list is read, or read again, whoever was found stays.
      if (isOver || !areRead) return;
      const own = users.find(candidate => isEmailEqual(candidate.email, email));
      if (!own) VTBugsnag.notify('Current user not found in user list having the same email as self email id');
      const found = { currentUserId: own?.id ?? '', currentUserName: own?.first_name ?? '', isUnlisted: !own };
      setUser(before =>
        before.currentUserId === found.currentUserId && before.isUnlisted === found.isUnlisted ? before : found,
      );
    };
    getSelfEmailId().then(find, () => find());
    return () => {
      isOver = true;
    };
  }, [users, areRead]);
  return { ...user, isUnlisted: user.isUnlisted && areRead, areUsersUnread: areUnread, readUsers: ask };
};
