// The native half of Expo's `fetch`.
import type { NativeAnswer } from '../../world/network/requests';
import { fromBase64, toBase64, type Bytes } from '../bytes';
import { phone } from '../engine';
import { expoModules, SharedObject } from '../expoModules';
import { ask, request } from '../wire';

const brokenOff = phone.isAndroid ? 'unexpected end of stream' : 'The network connection was lost.';

class NativeResponse extends SharedObject {
  answer?: NativeAnswer;
  error?: Error;
  get status() {
    return this.answer?.status ?? -1;
  }
  get statusText() {
    return this.answer?.statusText ?? '';
  }
  get url() {
    return this.answer?.url ?? '';
  }
  get redirected() {
    return this.answer?.redirected ?? false;
  }
  get bodyUsed() {
    return false;
  }
  get _rawHeaders() {
    return this.answer?.headers ?? [];
  }
  startStreaming() {
    return fromBase64(this.readBody());
  }
  cancelStreaming() {}
  arrayBuffer() {
    return fromBase64(this.readBody()).buffer;
  }
  text() {
    return ask('decode', this.readBody());
  }
  private readBody() {
    if (this.error) throw this.error;
    if (this.answer?.isBroken) throw new Error(brokenOff);
    return this.answer?.base64 ?? '';
  }
}

interface Asked {
  method: string;
  headers: [string, string][];
  redirect: string;
}
class NativeRequest extends SharedObject {
  private refuse?: (error: Error) => void;
  constructor(private readonly response: NativeResponse) {
    super();
  }
  start(url: string, { method, headers, redirect }: Asked, body: Bytes | null) {
    const data = body ? { base64: toBase64(body) } : undefined;
    const answered = request<NativeAnswer>('fetch', { url, method, headers, redirect, body: data });
    return new Promise<void>((resolve, reject) => {
      this.refuse = reject;
      answered.then(answer => {
        this.response.answer = answer;
        resolve();
        this.response.emit('readyForJSFinalization');
      }, reject);
    });
  }
  cancel() {
    this.response.error = new Error('FetchRequestCanceledException: Fetch request has been canceled');
    this.refuse?.(this.response.error);
  }
}
expoModules.ExpoFetchModule = { NativeResponse, NativeRequest };
