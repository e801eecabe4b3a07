// What the kit reads of the signed-in user and the organisation, whose records belong to the features.
import type { RootState } from '@/core/store';

export const selectRoleName = (state: RootState) => state.features.userSelf.self.role?.name;
export const selectOwnEmail = (state: RootState) => state.features.userSelf.self.email;
export const selectSelectedOrg = (state: RootState) => state.features.organisations.orgSelector.selectedOrg;
export const selectSubOrgs = (state: RootState) => state.features.organisations.subOrgList;
export const selectFeatureConfig = (state: RootState) => state.features.orgSettings.getFeatureConfig;
