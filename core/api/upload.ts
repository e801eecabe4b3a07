// Uploads take as long as they take, but not for ever: one that has stopped moving is ended.
import { isPageForFile, pageAnswered } from './webPage';

const stalledAfterMs = 60_000;

type Headers = Record<string, string>;

const answerOf = ({ status, responseText }: XMLHttpRequest): Response => {
  // A `Response` with one of these statuses refuses any body, even an empty text.
  const hasBody = status !== 204 && status !== 304;
  return new Response(hasBody ? responseText : null, { status });
};

/** `fetch` says nothing of how far it has come. */
const putWatched = (url: string, body: Blob, headers: Headers, signal?: AbortSignal): Promise<Response> =>
  new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const end = (): void => request.abort();
    const moves = (): void => {
      clearTimeout(timer);
      timer = setTimeout(end, stalledAfterMs);
    };
    request.open('PUT', url);
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    request.upload.onprogress = moves;
    request.onprogress = moves;
    request.onload = () => resolve(answerOf(request));
    request.onerror = request.onabort = () => reject(new Error('Network Error'));
    request.onloadend = () => {
      clearTimeout(timer);
      signal?.removeEventListener('abort', end);
    };
    signal?.addEventListener('abort', end);
    moves();
    request.send(body);
  });

const putUnwatched = async (url: string, body: Blob, headers: Headers, signal?: AbortSignal): Promise<Response> => {
  const ending = new AbortController();
  const end = (): void => ending.abort();
  const timer = setTimeout(end, stalledAfterMs);
  signal?.addEventListener('abort', end);
  try {
    return await fetch(url, { method: 'PUT', headers, body, signal: ending.signal });
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', end);
  }
};

const put = typeof XMLHttpRequest === 'undefined' ? putUnwatched : putWatched;

/** Rejects when a web page answers in place of the file store. */
export const putFile: typeof put = async (...request) => {
  const response = await put(...request);
  if (isPageForFile(await response.clone().text())) throw new Error(pageAnswered);
  return response;
};
