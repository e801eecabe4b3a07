// The accounts of the user pool: who may sign in, and what stands in the way of some of them.
import { uuidFor } from '../core/ids';
import { inWorld } from '../core/world';
import { passwordVerifier, type PasswordVerifier } from './passwords';

/**
 * A step that still stands between a right password and the tokens. verifyPassword sends it to the
 * client as ChallengeName instead of opening a session.
 */
type Challenge = 'NEW_PASSWORD_REQUIRED' | 'SOFTWARE_TOKEN_MFA' | 'SMS_MFA' | 'MFA_SETUP';

/**
 * The stored objects are shared, not copied: setPassword and ConfirmSignUp change them in place,
 * and whoever looks the account up later sees the change. A copy made on the way would lose such
 * updates.
 */
export type Account = {
  /**
   * Goes into the password exponent together with the password, so a verifier fits only the sub it
   * was made with.
   */
  sub: string;
  email: string;
  firstName: string;
  lastName: string;
  /** Federated users have none: their provider checks them. */
  password?: PasswordVerifier;
  challenge?: Challenge;
  isConfirmed: boolean;
  /**
   * While set, startSignIn refuses before any password is checked. setPassword clears it.
   */
  needsReset: boolean;
  /** Organisation named in the links that the pool mails. */
  slug: string;
};

/**
 * What a caller gives to make an account. The password is still plain text here; make keeps only
 * the verifier computed from it.
 */
type NewAccount = {
  email: string;
  firstName: string;
  lastName: string;
  password?: string;
  challenge?: Challenge;
  isConfirmed?: boolean;
  needsReset?: boolean;
  slug?: string;
};

const samplePassword = 'Sample-pass-1';

/**
 * Fills in the defaults and swaps the password for its verifier. Without a password the account
 * counts as federated. The defaults also apply to fields passed as undefined, such as the slug of
 * a sign-up that named none.
 */
const make = ({ password, isConfirmed = true, needsReset = false, slug = 'acme', ...person }: NewAccount): Account => {
  const sub = uuidFor(person.email);
  return {
    ...person,
    sub,
    isConfirmed,
    needsReset,
    slug,
    password: password === undefined ? undefined : passwordVerifier(sub, password),
  };
};

/**
 * The shared sample password is added to these when the map is built, which is what sets them
 * apart from the federated list.
 */
const withPassword: NewAccount[] = [
  { email: 'super@staff.test', firstName: 'Sam', lastName: 'Super' },
  { email: 'admin@acme.test', firstName: 'Ada', lastName: 'Admin' },
  { email: 'installer@acme.test', firstName: 'Ivo', lastName: 'Installer' },
  { email: 'user@acme.test', firstName: 'Uma', lastName: 'User' },
  { email: 'nobody@acme.test', firstName: 'Noa', lastName: 'Body' },
  { email: 'review@acme.test', firstName: 'Rita', lastName: 'Review' },
  { email: 'new@acme.test', firstName: 'Nell', lastName: 'New', challenge: 'NEW_PASSWORD_REQUIRED' },
  { email: 'mfa@acme.test', firstName: 'Milo', lastName: 'Factor', challenge: 'SOFTWARE_TOKEN_MFA' },
  { email: 'authenticator@acme.test', firstName: 'Aude', lastName: 'Thentic', challenge: 'MFA_SETUP' },
  { email: 'unconfirmed@acme.test', firstName: 'Una', lastName: 'Confirmed', isConfirmed: false },
  { email: 'reset@acme.test', firstName: 'Remy', lastName: 'Reset', needsReset: true },
];

const federated: NewAccount[] = [
  { email: 'someone@federated.test', firstName: 'Finn', lastName: 'Federated', slug: 'beta' },
  { email: 'invited@federated.test', firstName: 'Fay', lastName: 'Invited' },
];

/**
 * Keyed by e-mail in lower case, since the lookups lower the name before they search. A sample
 * written with a capital letter would not be found by its address.
 */
const accounts = inWorld(() => {
  const samples = [...withPassword.map(account => ({ ...account, password: samplePassword })), ...federated].map(make);
  return new Map(samples.map(account => [account.email, account]));
});

export const federatedAccounts = (): Account[] => [...accounts().values()].filter(({ password }) => !password);

/** By e-mail in any case, or by the pool's own id. */
export const findAccount = (name: string): Account | undefined =>
  accounts().get(name.toLowerCase()) ?? [...accounts().values()].find(({ sub }) => sub === name);

/**
 * Looks at addresses only; unlike findAccount it does not accept a sub.
 */
export const hasAccount = (email: string): boolean => accounts().has(email.toLowerCase());

/**
 * The address is lowered before make, so that the sub and the map key come from the same spelling.
 * An account already under that address is replaced, so callers ask hasAccount first.
 */
export const createAccount = (account: NewAccount): Account => {
  const made = make({ ...account, email: account.email.toLowerCase() });
  accounts().set(made.email, made);
  return made;
};

/** A new password also lifts whatever asked for one. */
export const setPassword = (account: Account, password: string): void => {
  account.password = passwordVerifier(account.sub, password);
  account.needsReset = false;
  // Other challenges stay, because a new password does not answer a request for a second factor.
  if (account.challenge === 'NEW_PASSWORD_REQUIRED') account.challenge = undefined;
};
