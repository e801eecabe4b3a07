// The app's requests, answered as the system hands answers over.
import type { Files } from '../storage/files';
import { exchange, type NativeBody } from './exchange';

export interface FormPart {
  fieldName: string;
  string?: string;
  uri?: string;
  name?: string;
  type?: string;
}
export interface NativeRequest {
  url: string;
  method: string;
  headers?: [string, string][];
  redirect?: string;
  body?: { text?: string; base64?: string; form?: FormPart[] };
}
/** What is known of an answer before its body has come. */
export interface NativeHead {
  status: number;
  statusText: string;
  url: string;
  redirected: boolean;
  headers: [string, string][];
}
export interface Answer {
  head: NativeHead;
  body: Promise<NativeBody>;
}
export type Send = (request: NativeRequest, signal: AbortSignal) => Promise<Answer>;

const formOf = async (parts: FormPart[], files: Files) => {
  const form = new FormData();
  for (const { fieldName, string = '', uri, name, type } of parts)
    if (uri) form.append(fieldName, new Blob([Uint8Array.from(files.read(uri))], { type }), name);
    else form.append(fieldName, string);
  const whole = new Response(form);
  return { bytes: Buffer.from(await whole.arrayBuffer()), type: whole.headers.get('content-type') ?? '' };
};

const fileAnswer = (url: string, files: Files): Answer => ({
  head: { status: 200, statusText: '', url, redirected: false, headers: [] },
  body: Promise.resolve({ base64: files.read(url).toString('base64'), isBroken: false }),
});

const bodyOf = async (body: NativeRequest['body'], files: Files): Promise<{ bytes?: Buffer; type?: string }> => {
  if (!body) return {};
  if (body.form) return formOf(body.form, files);
  return { bytes: body.text === undefined ? Buffer.from(body.base64 ?? '', 'base64') : Buffer.from(body.text) };
};

const isRedirect = (status: number) => status > 300 && status < 400;

export const makeSend = (files: Files, log: (line: string) => void): Send => {
  const send = async (request: NativeRequest, signal: AbortSignal, isRedirected = false): Promise<Answer> => {
    const { url, method, headers = [], redirect, body } = request;
    if (url.startsWith('file:')) return fileAnswer(url, files);
    const { bytes, type } = await bodyOf(body, files);
    const given = { ...Object.fromEntries(headers), ...(type && { 'content-type': type }) };
    const { answer, body: received } = await exchange(url, { method, headers: given, bytes, signal });
    const { statusCode: status = 0, statusMessage: statusText = '', headers: own } = answer;
    log(`${status} ${method} ${url}`);
    if (isRedirect(status) && own.location && redirect !== 'manual') {
      const next = new URL(own.location, url).href;
      return send({ ...request, url: next, ...(status !== 307 && { method: 'GET', body: undefined }) }, signal, true);
    }
    const pairs = Object.entries(own).map(([name, value]): [string, string] => [name, String(value)]);
    return { head: { status, statusText, url, redirected: isRedirected, headers: pairs }, body: received };
  };
  return send;
};
