// Tells the user why a request to the cloud failed.
import { put } from 'typed-redux-saga';
import { showToast } from '../feedback/toasts';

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

export function* showAPIErrorToast(failure: unknown, prefix?: string) {
  const text = textFor(failure);
  yield* put(showToast('Error', prefix ? `${prefix}. ${text}` : text, 'error'));
}
