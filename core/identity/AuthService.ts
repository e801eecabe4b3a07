// The one gateway to the platform's cloud: requests, identity and live data.
// It holds nothing itself, so whoever needs it makes a new one.
import { sendRequest, type QueryRecord } from '@/core/api/restClient';
import { getAPIName } from '@/core/api/services';
import { putFile } from '@/core/api/upload';
import { RedirectionMode } from '@/core/config/enums';
import { keyMQTTConnectionKey } from '@/core/config/storageKeys';
import { describeError } from '@/core/logging/describeError';
import { keyValue } from '@/core/phone/keyValue';
import * as account from './account';
import { registerBroker, topicStream, type TopicStream } from './broker';
import { configureIdentity, isConfigured } from './configuration';
import { getOAuthConfig, openHostedSignIn, urlOpener, type OAuthConfig } from './hostedSignIn';
import { attachIoTPolicy, attachMissingIoTPolicy } from './iotPolicy';
import { revokeEndedSessions } from './endedSessions';
import { listenToRedirects } from './redirects';
import { bearerHeader, getCurrentSession } from './session';
import { completeNewPassword, signIn, startAuthenticatorSetup } from './signIn';
import { leavePhone, signOut } from './signOut';
import { resumeStay } from './stay';
import type { AuthConfiguration, IdentityResult, IdentitySession, IdentityUser, SignUpRecord } from './types';
import { uuidv4 } from './uuid';

type Query = QueryRecord | null;

const messageOf = (error: unknown): string => (error instanceof Error ? error.message : String(error));

export class AuthService {
  GET = (path: string, query: Query, service?: string, signal?: AbortSignal): Promise<unknown> =>
    sendRequest({ method: 'GET', apiName: getAPIName(path, service), path, query, signal });

  POST = (path: string, body: unknown, query: Query, service?: string, signal?: AbortSignal): Promise<unknown> =>
    sendRequest({ method: 'POST', apiName: getAPIName(path, service), path, query, body, signal });

  PUT = (path: string, body: unknown, service?: string, signal?: AbortSignal): Promise<unknown> =>
    sendRequest({ method: 'PUT', apiName: getAPIName(path, service), path, body, signal });

  PATCH = (path: string, body: unknown, service?: string, signal?: AbortSignal): Promise<unknown> =>
    sendRequest({ method: 'PATCH', apiName: getAPIName(path, service), path, body, signal });

  DELETE = (path: string, body?: unknown, service?: string, signal?: AbortSignal): Promise<unknown> =>
    sendRequest({ method: 'DELETE', apiName: getAPIName(path, service), path, body, signal });

  /** For pre-signed addresses: resolves with any answer, whatever its status. */
  uploadPUT = putFile;

  configure(config: AuthConfiguration | null | undefined): void {
    configureIdentity(config);
    listenToRedirects();
  }

  isConfigured = isConfigured;
  commonHeader = bearerHeader;

  signIn = ({ email, password }: { email: string; password: string }): Promise<IdentityUser> => signIn(email, password);

  setupMFA = startAuthenticatorSetup;

  updatePassword = ({ user, newPassword }: { user: IdentityUser; newPassword: string }): Promise<IdentityUser> =>
    completeNewPassword(user, newPassword);

  forgetOnPhone = leavePhone;
  revokeEndedSessions = revokeEndedSessions;
  signOutCurrentUser = (): Promise<void> => signOut();

  resumeStay = resumeStay;
  getCurrentSession = (): Promise<IdentitySession> => getCurrentSession();
  getCurrentUser = (): Promise<account.UserInfo> => account.getUserInfo();
  getCurrentUserInfo = (): Promise<account.UserInfo> => account.getUserInfo();

  signUp = (form: SignUpRecord): Promise<account.SignUpAnswer> => account.signUp(form);
  confirmSignUp = ({ email, code }: { email: string; code: string }): Promise<object> =>
    account.confirmSignUp(email, code);

  async sendEmailLink(email: string): Promise<IdentityResult> {
    try {
      await account.resendSignUpCode(email);
      return { type: 'SUCCESS', message: 'Verification link sent to email' };
    } catch (error) {
      return { type: 'ERROR', message: error };
    }
  }

  async forgotPassword(email: string): Promise<IdentityResult> {
    try {
      await account.startPasswordReset(email);
      console.debug('Forgot password message = a reset link was sent');
      return { type: 'SUCCESS', message: 'Password Reset link sent to email' };
    } catch (error) {
      return { type: 'ERROR', message: messageOf(error) };
    }
  }

  forgotPasswordSubmit = ({
    email,
    code,
    password,
  }: {
    email: string;
    code: string;
    password: string;
  }): Promise<object> => account.finishPasswordReset(email, code, password);

  changePassword = ({ oldPassword, newPassword }: { oldPassword: string; newPassword: string }): Promise<object> =>
    account.changePassword(oldPassword, newPassword);

  navigateToFederatedIdentityProvider(provider: string, mode: RedirectionMode): void {
    const isInvitation = mode === RedirectionMode.ACCEPT_INVITE;
    openHostedSignIn(provider, getOAuthConfig(isInvitation ? RedirectionMode.ACCEPT_INVITE : RedirectionMode.SIGN_IN));
  }

  urlOpener = urlOpener;
  getOAuthConfig = (mode: RedirectionMode): OAuthConfig => getOAuthConfig(mode);

  connectToMQTTBroker(): void {
    const marker = uuidv4();
    console.debug('connectToMQTTBroker');
    registerBroker();
    keyValue
      .setItem(keyMQTTConnectionKey, marker)
      .catch((error: unknown) => console.warn('Broker marker not stored:', describeError(error)));
  }

  getDataFromTopic(topics: string | readonly string[]): TopicStream {
    console.debug('getDataFromTopic:', topics);
    return topicStream([topics].flat() as string[]);
  }

  attachIoTPolicies = attachIoTPolicy;
  attachMissingIoTPolicies = attachMissingIoTPolicy;

  uuidv4 = uuidv4;
}
