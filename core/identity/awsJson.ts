// One operation of the user pool or the identity pool: JSON both ways, the operation in a header.
import { withTimeLimit } from '@/core/api/timeLimit';
import { IdentityError } from './identityError';

/** A guest network's log-in page says that all is well, and is no answer either. */
const answerOf = async (response: Response): Promise<unknown> => {
  const text = await response.text();
  try {
    return text === '' ? {} : JSON.parse(text);
  } catch (error) {
    if (response.ok) throw error;
    return {};
  }
};

const post = async (signal: AbortSignal, endpoint: string, target: string, body: object) => {
  const response = await fetch(endpoint, {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-amz-json-1.1', 'X-Amz-Target': target, 'Cache-Control': 'no-store' },
    body: JSON.stringify(body),
    signal,
  });
  return { response, answer: await answerOf(response) };
};

/** Every request of the app waits for a renewal of the session, so one that stays without an answer must end soon. */
const longestMs = 30_000;

const postInTime = async (endpoint: string, target: string, body: object) => {
  try {
    return await withTimeLimit(signal => post(signal, endpoint, target, body), longestMs);
  } catch {
    throw new IdentityError('NetworkError', 'Network error');
  }
};

interface Refusal {
  __type?: string;
  message?: string;
}

export const callAwsJson = async <T>(endpoint: string, target: string, body: object): Promise<T> => {
  const { response, answer } = await postInTime(endpoint, target, body);
  if (response.ok) return answer as T;
  const { __type: type, message } = answer as Refusal;
  const code = type?.split('#').pop() ?? 'UnknownError';
  throw new IdentityError(code, message ?? `The identity service answered ${response.status}`);
};
