import { RequestError } from './restClient';
import { retryableTimedOut } from './timeLimit';

/** What stands between phone and service answers so in its place: a gateway, a balancer, a guest network. */
const answersInPlace = [502, 503, 504, 511];

export const isAnswered = (status: number | undefined): boolean =>
  status !== undefined && !answersInPlace.includes(status);

/** The line was cut or silent, or the service out of reach: this says nothing about what it thinks of the request. */
export const isSilence = (error: unknown): boolean =>
  error instanceof RequestError
    ? !isAnswered(error.response?.status)
    : error instanceof Error && error.message === retryableTimedOut;
