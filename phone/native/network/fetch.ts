// The native half of Expo's `fetch`.
import type { NativeHead } from '../../world/network/requests';
import { fromBase64, toBase64, type Bytes } from '../bytes';
import { expoModules, SharedObject } from '../expoModules';
import { ask } from '../wire';
import { startCall } from './calls';

class NativeResponse extends SharedObject {
  head?: NativeHead;
  /** The body, which comes whether anybody reads it or not. */
  arriving: Promise<string> = Promise.resolve('');
  /**
   * Until the headers are there the status is -1, and the other getters give empty values in the
   * same way.
   */
  get status() {
    return this.head?.status ?? -1;
  }
  get statusText() {
    return this.head?.statusText ?? '';
  }
  get url() {
    return this.head?.url ?? '';
  }
  get redirected() {
    return this.head?.redirected ?? false;
  }
  get bodyUsed() {
    return false;
  }
  get _rawHeaders() {
    return this.head?.headers ?? [];
  }
  /**
   * The body comes as one piece. All readers wait for the same promise, so reading it again asks
   * the network for nothing.
   */
  startStreaming() {
    return this.arriving.then(fromBase64);
  }
  cancelStreaming() {}
  arrayBuffer() {
    return this.arriving.then(base64 => fromBase64(base64).buffer);
  }
  text() {
    return this.arriving.then(base64 => ask('decode', base64));
  }
}

interface Asked {
  method: string;
  headers: [string, string][];
  redirect: string;
}
const canceled = 'FetchRequestCanceledException: Fetch request has been canceled';

class NativeRequest extends SharedObject {
  private end?: () => void;
  constructor(private readonly response: NativeResponse) {
    super();
  }
  async start(url: string, { method, headers, redirect }: Asked, body: Bytes | null) {
    const data = body ? { base64: toBase64(body) } : undefined;
    const call = startCall({ client: 'fetch', url, method, headers, redirect, body: data });
    // This promise can't resolve; it rejects when the request is canceled. Racing against it frees
    // whoever waits for the headers or the body, without waiting for the network to answer.
    const ended = new Promise<never>((_, reject) => {
      this.end = () => {
        call.end();
        reject(new Error(canceled));
      };
    });
    this.response.head = await Promise.race([call.head, ended]);
    // Not awaited: `start` is done once the headers are there, while the body is still on its way.
    // A cancel during that time makes `arriving` reject.
    this.response.arriving = Promise.race([call.readBody(), ended]);
    const finish = () => this.response.emit('readyForJSFinalization');
    // Told after success and failure alike. Handling the failure here also keeps a body that
    // nobody reads from counting as an unhandled rejection.
    this.response.arriving.then(finish, finish);
  }
  /**
   * Before `start` there is nothing to end, and the call does nothing.
   */
  cancel() {
    this.end?.();
  }
}
expoModules.ExpoFetchModule = { NativeResponse, NativeRequest };
