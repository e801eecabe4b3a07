// The verbs every cloud request of the app goes through.
import { AuthService } from '@/core/identity/AuthService';
import { endOfQuestion } from './asking';
import type { QueryRecord } from './restClient';
import { oneTry, type RetryOptions, withRetryable } from './retry';

const authService = new AuthService();

/** What the service sends may be odd: a shape (`./shape`) makes it what the caller needs. */
export const httpGet = (
  path: string,
  query?: QueryRecord | null,
  policy: RetryOptions = oneTry,
  service?: string,
): Promise<unknown> =>
  withRetryable({ endedBy: endOfQuestion(), ...policy }, authService.GET, path, query ?? null, service);

export const httpPost = (
  path: string,
  body?: unknown,
  policy: RetryOptions = oneTry,
  service?: string,
): Promise<unknown> => withRetryable(policy, authService.POST, path, body, null, service);

export const httpPut = (
  path: string,
  body?: unknown,
  policy: RetryOptions = oneTry,
  service?: string,
): Promise<unknown> => withRetryable(policy, authService.PUT, path, body, service);

export const httpPatch = (
  path: string,
  body?: unknown,
  policy: RetryOptions = oneTry,
  service?: string,
): Promise<unknown> => withRetryable(policy, authService.PATCH, path, body, service);

export const httpDelete = (
  path: string,
  body?: unknown,
  policy: RetryOptions = oneTry,
  service?: string,
): Promise<unknown> => withRetryable(policy, authService.DELETE, path, body, service);

/** Uploads to a pre-signed address: the headers are part of the signature, so exactly these are sent. */
export const fileUploadPut = (
  url: string,
  body: Blob,
  headers: Record<string, string>,
  signal?: AbortSignal,
): Promise<Response> => authService.uploadPUT(url, body, headers, signal);
