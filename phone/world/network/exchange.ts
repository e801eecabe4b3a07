// One request and its answer, past the browser-like `fetch`: signatures include the host that the app has asked.
import http, { type IncomingMessage } from 'node:http';
import https from 'node:https';

export interface Exchange {
  answer: IncomingMessage;
  base64: string;
  /** The connection broke before all had come. What came counts on phones. */
  isBroken: boolean;
}

export const exchange = (url: string, method: string, headers: Record<string, string>, bytes?: Buffer) =>
  new Promise<Exchange>((resolve, reject) => {
    const { request } = url.startsWith('https:') ? https : http;
    // Not every system knows that names below "localhost" are this machine.
    const sent = request(url.replace(/\/\/[\w.]+\.localhost(?=:)/, '//127.0.0.1'), {
      method,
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
    sent.on('response', answer => {
      const chunks: Buffer[] = [];
      const finish = (isBroken: boolean) =>
        resolve({ answer, isBroken, base64: Buffer.concat(chunks).toString('base64') });
      answer.on('data', (chunk: Buffer) => chunks.push(chunk));
      answer.on('end', () => finish(false));
      answer.on('error', () => finish(true));
    });
    sent.end(bytes);
  });
