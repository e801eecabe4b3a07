// Why a request to the cloud failed, as one short list. Whatever follows a failure asks here: another try, a text, a
// capture that is kept or given up.
import { isUnanswered } from '@/core/identity/identityError';
import { RequestError } from './requestError';
import { retryableTimedOut } from './timeLimit';

/**
 * - "silence": nobody has judged the request. No answer came, the session was over, or a gateway or guest network
 *   answered in place of the service.
 * - "busy": the service has too much to do, or fell over the request.
 * - "refusal": the service has judged the request, and would judge it so again.
 * - "fault": no request failed, but the app itself.
 */
export type FailureKind = 'silence' | 'busy' | 'refusal' | 'fault';

const unheard = [401, 502, 503, 504, 511];
const overloaded = [408, 425, 429];

export const kindOfStatus = (status: number): Exclude<FailureKind, 'fault'> => {
  if (unheard.includes(status)) return 'silence';
  return status >= 500 || overloaded.includes(status) ? 'busy' : 'refusal';
};

/** What the service answered to a failed request; undefined when no answer arrived. */
export const statusOf = (error: unknown): number | undefined =>
  (error as { response?: { status?: number } } | null | undefined)?.response?.status;

export const failureKind = (error: unknown): FailureKind => {
  const status = statusOf(error);
  if (status !== undefined) return kindOfStatus(status);
  const isTimedOut = error instanceof Error && error.message === retryableTimedOut;
  return error instanceof RequestError || isTimedOut || isUnanswered(error) ? 'silence' : 'fault';
};

export const isSilence = (error: unknown): boolean => failureKind(error) === 'silence';

/** Whether the same request may succeed later. */
export const isPassing = (error: unknown): boolean => ['silence', 'busy'].includes(failureKind(error));
