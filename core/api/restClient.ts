// One request to one of the services, with the signed-in user's bearer token.
import { bearerInsteadOf, currentBearerHeader } from '@/core/identity/session';
import { noteUser } from '@/core/identity/storedSession';
import { type ErrorResponse, RequestError } from './requestError';
import { apiTable } from './services';
import { isWebPage, pageAnswered } from './webPage';

export type QueryRecord = Record<string, string | number | boolean | null | undefined>;

interface RestRequest {
  method: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  apiName: string;
  path: string;
  query?: QueryRecord | null;
  body?: unknown;
  /** Ends it: nobody waits for the answer any more. */
  signal?: AbortSignal;
}

/** Steps to other folders, and whatever else makes another path of it. */
const strayPath = /(^|\/)(\.|%2e){1,2}(?=[/?]|$)|\/\/|[\\#]|^[^?]*%(2f|5c)|\?.*[?/]/i;

const addressOf = ({ apiName, path, query }: RestRequest): string => {
  const base = apiTable.find(({ name }) => name === apiName)?.endpoint;
  if (base === undefined) throw new Error(`API ${apiName} does not exist`);
  // Names that sensors, links and files bring along stand in paths: none may lead a user's rights elsewhere.
  if (strayPath.test(path)) throw new Error('The path of a request leads elsewhere');
  const values = Object.entries(query ?? {}).filter(([, value]) => value !== undefined && value !== null);
  if (values.length === 0) return base + path;
  const text = new URLSearchParams(values.map(([key, value]) => [key, String(value)])).toString();
  return `${base}${path}${path.includes('?') ? '&' : '?'}${text}`;
};

/** Nothing at all is a proper answer to a change. */
const parse = (text: string): unknown => {
  try {
    return text === '' ? '' : JSON.parse(text);
  } catch {
    return undefined;
  }
};

/** Rejects as "Network Error" when no answer arrives: the crash reports tell that text apart. */
const answerOf = async (address: string, init: RequestInit): Promise<{ response: Response; text: string }> => {
  try {
    const response = await fetch(address, init);
    return { response, text: await response.text() };
  } catch {
    throw new RequestError('Network Error');
  }
};

/** Without the token that a renewal should have brought, a request would only be refused. */
const unrenewed = (): never => {
  throw new RequestError('Network Error');
};

const answerToUser = async (request: RestRequest) => {
  const isSameUser = noteUser();
  const hasBody = request.body !== undefined && request.body !== null;
  const address = addressOf(request);
  const send = (bearer: { Authorization: string } | undefined) => {
    // Without a token it goes out in nobody's name, as the log-in screen's own requests do right after a log-out.
    if (request.signal?.aborted || (bearer && !isSameUser()))
      throw new RequestError('Nobody waits for this answer any more');
    return answerOf(address, {
      method: request.method,
      signal: request.signal,
      headers: { Accept: 'application/json', ...bearer, ...(hasBody && { 'Content-Type': 'application/json' }) },
      body: hasBody ? JSON.stringify(request.body) : undefined,
    });
  };
  const bearer = await currentBearerHeader().catch(unrenewed);
  const answer = await send(bearer);
  if (!bearer || answer.response.status !== 401) return answer;
  const other = await bearerInsteadOf(bearer).catch(() => undefined);
  return other ? send(other) : answer;
};

export const sendRequest = async (request: RestRequest): Promise<unknown> => {
  const { response, text } = await answerToUser(request);
  // A refusal never comes as a web page, so a page with a status below 500 was not sent by the service. From 500 on it
  // may be the service's own page that says it is down.
  if (response.status < 500 && isWebPage(text)) throw new RequestError(pageAnswered);
  const data = parse(text);
  if (response.ok && data === undefined) throw new RequestError('The answer is no JSON: it may have broken off');
  if (response.ok) return data;
  const refusal = (typeof data === 'object' && data !== null ? data : {}) as ErrorResponse['data'];
  throw new RequestError(`Request failed with status code ${response.status}`, {
    status: response.status,
    data: refusal,
  });
};
