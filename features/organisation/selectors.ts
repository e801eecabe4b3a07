// How screens read this feature's state.
import type { RootState } from '@/core/store';

export const selectOrgList = (state: RootState) => state.features.organisations.orgList;
/**
 * The slice and the array inside it share a name: this one unwraps the records from the slice that
 * `selectOrgList` returns.
 */
export const selectOrgs = (state: RootState) => selectOrgList(state).orgList;
export const selectSubOrgList = (state: RootState) => state.features.organisations.subOrgList;
export const selectOrgSelector = (state: RootState) => state.features.organisations.orgSelector;
/**
 * Goes through `selectOrgSelector`, so the slice's path is written once.
 */
export const selectSelectedOrg = (state: RootState) => selectOrgSelector(state).selectedOrg;
export const selectUserSelf = (state: RootState) => state.features.userSelf;
