// What the store root takes from here: update functions and watchers.
import { idleSlice } from '@/core/reducer';
import { idleWatcher } from '@/core/sagas/idleWatcher';

export const org = idleSlice({ status: 'INIT' });
export const usersList = idleSlice({ status: 'INIT' });
export const rolesList = idleSlice({ status: 'INIT' });
export const alertBillingUpdate = idleSlice({ status: 'INIT' });
export const inviteUser = idleSlice({ status: 'INIT' });
export const userGroupList = idleSlice({ status: 'INIT' });
export const orphanGroupList = idleSlice({ status: 'INIT' });
export const getFeatureConfigReducer = idleSlice({ status: 'INIT' });

export const watchOrgUpdate = idleWatcher;
export const watchFetchOrphanGroupsSaga = idleWatcher;
export const watchSetUserToGroupSaga = idleWatcher;
export const watchGetFeatureConfig = idleWatcher;
export const watchRolesList = idleWatcher;
export const watchInviteUser = idleWatcher;
export const watchAlertBillingUpdateSaga = idleWatcher;
export const watchUsersGroupListSaga = idleWatcher;
export const watchSetGroupToUserSaga = idleWatcher;
export const watchBlockUser = idleWatcher;
export const watchChangeRole = idleWatcher;
export const watchFetchUsers = idleWatcher;
export const watchRemoveUser = idleWatcher;
export const resendUserInviteWatching = idleWatcher;
export const watchRemoveUserFromSubOrgSaga = idleWatcher;
