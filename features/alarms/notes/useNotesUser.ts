import { useEffect, useState } from 'react';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { useAppSelector } from '@/core/store';
import { isEmailEqual } from '@/core/utils/emails';
import { getSelfEmailId } from '@/core/identity/ownEmail';
import { selectUsers } from '@/features/org-settings/public';

const unknown = { currentUserId: '', currentUserName: '' };

/** The signed-in user as the organisation lists them: notes carry that id. */
export const useNotesUser = () => {
  const users = useAppSelector(selectUsers);
  const [user, setUser] = useState(unknown);
  useEffect(() => {
    let isOver = false;
    const find = (email = '') => {
      if (isOver) return;
      const own = users.find(candidate => isEmailEqual(candidate.email, email));
      // The list is still on its way.
      if (!own && users.length > 0)
        VTBugsnag.notify('Current user not found in user list having the same email as self email id');
      const found = { currentUserId: own?.id ?? '', currentUserName: own?.first_name ?? '' };
      setUser(before => (before.currentUserId === found.currentUserId ? before : found));
    };
    getSelfEmailId().then(find, () => find());
    return () => {
      isOver = true;
    };
  }, [users]);
  return user;
};
