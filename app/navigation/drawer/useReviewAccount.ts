// The app store's reviewers sign in on slow networks: no spinner may cover the app for them.
import { useEffect } from 'react';
import { appStoreTestEmail } from '@/core/config/constants';
import { keyDisableModalProgress } from '@/core/config/storageKeys';
import { resetProgress } from '@/core/feedback/progress';
import sessionStore from '@/core/utils/sessionStore';
import { useAppDispatch } from '@/core/store';
import { isEmailEqual } from '@/core/utils/emails';
import { getSelfEmailId } from '@/core/identity/ownEmail';

const dropSpinnersAfterMs = 5000;
const allowSpinnersAfterMs = 9000;

const setDisabled = (isDisabled: boolean) => sessionStore.setItem(keyDisableModalProgress, isDisabled);

export const useReviewAccount = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const dropSpinners = () => {
      setDisabled(true);
      console.warn('Forcefully disabled progress spinner for app store testing user');
      dispatch(resetProgress());
    };
    // Neither timer ends with the drawer: the second one must allow spinners again after the first has switched them
    // off.
    const begin = (email?: string) => {
      if (isEmailEqual(email, appStoreTestEmail)) setTimeout(dropSpinners, dropSpinnersAfterMs);
      setTimeout(() => setDisabled(false), allowSpinnersAfterMs);
    };
    getSelfEmailId().then(begin, () => begin());
    return () => setDisabled(false);
  }, [dispatch]);
};
