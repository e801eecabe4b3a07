import { useEffect, useMemo, useState } from 'react';
import { useAppSelector } from '@/core/store';
import { isEmailEqual } from '@/core/utils/emails';
import { getSelfEmailId } from '@/core/identity/ownEmail';
import { selectShownUsers, selectUsers } from '../selectors';

/** The signed-in user's id in the user pool, as the organisation's list has it. */
export const useOwnCognitoUUID = (): string | undefined => {
  // While the users are being read again, only the shown list is filled. Without it the user's own card would show a
  // menu for that time.
  const users = useAppSelector(state => (selectUsers(state).length > 0 ? selectUsers(state) : selectShownUsers(state)));
  const [ownEmail, setOwnEmail] = useState<string>();
  useEffect(() => {
    getSelfEmailId().then(setOwnEmail, () => setOwnEmail(undefined));
  }, []);
  return useMemo(() => users?.find(({ email }) => isEmailEqual(email, ownEmail))?.cognito_uuid, [users, ownEmail]);
};
