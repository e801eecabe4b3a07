// One operation of the user pool or the identity pool: JSON both ways, the operation in a header.
import { IdentityError } from './identityError';

const post = async (endpoint: string, target: string, body: object): Promise<Response> => {
  try {
    return await fetch(endpoint, {
      method: 'POST',
      headers: { 'Content-Type': 'application/x-amz-json-1.1', 'X-Amz-Target': target, 'Cache-Control': 'no-store' },
      body: JSON.stringify(body),
    });
  } catch {
    throw new IdentityError('NetworkError', 'Network error');
  }
};

interface Refusal {
  __type?: string;
  message?: string;
}

export const callAwsJson = async <T>(endpoint: string, target: string, body: object): Promise<T> => {
  const response = await post(endpoint, target, body);
  const answer = (await response.json().catch(() => ({}))) as T & Refusal;
  if (response.ok) return answer;
  const code = answer.__type?.split('#').pop() ?? 'UnknownError';
  throw new IdentityError(code, answer.message ?? `The identity service answered ${response.status}`);
};
