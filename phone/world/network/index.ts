// The phone's way to the cloud.
import type { Files } from '../storage/files';
import type { Handlers, Tell } from '../wire';
import { createCalls, type Sent } from './calls';
import { makeSend, type Send } from './requests';
import { createSockets } from './sockets';

/** Trusted: the system finds the internet behind it. Android hands that verdict to the app. */
export interface NetworkState {
  isOnline: boolean;
  isTrusted: boolean;
  /** Whatever is sent gets lost, and nobody says so. */
  isSilent: boolean;
}
interface Options {
  isAndroid: boolean;
  cloudPort: number;
  files: Files;
  tell: Tell;
  log: (line: string) => void;
}

const noAnswer = (signal: AbortSignal) =>
  new Promise<never>((_, reject) => signal.addEventListener('abort', () => reject(new Error('Canceled'))));

export const createNetwork = ({ isAndroid, cloudPort, files, tell, log }: Options) => {
  const state: NetworkState = { isOnline: true, isTrusted: true, isSilent: false };
  const send = makeSend(files, log);
  const sendIfHeard: Send = async (request, signal) => {
    const isLost = () => state.isSilent && !request.url.startsWith('file:');
    const answer = isLost() ? undefined : await send(request, signal);
    return answer && !isLost() ? answer : noAnswer(signal);
  };
  const calls = createCalls(isAndroid, sendIfHeard);
  const sockets = createSockets(tell, () => state);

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
      const isNews = facts.isOnline !== state.isOnline || facts.isTrusted !== state.isTrusted;
      Object.assign(state, facts);
      if (state.isSilent) sockets.loseAll();
      if (!state.isOnline) sockets.closeAll();
      if (isNews) tell('network', state);
    },
  };
};

export type Network = ReturnType<typeof createNetwork>;
