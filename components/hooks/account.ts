// What the kit reads of the signed-in user and the organisation, whose records belong to the features.
import type { RootState } from '@/core/store';

type Self = { role?: { name?: string }; email?: string } | null;
type FeatureEntry = { suborg_uuid: string; features: readonly { unique_name: string; feature_config: string }[] };
type FeatureConfig = { status: string; featureConfig?: readonly FeatureEntry[] };
type SelectedOrg = { org_uuid?: string } | null;

const selfOf = (state: RootState) => state.features.userSelf.self as Self;

export const selectRoleName = (state: RootState) => selfOf(state)?.role?.name;
export const selectOwnEmail = (state: RootState) => selfOf(state)?.email;
export const selectSelectedOrg = (state: RootState) => state.features.organisations.orgSelector.selectedOrg as SelectedOrg;
export const selectSubOrgs = (state: RootState) => state.features.organisations.subOrgList;
export const selectFeatureConfig = (state: RootState) => state.features.orgSettings.getFeatureConfig as FeatureConfig;
