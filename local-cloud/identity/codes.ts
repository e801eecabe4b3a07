// One-time codes that the pool mails, as links into the portal.
import { randomInt } from 'node:crypto';
import { portalLink } from '../core/address';
import { sendMail } from '../core/mails';
import { inWorld } from '../core/world';
import { findAccount, type Account } from './accounts';
import { PoolRefusal } from './refusal';

type Purpose = 'verify-email' | 'forgot-password';
/**
 * validUntil is in milliseconds since the epoch, and misses counts the wrong codes given so far.
 */
type Code = { code: string; validUntil: number; misses: number };

const hourMs = 3_600_000;
const allowedMisses = 5;

const subjects: Record<Purpose, string> = {
  'verify-email': 'Verify your e-mail address',
  'forgot-password': 'Reset your password',
};

const codes = inWorld(() => new Map<string, Code>());

export const mailCode = ({ email, slug }: Account, purpose: Purpose, validMs = hourMs): void => {
  // The upper bound is exclusive, so codes run from 100000 to 999999 and have six digits without
  // padding.
  const code = String(randomInt(100_000, 1_000_000));
  // Replaces an earlier code for the same purpose and starts the count of misses again at zero.
  codes().set(`${purpose} ${email}`, { code, validUntil: Date.now() + validMs, misses: 0 });
  sendMail(email, subjects[purpose], [portalLink(`${slug}/auth/${purpose}?${new URLSearchParams({ email, code })}`)]);
};

/** Somebody signed up yesterday and has not followed the link since. */
const seeded = inWorld(() => {
  const late = findAccount('unconfirmed@acme.test');
  // A negative validity puts the end one hour in the past, so the code in this mail is expired
  // from the start.
  if (late) mailCode(late, 'verify-email', -hourMs);
  return true;
});
export const sendSampleMails = (): void => void seeded();

/**
 * Returns nothing when the code is right and throws otherwise, so callers put the guarded change
 * after the call.
 */
export const useCode = ({ email }: Account, purpose: Purpose, given: string): void => {
  const sent = codes().get(`${purpose} ${email}`);
  if (!sent) throw new PoolRefusal('ExpiredCodeException', 'Invalid code provided, please request a code again.');
  // Comes before the comparison: after five misses even the right code is refused, until mailCode
  // stores a new one.
  if (sent.misses >= allowedMisses)
    throw new PoolRefusal('LimitExceededException', 'Attempt limit exceeded, please try after some time.');
  if (sent.code !== given) {
    sent.misses += 1;
    throw new PoolRefusal('CodeMismatchException', 'Invalid verification code provided, please try again.');
  }
  // Asked only once the code matches, so a wrong code counts as a miss even when the sent one has
  // expired.
  if (sent.validUntil < Date.now())
    throw new PoolRefusal('ExpiredCodeException', 'Invalid code provided, please request a code again.');
  // A code works once; using it again meets the refusal for a code that was not found.
  codes().delete(`${purpose} ${email}`);
};
