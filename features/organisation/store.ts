// What the store root takes from here: update functions and watchers.
import { idleSlice } from '@/core/reducer';
import { idleWatcher } from '@/core/sagas/idleWatcher';

export const orgCreate = idleSlice({ status: 'INIT' });
export const orgList = idleSlice({ status: 'INIT', orgList: [] });
export const subOrgListReducer = idleSlice({ status: 'INIT', subOrgList: [] });
export const subOrgCreate = idleSlice({ status: 'INIT' });
export const orgSelector = idleSlice({ status: 'UNKNOWN', selectedOrg: null });
export const userSelf = idleSlice({ status: 'INIT', self: {} });

export const watchUserSelfSaga = idleWatcher;
export const watchUserUpdateSaga = idleWatcher;
export const watchOrganisationListSaga = idleWatcher;
export const watchSubOrganisationListSaga = idleWatcher;
export const watchOrgSelectorSaga = idleWatcher;
export const watchCreateOrgRequest = idleWatcher;
export const watchCreateSubOrgRequest = idleWatcher;
