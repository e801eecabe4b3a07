// Answers the requests of workflow tests by method and path and notes what was sent.
// Everything it was told is forgotten after each test.
import { apiTable } from '@/core/api/services';

interface NotedRequest {
  service: string | undefined;
  method: string;
  /** Below the service's address, query included. */
  path: string;
  body?: unknown;
}

interface Answer {
  status: number;
  body: unknown;
}

const answers = new Map<string, () => Answer | Promise<Answer>>();
let noted: NotedRequest[] = [];

const notedFrom = (url: string, { method = 'GET', body }: RequestInit): NotedRequest => {
  const service = apiTable.find(({ endpoint }) => url.startsWith(endpoint));
  const request = { service: service?.name, method, path: url.slice(service?.endpoint.length ?? 0) };
  return typeof body === 'string' ? { ...request, body: JSON.parse(body) as unknown } : request;
};

const answerTo = async (url: string, init: RequestInit = {}): Promise<Response> => {
  const request = notedFrom(url, init);
  noted.push(request);
  const answer = answers.get(`${request.method} ${request.path}`) ?? answers.get('*');
  const { status, body } = answer ? await answer() : { status: 404, body: { message: 'No such path' } };
  return new Response(JSON.stringify(body), { status });
};

export const fakeCloud = {
  /** A function is asked at each request and may answer late or throw, which drops the connection. */
  answers(request: `${string} ${string}`, body: unknown, status = 200): void {
    const ask = typeof body === 'function' ? (body as () => unknown) : () => body;
    answers.set(request, async () => ({ status, body: await ask() }));
  },
  /** Whatever is asked for that has no answer of its own. */
  answersAll(body: unknown): void {
    answers.set('*', () => ({ status: 200, body }));
  },
  refuses(request: `${string} ${string}`, status: number, message?: string): void {
    answers.set(request, () => ({ status, body: { message } }));
  },
  /** Every request since the last reading. */
  requests(): NotedRequest[] {
    const read = noted;
    noted = [];
    return read;
  },
};

const realFetch = globalThis.fetch;

beforeEach(() => {
  globalThis.fetch = answerTo as typeof fetch;
});

afterEach(() => {
  globalThis.fetch = realFetch;
  answers.clear();
  noted = [];
});
