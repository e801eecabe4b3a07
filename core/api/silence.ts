import { RequestError } from './restClient';
import { retryableTimedOut } from './timeLimit';

/** The line was cut or silent: this says nothing about what the cloud thinks of the request. */
export const isSilence = (error: unknown): boolean =>
  error instanceof RequestError
    ? error.response === undefined
    : error instanceof Error && error.message === retryableTimedOut;
