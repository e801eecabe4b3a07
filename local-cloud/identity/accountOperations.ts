// What the pool does for an account besides signing it in.
import { text, textOr } from '../core/fields';
import { createAccount, findAccount, hasAccount, setPassword, type Account } from './accounts';
import { mailCode, useCode } from './codes';
import { isPassword } from './passwords';
import { checkPolicy } from './policy';
import { PoolRefusal } from './refusal';
import { accountOfAccessToken, revokeSession } from './sessions';
import type { PoolRequest } from './signInOperations';

/**
 * Finds the account by e-mail in any case or by sub, and throws when there is none, so the
 * operations below can use the result without checking it.
 */
const existing = (request: PoolRequest): Account => {
  const account = findAccount(text(request, 'Username'));
  if (!account) throw new PoolRefusal('UserNotFoundException', 'Username/client id combination not found.');
  return account;
};

const delivery = ({ email }: Account) => ({
  CodeDeliveryDetails: {
    AttributeName: 'email',
    DeliveryMedium: 'EMAIL',
    Destination: email.replace(/^(.).*@/, '$1***@'),
  },
});

/**
 * Turns the request's list of Name and Value pairs into a record. A missing list gives an empty
 * record, and of two entries with the same name the later one wins.
 */
const attributesOf = (request: PoolRequest): Record<string, string | undefined> =>
  Object.fromEntries(
    ((request.UserAttributes ?? []) as { Name: string; Value: string }[]).map(({ Name, Value }) => [Name, Value]),
  );

export const accountOperations = {
  SignUp: (request: PoolRequest) => {
    const email = text(request, 'Username');
    // Has to come before createAccount, which would replace an account already stored under this
    // address.
    if (hasAccount(email))
      throw new PoolRefusal('UsernameExistsException', 'An account with the given email already exists.');
    // A slug that was not sent stays undefined here and becomes 'acme' in make.
    const { given_name = '', family_name = '', 'custom:slug': slug } = attributesOf(request);
    // Checked before the account is made, so that a password that is too short leaves no account
    // behind and the same address can sign up again.
    const password = checkPolicy(text(request, 'Password'));
    const account = createAccount({
      email,
      firstName: given_name,
      lastName: family_name,
      password,
      isConfirmed: false,
      slug,
    });
    mailCode(account, 'verify-email');
    return { UserConfirmed: false, UserSub: account.sub, ...delivery(account) };
  },
  ConfirmSignUp: (request: PoolRequest) => {
    const account = existing(request);
    if (account.isConfirmed)
      throw new PoolRefusal('NotAuthorizedException', 'User cannot be confirmed. Current status is CONFIRMED');
    // Throws on a missing, wrong or expired code, so the account is marked confirmed only after
    // the code was accepted.
    useCode(account, 'verify-email', textOr(request, 'ConfirmationCode', ''));
    account.isConfirmed = true;
    return {};
  },
  ResendConfirmationCode: (request: PoolRequest) => {
    const account = existing(request);
    if (account.isConfirmed) throw new PoolRefusal('InvalidParameterException', 'User is already confirmed.');
    // The new code replaces the earlier one for this purpose, so the link in the older mail no
    // longer works.
    mailCode(account, 'verify-email');
    return delivery(account);
  },
  ForgotPassword: (request: PoolRequest) => {
    const account = existing(request);
    // Federated people have no password to reset, and an unconfirmed address has not yet been
    // shown to belong to whoever signed up with it.
    if (!account.isConfirmed || !account.password) {
      throw new PoolRefusal(
        'InvalidParameterException',
        'Cannot reset password for the user as there is no registered/verified email or phone_number',
      );
    }
    mailCode(account, 'forgot-password');
    return delivery(account);
  },
  ConfirmForgotPassword: (request: PoolRequest) => {
    const account = existing(request);
    // The policy comes before the code: useCode deletes a right code, so in the other order a
    // password that is too short would cost the person the mailed link.
    const password = checkPolicy(text(request, 'Password'));
    useCode(account, 'forgot-password', textOr(request, 'ConfirmationCode', ''));
    setPassword(account, password);
    return {};
  },
  ChangePassword: (request: PoolRequest) => {
    const account = accountOfAccessToken(text(request, 'AccessToken'));
    // A federated account has no verifier, which makes this undefined and ends in the same refusal
    // as a wrong password.
    const isRight = account.password && isPassword(account.sub, account.password, text(request, 'PreviousPassword'));
    if (!isRight) throw new PoolRefusal('NotAuthorizedException', 'Incorrect username or password.');
    // checkPolicy throws before setPassword runs, so a refused proposal leaves the old password in
    // force.
    setPassword(account, checkPolicy(text(request, 'ProposedPassword')));
    return {};
  },
  GetUser: (request: PoolRequest) => {
    const { sub, email, firstName, lastName } = accountOfAccessToken(text(request, 'AccessToken'));
    // The reverse of attributesOf: a plain record is built first and then spread into the Name and
    // Value pairs that the client expects.
    const attributes = { sub, email, email_verified: 'true', given_name: firstName, family_name: lastName };
    return { Username: sub, UserAttributes: Object.entries(attributes).map(([Name, Value]) => ({ Name, Value })) };
  },
  RevokeToken: (request: PoolRequest) => {
    // A token that cannot be verified is ignored there, so the answer is the same empty object
    // either way.
    revokeSession(text(request, 'Token'));
    return {};
  },
};
