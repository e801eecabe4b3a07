// The phone's way to the cloud.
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
  cloudPort: number;
  files: Files;
  tell: Tell;
  log: (line: string) => void;
}

export const createNetwork = ({ isAndroid, cloudPort, files, tell, log }: Options) => {
  const state: NetworkState = { isOnline: true, isTrusted: true };
  const send = makeSend(files, log);
  const sockets = createSockets(tell, () => state.isOnline);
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
    /** What links begin with. */
    portal: `http://dev.localhost:${cloudPort}`,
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
