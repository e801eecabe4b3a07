// What other features and the app's shell may use of sign-in, rights and links. Components: see views.ts.
export { rbacPermission } from './permissions/reducer';

export { CONFIGURE_ACTIONS, configureActions } from './configure/actions';
export { ACCEPT_INVITE_ACTIONS, acceptInviteActions, AcceptInviteScreenActions } from './invite/actions';
export { RESET_PASSWORD_ACTION, resetPasswordActions } from './invite/passwordActions';
export { ACCEPT_INVITE_STATUS } from './invite/types';
export { UniversalLinkingActions, UniversalLinkingActionTypes } from './links/actions';
export type { UniversalLinkingState } from './links/reducer';
export { LOGIN_ACTIONS, loginActions, RBAC_ACTIONS, rbacActions } from './login/actions';
export type { LoginState, LoginStatus } from './login/types';
export { AUTH_PROVIDER_ACTIONS, AuthProviderActions } from './provider/actions';
export { PROVIDER_STATUS } from './provider/reducer';

export { getQueryVariable } from './links/query';
