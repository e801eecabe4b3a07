// Uploads end when nothing moves any more, and say nothing before they have.
import { watchForStall } from './stall';
import { isPageForFile, pageAnswered } from './webPage';

interface Upload {
  method: string;
  url: string;
  headers: Record<string, string>;
  body?: Blob | string;
  signal?: AbortSignal;
}

const answerOf = ({ status, responseText }: XMLHttpRequest): Response => {
  // A `Response` with one of these statuses refuses any body, even an empty text.
  const hasBody = status !== 204 && status !== 304;
  return new Response(hasBody ? responseText : null, { status });
};

/** `fetch` says nothing of how far it has come. */
const sendWatched = ({ method, url, headers, body, signal }: Upload): Promise<Response> =>
  new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    const end = (): void => request.abort();
    request.open(method, url);
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    const stall = watchForStall(end);
    request.upload.onprogress = request.onprogress = stall.moves;
    request.onload = () => resolve(answerOf(request));
    request.onerror = request.onabort = () => reject(new Error('Network Error'));
    request.onloadend = () => {
      stall.stop();
      signal?.removeEventListener('abort', end);
    };
    signal?.addEventListener('abort', end);
    request.send(body);
  });

const sendUnwatched = async ({ url, signal, ...request }: Upload): Promise<Response> => {
  const ending = new AbortController();
  const end = (): void => ending.abort();
  const stall = watchForStall(end);
  signal?.addEventListener('abort', end);
  try {
    return await fetch(url, { ...request, signal: ending.signal });
  } finally {
    stall.stop();
    signal?.removeEventListener('abort', end);
  }
};

export const upload = typeof XMLHttpRequest === 'undefined' ? sendUnwatched : sendWatched;

/** Rejects when a web page answers in place of the file store. */
export const putFile = async (
  url: string,
  body: Blob,
  headers: Record<string, string>,
  signal?: AbortSignal,
): Promise<Response> => {
  const response = await upload({ method: 'PUT', url, headers, body, signal });
  if (isPageForFile(await response.clone().text())) throw new Error(pageAnswered);
  return response;
};
