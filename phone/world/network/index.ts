// The phone's way to the cloud.
import type { Files } from '../storage/files';
import type { Handlers, Tell } from '../wire';
import { createCalls, type Sent } from './calls';
import { makeSend } from './requests';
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
  const calls = createCalls(isAndroid, makeSend(files, log));
  const sockets = createSockets(tell, () => state.isOnline);

  const needNetwork = (url: string) => {
    if (state.isOnline || url.startsWith('file:')) return;
    const { hostname } = new URL(url);
    throw new Error(
      isAndroid ? `Unable to resolve host "${hostname}"` : 'The Internet connection appears to be offline.',
    );
  };
  const start = (request: Sent) => {
    needNetwork(request.url);
    return calls.start(request);
  };
  const handlers: Handlers = { ...sockets.handlers, ...calls.handlers, 'call.start': start, network: () => state };
  return {
    handlers,
    /** What links begin with. */
    portal: `http://dev.localhost:${cloudPort}`,
    pending: calls.pending,
    /** The app has ended, and with it all that it had open. */
    closeAll: () => {
      calls.endAll();
      sockets.closeAll();
    },
    change: (facts: NetworkState) => {
      Object.assign(state, facts);
      if (!state.isOnline) sockets.closeAll();
      tell('network', state);
    },
  };
};

export type Network = ReturnType<typeof createNetwork>;
