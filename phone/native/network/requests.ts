// Requests of React Native's own client (XMLHttpRequest).
import type { FormPart, NativeRequest } from '../../world/network/requests';
import { soon } from '../tasks';
import { phone } from '../engine';
import { fromBase64 } from '../bytes';
import { modules } from '../modules';
import { emit } from '../callables';
import { ask, nextId } from '../wire';
import { blobs } from './blobs';
import { startCall } from './calls';

interface Body {
  string?: string;
  base64?: string;
  blob?: { blobId: string };
  formData?: FormPart[];
}
type Headers = [string, string][] | Record<string, string>;

/** By number: what ends it. */
const open = new Map<number, () => void>();
/**
 * The first kind present wins. An empty `string` still counts as a body, as it is compared with
 * undefined, while an empty `base64` means no body.
 */
const bodyOf = ({ string, base64, blob, formData }: Body): NativeRequest['body'] => {
  if (string !== undefined) return { text: string };
  if (blob) return { base64: blobs.get(blob.blobId) };
  return formData ? { form: formData } : base64 ? { base64 } : undefined;
};

/** Blobs stay on this side. */
const keepBlob = (id: number, base64: string, type = '') => {
  // The name comes from the request's number: request 12 leaves 'answer-12'. It lies in `blobs`
  // until the app releases it.
  const blobId = `answer-${id}`;
  blobs.set(blobId, base64);
  // The size is that of the decoded bytes, not of the base64 text: 'YWJj' has four letters and
  // size 3.
  return { blobId, offset: 0, size: fromBase64(base64).length, type };
};
const dataOf = (id: number, base64: string, type: string | undefined, responseType: string) => {
  if (responseType === 'blob') return keepBlob(id, base64, type);
  return responseType === 'base64' ? base64 : ask('decode', base64);
};
const send = (
  ...[id, method, url, headers, data, responseType]: [number, string, string, Headers, Body | null, string]
) => {
  // Headers come as pairs or as an object, and are sent as pairs; none at all gives an empty list.
  const pairs = Array.isArray(headers) ? headers : Object.entries(headers ?? {});
  const call = startCall({ client: 'older', url, method, headers: pairs, body: bodyOf(data ?? {}) });
  // Has to stand before the first answer: `tellApp` is silent for numbers that aren't in `open`,
  // and `abortRequest` finds nothing to end there.
  open.set(id, call.end);
  /** Whoever was ended hears nothing more. */
  const tellApp = (event: string, ...facts: unknown[]) => open.has(id) && emit(event, [id, ...facts]);
  // The app is told before the number goes, as `tellApp` would otherwise drop the very last event.
  // An error of null means success.
  const finish = (error: string | null) => {
    tellApp('didCompleteNetworkResponse', error, false);
    open.delete(id);
  };
  const fail = ({ message }: Error) => finish(message);
  // The app hears of a good answer in this order: headers, data, completion. A failure of the
  // headers or of the body skips what is left and goes straight to completion.
  call.head.then(head => {
    // Of several headers with one name the last stays. The type of a blob is read under the
    // lower-case 'content-type'.
    const named = Object.fromEntries(head.headers);
    tellApp('didReceiveNetworkResponse', head.status, named, head.url);
    return call.readBody().then(base64 => {
      tellApp('didReceiveNetworkData', dataOf(id, base64, named['content-type'], responseType));
      finish(null);
    }, fail);
  }, fail);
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
/**
 * The app has to know the number before the first event that carries it, so it is answered first
 * and the request is sent later.
 */
const onIos = ({ method, url, headers, data, responseType }: IosRequest, answer: (id: number) => void) => {
  const id = nextId();
  answer(id);
  soon(() => send(id, method, url, headers, data, responseType));
};
modules.Networking = {
  sendRequest: phone.isAndroid ? onAndroid : onIos,
  abortRequest: (id: number) => {
    // Ends the call, then forgets the number, which silences whatever still arrives for it. A
    // number that is already done is ignored.
    open.get(id)?.();
    open.delete(id);
  },
  clearCookies: (answer: (hadSome: boolean) => void) => answer(true),
};
