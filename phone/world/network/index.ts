// The phone's way to the cloud. The app believes the local cloud at the address of its settings; each phone has one of
// its own at another port.
import type { Files } from '../storage/files';
import type { Handlers, Tell } from '../wire';
import { makeSend, type NativeRequest } from './requests';
import { createSockets } from './sockets';

/** Trusted: the system finds the internet behind it. Android hands that verdict to the app. */
export interface NetworkState {
  isOnline: boolean;
  isTrusted: boolean;
}
interface Options {
  isAndroid: boolean;
  /** Of the built-in settings, and of the cloud that runs. */
  ports: { believed: number; real: number };
  files: Files;
  tell: Tell;
  log: (line: string) => void;
}

export const createNetwork = ({ isAndroid, ports, files, tell, log }: Options) => {
  const state: NetworkState = { isOnline: true, isTrusted: true };
  const believed = new RegExp(`^(\\w+://[^/]*):${ports.believed}(?=/|$)`);
  const reached = (url: string) =>
    url.replace(believed, `$1:${ports.real}`).replace(/\/\/[\w.]+\.localhost:/, '//127.0.0.1:');
  const send = makeSend(files, reached, log);
  const sockets = createSockets(tell, reached, () => state.isOnline);
  let pending = 0;

  const needNetwork = (url: string) => {
    if (state.isOnline || url.startsWith('file:')) return;
    const { hostname } = new URL(url);
    throw new Error(
      isAndroid ? `Unable to resolve host "${hostname}"` : 'The Internet connection appears to be offline.',
    );
  };
  const fetch = async (request: NativeRequest) => {
    needNetwork(request.url);
    pending++;
    return send(request).finally(() => pending--);
  };
  const handlers: Handlers = { ...sockets.handlers, network: () => state, fetch };
  return {
    handlers,
    reached,
    /** What links begin with. */
    portal: `http://dev.localhost:${ports.believed}`,
    pending: () => pending,
    closeAll: sockets.closeAll,
    change: (facts: NetworkState) => {
      Object.assign(state, facts);
      if (!state.isOnline) sockets.closeAll();
      tell('network', state);
    },
  };
};

export type Network = ReturnType<typeof createNetwork>;
