// What the store root mounts and starts for sign-in, rights and links.
export { ConfigReducer } from './configure/reducer';
export { configureSagas } from './configure/saga';
export { acceptInviteScreenReducer as acceptInviteScreen } from './invite/reducer';
export { acceptInviteSaga } from './invite/saga';
export { universalLinkingReducer } from './links/reducer';
export { watchUniversalLinkingSaga } from './links/saga';
export { loginReducer } from './login/reducer';
export { loginSagas } from './login/saga';
export { provider } from './provider/reducer';
export { watchProviderSaga as authProviderSaga } from './provider/saga';
export { forgotPasswordSubmitReducer } from './resetPassword/reducer';
export { watchForgotPasswordSubmitSaga } from './resetPassword/saga';
export {
  registerReducer,
  verificationReducer,
  verificationEmailReducer,
  verificationEmailReducer as verficationEmailReducer,
} from './signUp/reducer';
export { verificationSagas } from './signUp/mailLink';
export { registerSagas } from './signUp/signUp';
export { watchVerificationEmailSaga } from './signUp/verificationEmail';
