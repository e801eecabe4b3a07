// What the user pool does for an account besides signing it in.
import { callUserPool, callUserPoolAsClient } from './configuration';
import { IdentityError } from './identityError';
import { getCurrentSession, sessionInsteadOf } from './session';
import type { IdentitySession, SignUpRecord } from './types';

export interface SignUpAnswer {
  user: { username: string };
  userConfirmed: boolean;
  userSub: string;
}

export const signUp = async (form: SignUpRecord): Promise<SignUpAnswer> => {
  const attributes = {
    email: form.email,
    given_name: form.givenName,
    family_name: form.familyName,
    'custom:country_code': form.country_code,
    'custom:org_name': form.org_name,
    'custom:slug': form.slug,
  };
  const { UserConfirmed, UserSub } = await callUserPoolAsClient<{ UserConfirmed: boolean; UserSub: string }>('SignUp', {
    Username: form.email,
    Password: form.password,
    UserAttributes: Object.entries(attributes).map(([Name, Value]) => ({ Name, Value })),
  });
  return { user: { username: form.email }, userConfirmed: UserConfirmed, userSub: UserSub };
};

export const confirmSignUp = (email: string, code: string): Promise<object> =>
  callUserPoolAsClient('ConfirmSignUp', { Username: email, ConfirmationCode: code, ForceAliasCreation: true });

export const resendSignUpCode = (email: string): Promise<object> =>
  callUserPoolAsClient('ResendConfirmationCode', { Username: email });

export const startPasswordReset = (email: string): Promise<object> =>
  callUserPoolAsClient('ForgotPassword', { Username: email });

export const finishPasswordReset = (email: string, code: string, password: string): Promise<object> =>
  callUserPoolAsClient('ConfirmForgotPassword', { Username: email, ConfirmationCode: code, Password: password });

export const changePassword = async (oldPassword: string, newPassword: string): Promise<object> =>
  callUserPool('ChangePassword', {
    AccessToken: (await getCurrentSession()).accessToken.jwtToken,
    PreviousPassword: oldPassword,
    ProposedPassword: newPassword,
  });

export interface UserInfo {
  username: string;
  attributes: Record<string, string>;
}

const askAboutUser = ({ accessToken }: IdentitySession) =>
  callUserPool<{ Username: string; UserAttributes: { Name: string; Value: string }[] }>('GetUser', {
    AccessToken: accessToken.jwtToken,
  });

export const getUserInfo = async (): Promise<UserInfo> => {
  const session = await getCurrentSession();
  const { Username, UserAttributes } = await askAboutUser(session).catch(async (error: unknown) => {
    const isRefused = error instanceof IdentityError && error.code === 'NotAuthorizedException';
    const other = isRefused ? await sessionInsteadOf(session.idToken.jwtToken) : undefined;
    if (!other) throw error;
    return askAboutUser(other);
  });
  return { username: Username, attributes: Object.fromEntries(UserAttributes.map(({ Name, Value }) => [Name, Value])) };
};
