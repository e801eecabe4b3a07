// One request and its answer, past the browser-like `fetch`: signatures include the host that the app has asked.
import http, { type IncomingMessage } from 'node:http';
import https from 'node:https';

/** What comes after the headers. */
export interface NativeBody {
  base64: string;
  /** The connection broke before all had come. */
  isBroken: boolean;
}
export interface Exchange {
  answer: IncomingMessage;
  body: Promise<NativeBody>;
}
interface Sending {
  method: string;
  headers: Record<string, string>;
  bytes?: Buffer;
  signal: AbortSignal;
}

const bodyOf = (answer: IncomingMessage) =>
  new Promise<NativeBody>(resolve => {
    const chunks: Buffer[] = [];
    const finish = (isBroken: boolean) => resolve({ isBroken, base64: Buffer.concat(chunks).toString('base64') });
    answer.on('data', (chunk: Buffer) => chunks.push(chunk));
    answer.on('end', () => finish(false));
    answer.on('error', () => finish(true));
  });

export const exchange = (url: string, { method, headers, bytes, signal }: Sending) =>
  new Promise<Exchange>((resolve, reject) => {
    const { request } = url.startsWith('https:') ? https : http;
    // Not every system knows that names below "localhost" are this machine.
    const sent = request(url.replace(/\/\/[\w.]+\.localhost(?=:)/, '//127.0.0.1'), {
      method,
      signal,
      // Phones ask again when a kept connection turns out to have ended meanwhile. Here each request has its own.
      agent: false,
      headers: {
        ...headers,
        host: new URL(url).host,
        'accept-encoding': 'identity',
        ...(bytes && { 'content-length': bytes.length }),
      },
    });
    sent.on('error', reject);
    sent.on('response', answer => resolve({ answer, body: bodyOf(answer) }));
    sent.end(bytes);
  });
