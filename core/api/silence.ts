import { RequestError } from './restClient';
import { retryableTimedOut } from './timeLimit';

/** The service hasn't judged these requests: the session was over, or a gateway or guest network answered instead. */
const unseen = [401, 502, 503, 504, 511];

export const isAnswered = (status: number | undefined): boolean => status !== undefined && !unseen.includes(status);

/** Whether the service never judged the request. Such a failure is no refusal: the same request may succeed later. */
export const isSilence = (error: unknown): boolean =>
  error instanceof RequestError
    ? !isAnswered(error.response?.status)
    : error instanceof Error && error.message === retryableTimedOut;
