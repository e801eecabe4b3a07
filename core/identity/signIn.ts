// Password sign-in with the user pool, and the challenges that it may end in.
import { base64StringToByteArray, byteArrayToBase64String, byteArrayToHex } from '@/core/utils/bytes';
import { callUserPool, callUserPoolAsClient, configuration } from './configuration';
import { IdentityError } from './identityError';
import { randomBytes } from './random';
import { N, g, k, passwordClaim, passwordExponent, powerModN, scrambler, sessionKey } from './srp';
import { beginStay } from './stay';
import { sessionOf, usernameOf, type PoolTokens } from './tokens';
import type { ChallengeName, IdentityUser } from './types';

/**
 * Signs a user in with two calls: the first sends the public number A, the second a claim that
 * proves the password without sending it. The pool then answers with tokens, which become a stored
 * session, or with a further challenge, which goes back to the caller inside the user. That user
 * is the input for setting a new password, which can end in the same two ways, or for setting up
 * an authenticator.
 */
interface AuthAnswer {
  AuthenticationResult?: PoolTokens;
  ChallengeName?: string;
  ChallengeParameters?: Record<string, string>;
  Session?: string;
}

/** "Tue Dec 2 18:30:24 UTC 2026": the pool accepts only this form, with a day without a leading zero. */
const poolTimestamp = (date: Date): string => {
  // "Fri, 02 Jan 2026 08:05:09 GMT" splits into six parts, of which the last is dropped; Number
  // turns "02" into 2, which gives "Fri Jan 2 08:05:09 UTC 2026".
  const [weekday, day, month, year, time] = date.toUTCString().replace(',', '').split(' ');
  return `${weekday} ${month} ${Number(day)} ${time} UTC ${year}`;
};

const readRecord = (text: string | undefined): Record<string, string> =>
  JSON.parse(text ?? '{}') as Record<string, string>;

/**
 * The list arrives as JSON text: '["userAttributes.name"]' becomes ["name"], and a missing one
 * becomes an empty list.
 */
const requiredNames = (text: string | undefined): string[] =>
  (JSON.parse(text ?? '[]') as string[]).map(name => name.replace('userAttributes.', ''));

const userOf = async (answer: AuthAnswer, userId: string): Promise<IdentityUser> => {
  if (answer.AuthenticationResult) {
    const signInUserSession = sessionOf(answer.AuthenticationResult);
    await beginStay(signInUserSession);
    return { username: usernameOf(signInUserSession), signInUserSession };
  }
  return {
    username: userId,
    challengeName: answer.ChallengeName as ChallengeName,
    challenge: {
      session: answer.Session ?? '',
      userAttributes: readRecord(answer.ChallengeParameters?.userAttributes),
      requiredAttributes: requiredNames(answer.ChallengeParameters?.requiredAttributes),
    },
  };
};

const answerPasswordVerifier = (
  challenge: Record<string, string>,
  password: string,
  a: bigint,
  A: bigint,
): Promise<AuthAnswer> => {
  // A missing SRP_B counts as zero and so ends at the check below.
  const { USER_ID_FOR_SRP: userId = '', SRP_B = '0', SALT = '0', SECRET_BLOCK = '' } = challenge;
  const B = BigInt(`0x${SRP_B}`);
  const u = scrambler(A, B);
  // A peer that sends either of these could make every password pass.
  if (B % N === 0n || u === 0n) throw new IdentityError('InvalidChallenge', 'The user pool sent an unusable challenge');
  // Only the part after the underscore is hashed: "AbC123" of "us-east-1_AbC123".
  const poolName = configuration().userPoolId.split('_')[1] ?? '';
  const x = passwordExponent(poolName, userId, password, BigInt(`0x${SALT}`));
  // A remainder keeps the sign of its dividend in JavaScript, and this difference can be negative:
  // (3 - 20) % 7 is -3, and adding 7 makes it 4. powerModN needs a base from 0 to N - 1.
  const secret = powerModN((((B - k * powerModN(g, x)) % N) + N) % N, a + u * x);
  // The same text is hashed into the claim and sent beside it; two readings of the clock could
  // differ and spoil the claim.
  const TIMESTAMP = poolTimestamp(new Date());
  const claim = passwordClaim(
    sessionKey(secret, u),
    poolName,
    userId,
    base64StringToByteArray(SECRET_BLOCK),
    TIMESTAMP,
  );
  return callUserPoolAsClient<AuthAnswer>('RespondToAuthChallenge', {
    ChallengeName: 'PASSWORD_VERIFIER',
    ChallengeResponses: {
      USERNAME: userId,
      PASSWORD_CLAIM_SECRET_BLOCK: SECRET_BLOCK,
      PASSWORD_CLAIM_SIGNATURE: byteArrayToBase64String(claim),
      TIMESTAMP,
    },
  });
};

const attempt = async (email: string, password: string): Promise<IdentityUser> => {
  // A fresh 256-bit secret for each attempt; only A, made from it, is sent.
  const a = BigInt(`0x${byteArrayToHex(randomBytes(32))}`);
  const A = powerModN(g, a);
  const { ChallengeParameters = {} } = await callUserPoolAsClient<AuthAnswer>('InitiateAuth', {
    AuthFlow: 'USER_SRP_AUTH',
    AuthParameters: { USERNAME: email, SRP_A: A.toString(16) },
  });
  const answer = await answerPasswordVerifier(ChallengeParameters, password, a, A);
  return userOf(answer, ChallengeParameters.USER_ID_FOR_SRP ?? email);
};

let isPending = false;

/** Refuses a second attempt while one runs: a double press must not end in two results. */
export const signIn = async (email: string, password: string): Promise<IdentityUser> => {
  if (isPending) throw new IdentityError('PendingSignIn', 'Pending sign-in attempt already in progress');
  isPending = true;
  try {
    // Without await, finally would run as soon as the promise exists and clear the flag while the
    // attempt still runs.
    return await attempt(email, password);
  } finally {
    isPending = false;
  }
};

export const completeNewPassword = async (
  { username, challenge }: IdentityUser,
  newPassword: string,
): Promise<IdentityUser> => {
  const answer = await callUserPoolAsClient<AuthAnswer>('RespondToAuthChallenge', {
    ChallengeName: 'NEW_PASSWORD_REQUIRED',
    Session: challenge?.session,
    ChallengeResponses: {
      USERNAME: username,
      NEW_PASSWORD: newPassword,
      'userAttributes.email': challenge?.userAttributes.email,
    },
  });
  return userOf(answer, username);
};

/**
 * The user passed in stays unchanged: a Session in the answer is for the caller to carry on.
 */
export const startAuthenticatorSetup = ({
  challenge,
}: IdentityUser): Promise<{ SecretCode: string; Session?: string }> =>
  callUserPool('AssociateSoftwareToken', { Session: challenge?.session });
