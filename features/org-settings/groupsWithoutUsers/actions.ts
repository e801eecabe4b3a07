import { action } from '@/core/sagas/operation';

/** A group of sensors that no user belongs to. */
export interface OrphanGroupRecord {
  id: number | string;
}

export interface UsersOfGroupRequest {
  slug: string;
  /** The group's id. */
  id: string;
  associate: string[];
  dissociate: string[];
}

export const OrphanGroupActions = {
  getOrphanGroupList: action('FEATURES/ORG_SETTINGS/GROUPS/FETCH_ORPHAN_GROUP_LIST', (slug: string) => ({ slug })),
  orphanGroupListSuccess: action(
    'FEATURES/ORG_SETTINGS/GROUPS/FETCH_ORPHAN_GROUP_LIST/SUCCESS',
    (data: OrphanGroupRecord[]) => ({ data }),
  ),
  orphanGroupListFailure: action('FEATURES/ORG_SETTINGS/GROUPS/FETCH_ORPHAN_GROUP_LIST/FAILURE'),
  resetOrphanGroupList: action('FEATURES/ORG_SETTINGS/GROUPS/FETCH_ORPHAN_GROUP_LIST/RESET'),
};

export const SetUserToGroupActions = {
  setUserToGroup: action('FEATURES/ORG_SETTINGS/GROUPS/SET_USER_TO_GROUP', (payload: UsersOfGroupRequest) => ({
    payload,
  })),
  setUserToGroupSuccess: action('FEATURES/ORG_SETTINGS/GROUPS/SET_USER_TO_GROUP/SUCCESS'),
  setUserToGroupFailure: action('FEATURES/ORG_SETTINGS/GROUPS/SET_USER_TO_GROUP/FAILURE'),
};

export const OrphanGroupActionTypes = {
  FETCH_ORPHAN_GROUP_LIST: OrphanGroupActions.getOrphanGroupList.type,
  FETCH_ORPHAN_GROUP_SUCCESS: OrphanGroupActions.orphanGroupListSuccess.type,
  FETCH_ORPHAN_GROUP_FAILURE: OrphanGroupActions.orphanGroupListFailure.type,
  RESET_ORPHAN_GROUP: OrphanGroupActions.resetOrphanGroupList.type,
} as const;

export const SetUserToGroupActionTypes = {
  SET_USER_TO_GROUP: SetUserToGroupActions.setUserToGroup.type,
  SET_USER_TO_GROUP_SUCCESS: SetUserToGroupActions.setUserToGroupSuccess.type,
  SET_USER_TO_GROUP_FAILURE: SetUserToGroupActions.setUserToGroupFailure.type,
} as const;
