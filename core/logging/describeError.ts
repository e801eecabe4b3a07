// What may be written about a failure. Errors of requests carry headers, addresses and bodies, so none is logged as it is.
import { withoutSecrets } from './secrets';

interface ErrorDescription {
  name: string;
  message: string;
  status?: number;
}

interface ErrorLike {
  name?: unknown;
  code?: unknown;
  message?: unknown;
  response?: { status?: unknown; data?: { message?: unknown } };
}

const textOf = (...candidates: unknown[]): string =>
  candidates.find((candidate): candidate is string => typeof candidate === 'string' && candidate !== '') ?? '';

export const describeError = (error: unknown): ErrorDescription => {
  if (typeof error !== 'object' || error === null) return { name: 'Error', message: withoutSecrets(String(error)) };
  const { name, code, message, response } = error as ErrorLike;
  const status = response?.status;
  return {
    name: textOf(name, code) || 'Error',
    message: withoutSecrets(textOf(response?.data?.message, message)),
    ...(typeof status === 'number' && { status }),
  };
};
