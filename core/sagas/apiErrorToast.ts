// Tells the user why a request to the cloud failed.
import { put, type SagaGenerator } from 'typed-redux-saga';
import { toast, TOAST_CLOUD_AWAY } from '../feedback/toasts';
import type { Told } from './failureToast';

interface RequestFailure {
  response?: { status?: number; data?: { message?: string } | null };
}

const textFor = (failure: unknown): string => {
  const response = (failure as RequestFailure | null | undefined)?.response;
  switch (response?.status) {
    case 400:
      return response.data?.message || 'Failed to perform this operation';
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
  const status = (failure as RequestFailure | null | undefined)?.response?.status;
  return status === undefined || status >= 500 ? TOAST_CLOUD_AWAY : undefined;
};

export function* showAPIErrorToast(failure: unknown, prefix?: string): SagaGenerator<Told> {
  const text = textFor(failure);
  const message = prefix ? `${prefix}. ${text}` : text;
  const told = toast({ title: 'Error', message, kind: 'error', id: causeOf(failure) });
  yield* put(told);
  return told;
}
