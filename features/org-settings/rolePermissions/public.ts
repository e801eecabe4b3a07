// The role permission editor's store. No screen mounts it yet: whoever builds one adds these to the store root.
export {
  roleActions,
  ROLES_DETAILS_ACTIONS,
  ROLES_UPDATE_ACTION_TYPES,
  rolesActionsOrg,
  rolesDetailsActions,
  rolesUpdateActions,
} from './actions';
export { rolesActionsOrgReducer as rolesActions, rolesDetails, rolesUpdate } from './reducers';
export { watchActions, watchOrgActions, watchRolesDetails, watchRolesUpdate } from './saga';
export * from './types';
