// What the store root takes from here: update functions and watchers.
export { orgCreate, subOrgCreate } from './creation/reducer';
export { watchCreateOrgRequest, watchCreateSubOrgRequest } from './creation/saga';
export { userSelf, watchUserSelfSaga, watchUserUpdateSaga } from './currentUser/currentUser';
export { orgList, watchOrganisationListSaga } from './orgList/organisations';
export { orgSelector } from './selection/reducer';
export { watchOrgSelectorSaga } from './selection/saga';
export { subOrgListReducer, watchSubOrganisationListSaga } from './subOrgList/subOrganisations';
