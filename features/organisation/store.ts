// What the store root takes from here: update functions and watchers.
export { orgCreate, subOrgCreate } from './creation/reducer';
export { watchCreateOrgRequest, watchCreateSubOrgRequest } from './creation/saga';
export { userSelf } from './currentUser/reducer';
export { watchUserSelfSaga, watchUserUpdateSaga } from './currentUser/saga';
export { orgList } from './orgList/reducer';
export { watchOrganisationListSaga } from './orgList/saga';
export { orgSelector } from './selection/reducer';
export { watchOrgSelectorSaga } from './selection/saga';
export { subOrgListReducer } from './subOrgList/reducer';
export { watchSubOrganisationListSaga } from './subOrgList/saga';
