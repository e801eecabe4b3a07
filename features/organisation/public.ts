// What other features and the app may use of the organisations. Components are in views.ts, so that workflows never load the kit.
export { orgCreateActions, subOrgCreateActions } from './creation/actions';
export { createsuborgrules } from './creation/rules';
export { UserSelfActions, UserUpdateActions } from './currentUser/actions';
export type { RoleAction, UserSelfRecord } from './currentUser/types';
export { OrgListActions } from './orgList/actions';
export { findOrgBySlug, getLastSelectedOrg } from './orgList/lookups';
export { OrgSelectActions } from './selection/actions';
export { entryToSelect } from './selection/entryToSelect';
export { getSelectedOrgName } from './selection/getSelectedOrgName';
export * from './selectors';
export { OrgSettingsType } from './settingsScreens';
export type { OrgChoice } from './switchSheet/choice';
export { SubOrgListActions } from './subOrgList/actions';
export type * from './types';
