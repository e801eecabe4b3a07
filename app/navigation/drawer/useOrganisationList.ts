import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { ACCEPT_INVITE_STATUS } from '@/features/auth/public';
import { OrgListActions, selectOrgList } from '@/features/organisation/public';
import { storeOfflineOrgList } from '@/framework/offline/storeOfflineOrgList';

export const useOrganisationList = () => {
  const dispatch = useAppDispatch();
  const { status, orgList } = useAppSelector(selectOrgList);
  // The list changes as soon as the invitation is accepted, and is fetched then.
  const isAccepting = useAppSelector(
    state => state.features.auth.login.acceptInviteStatus === ACCEPT_INVITE_STATUS.PASSWORD_VALIDATED,
  );
  useEffect(() => {
    if (isAccepting) return;
    if (status === 'INIT') {
      console.info('fetchOrgList called from DrawerStackScreen');
      dispatch(OrgListActions.fetchOrgList());
    }
    if (status === 'SUCCESS') storeOfflineOrgList(orgList);
  }, [status, orgList, isAccepting, dispatch]);
};
