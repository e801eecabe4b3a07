import { RequestError } from './restClient';
import { retryableTimedOut } from './timeLimit';

/** Nobody has looked at the request: the session was over, or something answered in the service's place. */
const unseen = [401, 502, 503, 504, 511];

export const isAnswered = (status: number | undefined): boolean => status !== undefined && !unseen.includes(status);

/** The line was cut or silent, or the service out of reach: that says nothing of what it thinks of the request. */
export const isSilence = (error: unknown): boolean =>
  error instanceof RequestError
    ? !isAnswered(error.response?.status)
    : error instanceof Error && error.message === retryableTimedOut;
