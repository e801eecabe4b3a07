// Tells the user why a request to the cloud failed.
import { put, type SagaGenerator } from 'typed-redux-saga';
import { statusOf } from '../api/failures';
import { toast, TOAST_CLOUD_AWAY } from '../feedback/toasts';
import { serverMessage } from '../utils/serverMessage';
import type { Told } from './failureToast';

/** What the user reads of a failed request, where no other words are given. */
export const reasonOf = (failure: unknown): string => {
  switch (statusOf(failure)) {
    case 400:
      return serverMessage(failure) || 'Failed to perform this operation';
    case 401:
      return 'You are not authorized to perform this operation';
    case 500:
      return 'Internal Server Error';
    default:
      return 'Unknown error has occurred. Please try after some time';
  }
};

/** One cause, one toast: many requests may fail together when no service answers them. */
export const causeOf = (failure: unknown): string | undefined => {
  const status = statusOf(failure);
  return status === undefined || status >= 500 ? TOAST_CLOUD_AWAY : undefined;
};

export function* showAPIErrorToast(failure: unknown, prefix?: string): SagaGenerator<Told> {
  const text = reasonOf(failure);
  const message = prefix ? `${prefix}. ${text}` : text;
  const told = toast({ title: 'Error', message, kind: 'error', id: causeOf(failure) });
  yield* put(told);
  return told;
}
