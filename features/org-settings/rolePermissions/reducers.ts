import { reducerOf } from '@/core/reducer';
import { roleActions, rolesActionsOrg, rolesDetailsActions, rolesUpdateActions } from './actions';
import { countColumns, matrixOf, ungranted, withSwitched } from './matrix';
import {
  ROLES_ACTIONS_STATUS,
  ROLES_DETAILS_STATUS,
  ROLES_ORG_ACTIONS_STATUS,
  ROLES_UPDATE_STATUS,
  type PermissionEntry,
  type RolesActionsState,
  type RolesDetailsState,
  type RolesUpdateState,
} from './types';

const initialDetails: RolesDetailsState = { status: ROLES_DETAILS_STATUS.INIT, RolesDetailsData: [] };

export const rolesDetails = reducerOf(initialDetails, on => {
  const { fetchRolesDetails, fetchRolesDetailsSuccess, fetchRolesDetailsFailure, resetRolesDetails } =
    rolesDetailsActions;
  on([fetchRolesDetails, resetRolesDetails], state => ({ ...state, status: ROLES_DETAILS_STATUS.INIT }));
  on(fetchRolesDetailsSuccess, (_, { payload }) => ({ status: ROLES_DETAILS_STATUS.READY, RolesDetailsData: payload }));
  on(fetchRolesDetailsFailure, state => ({ ...state, status: ROLES_DETAILS_STATUS.ERROR }));
});

const initialActions: RolesActionsState = {
  statusOrgActions: ROLES_ORG_ACTIONS_STATUS.INIT,
  statusRoleActions: ROLES_ACTIONS_STATUS.INIT,
  rolesPermissions: [],
};

/** Before the role's own actions have arrived there is nothing to switch. */
const switchEntries = (
  state: RolesActionsState,
  allow: boolean,
  isMeant: (entry: PermissionEntry, resource: string) => boolean,
): RolesActionsState => {
  if (Array.isArray(state.rolesPermissions)) return state;
  const groupsResourceType = withSwitched(state.rolesPermissions.groupsResourceType, allow, isMeant);
  return {
    ...state,
    ...countColumns(groupsResourceType),
    rolesPermissions: { ...state.rolesPermissions, groupsResourceType },
  };
};

export const rolesActionsOrgReducer = reducerOf(initialActions, on => {
  on(rolesActionsOrg.fetchRolesOrgList, state => ({
    ...state,
    statusOrgActions: ROLES_ORG_ACTIONS_STATUS.FETCHING_ROLES_ORG_ACTIONS_LIST,
  }));
  on(rolesActionsOrg.fetchRolesOrgSuccess, (state, { payload }) => ({
    ...state,
    statusOrgActions: ROLES_ORG_ACTIONS_STATUS.READY,
    rolesPermissions: ungranted(payload),
  }));
  on(rolesActionsOrg.fetchRolesOrgFailure, state => ({ ...state, statusOrgActions: ROLES_ORG_ACTIONS_STATUS.ERROR }));
  on(rolesActionsOrg.resetRolesOrg, state => ({
    ...state,
    statusOrgActions: ROLES_ORG_ACTIONS_STATUS.INIT,
    rolesPermissions: [],
  }));

  on(roleActions.fetchRolesActions, state => ({
    ...state,
    statusRoleActions: ROLES_ACTIONS_STATUS.FETCHING_ROLES_ACTIONS_LIST,
  }));
  on(roleActions.fetchRolesActionsSuccess, (state, { payload }) => {
    const { rolesPermissions } = state;
    const entries = Array.isArray(rolesPermissions)
      ? rolesPermissions
      : ungranted(Object.values(rolesPermissions.groupsResourceType).flat());
    const matrix = matrixOf(entries, payload);
    return {
      ...state,
      ...countColumns(matrix.groupsResourceType),
      statusRoleActions: ROLES_ACTIONS_STATUS.READY,
      rolesPermissions: matrix,
    };
  });
  on(roleActions.fetchRolesActionsFailure, state => ({ ...state, statusRoleActions: ROLES_ACTIONS_STATUS.ERROR }));
  on(roleActions.resetRolesActions, state => ({
    ...state,
    statusRoleActions: ROLES_ACTIONS_STATUS.INIT,
    rolesPermissions: [],
  }));

  on(roleActions.resourceTypeAction, (state, { payload }) =>
    switchEntries(state, payload.changeFlag, (_, resource) => resource === payload.resourceType),
  );
  on(roleActions.crudAllActions, (state, { payload }) =>
    switchEntries(
      state,
      payload.changeFlag,
      (entry, resource) => resource !== '' && entry.action_type === payload.actionType,
    ),
  );
  on(roleActions.selectAllActions, (state, { payload }) =>
    switchEntries(state, payload.flag, (entry, resource) => resource !== '' && entry.uuid === payload.id),
  );
  on(roleActions.editRoles, state =>
    Array.isArray(state.rolesPermissions)
      ? state
      : { ...state, rolesPermissions: { ...state.rolesPermissions, edit: true } },
  );
});

const initialUpdate: RolesUpdateState = { status: ROLES_UPDATE_STATUS.INIT, RolesUpdateData: [] };

export const rolesUpdate = reducerOf(initialUpdate, on => {
  const { updateRole, updateRoleSucccess, updateRoleFailure, updateRoleReset } = rolesUpdateActions;
  on([updateRole, updateRoleReset], state => ({ ...state, status: ROLES_UPDATE_STATUS.INIT }));
  on(updateRoleSucccess, (_, { payload }) => ({ status: ROLES_UPDATE_STATUS.READY, RolesUpdateData: payload }));
  on(updateRoleFailure, state => ({ ...state, status: ROLES_UPDATE_STATUS.ERROR }));
});
