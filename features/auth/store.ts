// What the store root mounts and starts for sign-in, rights and links.
import { idleWatcher } from '@/core/sagas/idleWatcher';

export { ConfigReducer } from './configure/reducer';
export { acceptInviteScreenReducer as acceptInviteScreen } from './invite/reducer';
export { universalLinkingReducer } from './links/reducer';
export { loginReducer } from './login/reducer';
export { provider } from './provider/reducer';
export { forgotPasswordSubmitReducer } from './resetPassword/reducer';
export { registerReducer, verificationReducer, verificationEmailReducer, verificationEmailReducer as verficationEmailReducer } from './signUp/reducer';

export const configureSagas = idleWatcher;
export const loginSagas = idleWatcher;
export const registerSagas = idleWatcher;
export const verificationSagas = idleWatcher;
export const acceptInviteSaga = idleWatcher;
export const authProviderSaga = idleWatcher;
export const watchForgotPasswordSubmitSaga = idleWatcher;
export const watchVerificationEmailSaga = idleWatcher;
export const watchUniversalLinkingSaga = idleWatcher;
