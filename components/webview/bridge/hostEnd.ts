// The app's end of a chart page's bridge.
import type { AppBridge, BridgeState } from './appBridge';
import { recordWrites } from './writeHistory';
import { type BridgeEvent, readFromPage, type ToPage } from './protocol';

interface HostEndOptions<State extends BridgeState> {
  bridge: AppBridge<State>;
  onMissingMethod: (name: string) => void;
  onFailedMethod: (name: string, error: unknown) => void;
  /** Names and sizes only: payloads hold keys and measurements, and the log is mailed. */
  log?: (line: string) => void;
}

export interface HostEnd {
  /** Connects a page. Nothing is sent to it before its greeting. */
  attach: (send: (text: string) => void) => void;
  detach: () => void;
  receive: (text: unknown) => void;
  post: (type: string, data: unknown) => void;
}

const nameOf = (event: BridgeEvent): string =>
  event.kind === 'fields' ? Object.keys(event.fields).join('+') : event.type;

export const createHostEnd = <State extends BridgeState>({
  bridge,
  onMissingMethod,
  onFailedMethod,
  log,
}: HostEndOptions<State>): HostEnd => {
  const { feature } = bridge.getState();
  let send: ((text: string) => void) | null = null;
  let greeted = false;
  let sent = 0;

  const tell = (events: BridgeEvent[]) => {
    if (!send || !greeted || events.length === 0) return;
    const text = JSON.stringify({ bridge: sent, events } satisfies ToPage);
    sent += 1;
    log?.(`Bridge ${feature}: to page ${events.map(nameOf).join(', ')}, ${text.length} characters`);
    send(text);
  };

  // What the page wrote comes back to it as well: the app may have rounded or refused it.
  const history = recordWrites(bridge, tell);

  const start = (missed?: number) => {
    if (missed !== undefined) console.warn(`Bridge ${feature}: the page missed message ${missed}, starting it over`);
    greeted = true;
    sent = 0;
    tell(history.everything());
  };

  const call = (name: string, args: unknown[]) => {
    log?.(`Bridge ${feature}: from page ${name}`);
    const state = bridge.getState() as unknown as Record<string, unknown>;
    const method = Object.hasOwn(state, name) ? state[name] : undefined;
    if (typeof method !== 'function') return onMissingMethod(name);
    try {
      void Promise.resolve(method(...args)).catch((error: unknown) => onFailedMethod(name, error));
    } catch (error) {
      onFailedMethod(name, error);
    }
  };

  return {
    attach: to => {
      send = to;
      greeted = false;
    },
    detach: () => {
      send = null;
      greeted = false;
    },
    receive: text => {
      const message = readFromPage(text);
      if (!message) return;
      if ('hello' in message) start(message.missed);
      else call(message.call, message.args);
    },
    post: (type, data) => {
      const event: BridgeEvent = { kind: 'post', type, data: data ?? null };
      if (greeted) tell([event]);
      else history.keepPost(event);
      history.pageMayDiffer();
    },
  };
};
