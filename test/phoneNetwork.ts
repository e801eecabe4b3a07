// The phone's own network client, below the toolkit's fetch: real requests, so that a start can talk to a cloud.
import { request } from 'node:http';

interface Answer {
  status: number;
  statusText: string;
  rawHeaders: [string, string][];
  bytes: Buffer;
}

const pairs = (flat: string[]): [string, string][] =>
  flat.flatMap((name, at) => (at % 2 ? [] : [[name, flat[at + 1] ?? '']]));

const send = (url: string, method: string, headers: [string, string][], body: Uint8Array | null) =>
  new Promise<Answer>((resolve, reject) => {
    const sent = request(url, { method, headers: Object.fromEntries(headers) }, answer => {
      const chunks: Buffer[] = [];
      answer.on('data', (chunk: Buffer) => chunks.push(chunk));
      answer.on('end', () =>
        resolve({
          status: answer.statusCode ?? 0,
          statusText: answer.statusMessage ?? '',
          rawHeaders: pairs(answer.rawHeaders),
          bytes: Buffer.concat(chunks),
        }),
      );
    });
    sent.on('error', reject);
    sent.end(body ?? undefined);
  });

/** Built on the toolkit's own base class, which exists only once its setup has run. */
export const makeFetchModule = (SharedObject: new () => object) => {
  class NativeResponse extends SharedObject {
    answer?: Answer;
    url = '';
    redirected = false;
    get status() {
      return this.answer?.status;
    }
    get statusText() {
      return this.answer?.statusText;
    }
    get _rawHeaders() {
      return this.answer?.rawHeaders ?? [];
    }
    text = async () => this.answer?.bytes.toString();
    arrayBuffer = async () => new Uint8Array(this.answer?.bytes ?? []).buffer;
  }
  class NativeRequest extends SharedObject {
    constructor(private readonly response: NativeResponse) {
      super();
    }
    async start(
      url: string,
      { method, headers }: { method: string; headers: [string, string][] },
      body: Uint8Array | null,
    ) {
      this.response.answer = await send(url, method, headers, body);
    }
    cancel = () => undefined;
  }
  return { NativeRequest, NativeResponse };
};
