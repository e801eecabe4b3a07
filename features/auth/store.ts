// What the store root mounts and starts for sign-in, rights and links.
import { idleWatcher } from '@/core/sagas/idleWatcher';

export { ConfigReducer } from './configure/reducer';
export { configureSagas } from './configure/sagas';
export { acceptInviteScreenReducer as acceptInviteScreen } from './invite/reducer';
export { universalLinkingReducer } from './links/reducer';
export { watchUniversalLinkingSaga } from './links/saga';
export { loginReducer } from './login/reducer';
export { loginSagas } from './login/sagas/watcher';
export { provider } from './provider/reducer';
export { watchProviderSaga as authProviderSaga } from './provider/saga';
export { forgotPasswordSubmitReducer } from './resetPassword/reducer';
export { registerReducer, verificationReducer, verificationEmailReducer, verificationEmailReducer as verficationEmailReducer } from './signUp/reducer';

export const registerSagas = idleWatcher;
export const verificationSagas = idleWatcher;
export const acceptInviteSaga = idleWatcher;
export const watchForgotPasswordSubmitSaga = idleWatcher;
export const watchVerificationEmailSaga = idleWatcher;
