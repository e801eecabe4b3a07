// Requests of React Native's own client (XMLHttpRequest).
import type { NativeAnswer } from '../../world/network/requests';
import { soon } from '../tasks';
import { phone } from '../engine';
import { fromBase64 } from '../bytes';
import { modules } from '../modules';
import { emit } from '../callables';
import { ask, nextId, request } from '../wire';
import { blobs } from './blobs';

interface Body {
  string?: string;
  base64?: string;
  blob?: { blobId: string };
  formData?: object[];
}
type Headers = [string, string][] | Record<string, string>;

const open = new Set<number>();
const bodyOf = ({ string, base64, blob, formData }: Body) => {
  if (string !== undefined) return { text: string };
  if (blob) return { base64: blobs.get(blob.blobId) };
  return formData ? { form: formData } : base64 ? { base64 } : undefined;
};

/** Blobs stay on this side. */
const keepBlob = (id: number, base64: string, type = '') => {
  const blobId = `answer-${id}`;
  blobs.set(blobId, base64);
  return { blobId, offset: 0, size: fromBase64(base64).length, type };
};
const deliver = (id: number, { status, headers, url, base64 }: NativeAnswer, responseType: string) => {
  const named = Object.fromEntries(headers);
  emit('didReceiveNetworkResponse', [id, status, named, url]);
  const data =
    responseType === 'blob'
      ? keepBlob(id, base64, named['content-type'])
      : responseType === 'base64'
        ? base64
        : ask('decode', base64);
  emit('didReceiveNetworkData', [id, data]);
};
const send = (id: number, method: string, url: string, headers: Headers, data: Body | null, responseType: string) => {
  open.add(id);
  const finish = (error: string | null) => {
    if (open.delete(id)) emit('didCompleteNetworkResponse', [id, error, false]);
  };
  const pairs = Array.isArray(headers) ? headers : Object.entries(headers ?? {});
  request<NativeAnswer>('fetch', { url, method, headers: pairs, body: bodyOf(data ?? {}) }).then(
    answer => {
      if (open.has(id)) deliver(id, answer, responseType);
      finish(answer.isBroken ? 'unexpected end of stream' : null);
    },
    (error: Error) => finish(error.message),
  );
};

interface IosRequest {
  method: string;
  url: string;
  headers: Headers;
  data: Body;
  responseType: string;
}
// Android is given the number of the request, iOS gives it.
const onAndroid = (
  ...[method, url, id, headers, data, responseType]: [string, string, number, Headers, Body, string]
) => send(id, method, url, headers, data, responseType);
const onIos = ({ method, url, headers, data, responseType }: IosRequest, answer: (id: number) => void) => {
  const id = nextId();
  answer(id);
  soon(() => send(id, method, url, headers, data, responseType));
};
modules.Networking = {
  sendRequest: phone.isAndroid ? onAndroid : onIos,
  abortRequest: (id: number) => void open.delete(id),
  clearCookies: (answer: (hadSome: boolean) => void) => answer(true),
};
