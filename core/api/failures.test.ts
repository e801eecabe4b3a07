/*
 * Pins down which kind each failure counts as and whether trying again may help. Silence and busy
 * may pass, refusal and fault may not. The cases cover answers with a status, errors without one,
 * and failures of the user pool.
 */
import { IdentityError } from '@/core/identity/identityError';
import { failureKind, isPassing } from './failures';
import { RequestError } from './requestError';
import { retryableTimedOut } from './timeLimit';

/**
 * Message and data are empty, so the status alone decides.
 */
const answered = (status: number) => new RequestError('', { status, data: {} });

it.each([
  ['no answer', new RequestError('Network Error'), 'silence', true],
  ['a time-out', new Error(retryableTimedOut), 'silence', true],
  ['the end of the session', answered(401), 'silence', true],
  ['a gateway', answered(503), 'silence', true],
  ['a user pool that fell over it', new IdentityError('InternalErrorException', ''), 'silence', true],
  ['a session that is over', new IdentityError('NotAuthorizedException', ''), 'fault', false],
  ['a service that fell over it', answered(500), 'busy', true],
  ['too many requests', answered(429), 'busy', true],
  ['a refusal', answered(400), 'refusal', false],
  ['a missing right', answered(403), 'refusal', false],
  ["the app's own fault", new TypeError('x is undefined'), 'fault', false],
])('%s', (_, error, kind, mayPass) => {
  // Both are checked for each case, so a kind can't move between passing and lasting unnoticed.
  expect(failureKind(error)).toBe(kind);
  expect(isPassing(error)).toBe(mayPass);
});
