// The steps of a password sign-in.
import { randomBytes } from 'node:crypto';
import { inWorld } from '../core/world';
import { findAccount, setPassword, type Account } from './accounts';
import { isClaimRight, startPasswordCheck, type PasswordCheck } from './passwords';
import { checkPolicy } from './policy';
import { PoolRefusal } from './refusal';
import { openSession, renewSession } from './sessions';
import { signToken, verifyToken } from './tokens';

type Values = Record<string, string | undefined>;
/**
 * The fields that the sign-in steps read. Other operations take theirs from the open record
 * through the field helpers.
 */
export type PoolRequest = Record<string, unknown> & {
  AuthFlow?: string;
  AuthParameters?: Values;
  ChallengeName?: string;
  ChallengeResponses?: Values;
  Session?: string;
};

/**
 * Links the two halves of a password sign-in: startSignIn stores the check under the secret block,
 * and verifyPassword takes it out when the client sends the block back.
 */
const pendingChecks = inWorld(() => new Map<string, PasswordCheck>());

const wrongPassword = () => new PoolRefusal('NotAuthorizedException', 'Incorrect username or password.');

/**
 * First half of the sign-in: answers the client's public number with the server's, the salt and a
 * secret block. The client also gets the sub as its user name, which findAccount accepts as well
 * as an address.
 */
const startSignIn = ({ USERNAME = '', SRP_A = '0' }: Values) => {
  const account = findAccount(USERNAME);
  if (!account) throw new PoolRefusal('UserNotFoundException', 'User does not exist.');
  // Asked before the password, so somebody who must reset it is told so at once and no check is
  // left pending.
  if (account.needsReset)
    throw new PoolRefusal('PasswordResetRequiredException', 'Password reset required for the user');
  if (!account.password) throw wrongPassword();
  // The client sends its number as hexadecimal digits without a prefix, which BigInt needs.
  const { B, check } = startPasswordCheck(account.sub, account.password, BigInt(`0x${SRP_A}`));
  // 64 random bytes, which serve both as part of the claim and as the key of the pending check.
  const block = randomBytes(64).toString('base64');
  pendingChecks().set(block, check);
  return {
    ChallengeName: 'PASSWORD_VERIFIER',
    ChallengeParameters: {
      USER_ID_FOR_SRP: account.sub,
      USERNAME: account.sub,
      SRP_B: B.toString(16),
      SALT: account.password.salt.toString(16),
      SECRET_BLOCK: block,
    },
  };
};

/**
 * Answers a right password with one more step instead of tokens. The session is a signed token
 * valid for 180 seconds, which proves in the next request that the password was right. Only a
 * demand for a new password also sends the person's attributes.
 */
const challenge = (account: Account) => ({
  ChallengeName: account.challenge,
  Session: signToken('challenge', 180, { sub: account.sub, email: account.email }),
  ChallengeParameters: {
    USER_ID_FOR_SRP: account.sub,
    ...(account.challenge === 'NEW_PASSWORD_REQUIRED' && {
      userAttributes: JSON.stringify({
        email: account.email,
        given_name: account.firstName,
        family_name: account.lastName,
      }),
      requiredAttributes: JSON.stringify(['userAttributes.email']),
    }),
  },
});

/**
 * Second half of the sign-in: compares the client's claim with the key from startSignIn, then
 * opens a session or asks for the account's challenge.
 */
const verifyPassword = (values: Values) => {
  const block = values.PASSWORD_CLAIM_SECRET_BLOCK ?? '';
  const check = pendingChecks().get(block);
  // Removed before the claim is checked, so each block allows one attempt and a wrong password
  // means starting again.
  pendingChecks().delete(block);
  const account = findAccount(values.USERNAME ?? '');
  // The pending check must belong to the named account, or a claim made for one person could open
  // the session of another.
  const isRight =
    check &&
    check.userId === account?.sub &&
    isClaimRight(check, block, values.TIMESTAMP ?? '', values.PASSWORD_CLAIM_SIGNATURE ?? '');
  if (!account || !isRight) throw wrongPassword();
  // Comes after the password, so only somebody who knows it gets this answer.
  if (!account.isConfirmed) throw new PoolRefusal('UserNotConfirmedException', 'User is not confirmed.');
  return account.challenge
    ? challenge(account)
    : { AuthenticationResult: openSession(account), ChallengeParameters: {} };
};

const setNewPassword = (values: Values, session = '') => {
  // The account comes from the signed session, not from a name in the request. A missing or
  // expired session finds no account and is refused below.
  const account = findAccount(verifyToken(session, 'challenge')?.email ?? '');
  // This also ends a session after its use: setPassword clears the challenge, so sending the same
  // session again is refused.
  if (account?.challenge !== 'NEW_PASSWORD_REQUIRED')
    throw new PoolRefusal('NotAuthorizedException', 'Invalid session for the user.');
  // A password that breaks the policy throws before anything changes, so the client can try
  // another while the session is valid.
  setPassword(account, checkPolicy(values.NEW_PASSWORD));
  return { AuthenticationResult: openSession(account), ChallengeParameters: {} };
};

const unsupported = (what: unknown) => new PoolRefusal('InvalidParameterException', `${String(what)} is not supported`);

export const signInOperations = {
  InitiateAuth: ({ AuthFlow, AuthParameters = {} }: PoolRequest) => {
    if (AuthFlow === 'USER_SRP_AUTH') return startSignIn(AuthParameters);
    // The prefix covers both names that clients use for this flow, REFRESH_TOKEN and
    // REFRESH_TOKEN_AUTH.
    if (AuthFlow?.startsWith('REFRESH_TOKEN'))
      return { AuthenticationResult: renewSession(AuthParameters.REFRESH_TOKEN ?? ''), ChallengeParameters: {} };
    throw unsupported(AuthFlow);
  },
  RespondToAuthChallenge: ({ ChallengeName, ChallengeResponses = {}, Session }: PoolRequest) => {
    if (ChallengeName === 'PASSWORD_VERIFIER') return verifyPassword(ChallengeResponses);
    if (ChallengeName === 'NEW_PASSWORD_REQUIRED') return setNewPassword(ChallengeResponses, Session);
    throw unsupported(ChallengeName);
  },
  AssociateSoftwareToken: ({ Session }: PoolRequest) => {
    // Only somebody who has just given the right password holds such a session, so the secret is
    // not handed out before that.
    if (!verifyToken(Session ?? '', 'challenge'))
      throw new PoolRefusal('NotAuthorizedException', 'Invalid session for the user.');
    // The session goes back unchanged, so its 180 seconds still count from the password step.
    return { SecretCode: 'LOCALSECRETLOCALSECRETLOCALSECRET', Session };
  },
};
