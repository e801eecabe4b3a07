// The components of sign-in and rights that other features and the app's shell draw.
export { AcceptInviteHandler } from './invite/AcceptInviteHandler';
export { LogoutHandler } from './logout/LogoutHandler';
