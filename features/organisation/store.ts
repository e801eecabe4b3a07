// What the store root takes from here: update functions and watchers.
export { orgCreate, subOrgCreate } from './creation/reducer';
export { watchCreateOrgRequest, watchCreateSubOrgRequest } from './creation/sagas/watcher';
export { userSelf } from './currentUser/reducer';
export { watchUserSelfSaga, watchUserUpdateSaga } from './currentUser/sagas/watcher';
export { orgList } from './orgList/reducer';
export { watchOrganisationListSaga } from './orgList/sagas/watcher';
export { orgSelector } from './selection/reducer';
export { watchOrgSelectorSaga } from './selection/sagas/watcher';
export { subOrgListReducer } from './subOrgList/reducer';
export { watchSubOrganisationListSaga } from './subOrgList/sagas/watcher';
