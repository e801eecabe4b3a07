// The page's end of the bridge: hears the app's writes in order and calls its methods by name.
import { applyChange } from '@/components/webview/bridge/fieldChange';
import { type BridgeEvent, type FromPage, readToPage } from '@/components/webview/bridge/protocol';

export type LinkEvent =
  | { kind: 'fields'; fields: Record<string, unknown> }
  // `isPast`: written before this page was loaded, perhaps by an earlier page.
  | { kind: 'envelope'; field: string; type: string; data: unknown; isPast: boolean }
  | { kind: 'post'; type: string; data: unknown };

export interface PageEnd {
  /** Hands over everything that has arrived so far, then each write as it comes. */
  listen: (listener: (events: LinkEvent[]) => void) => void;
  call: (method: string, ...args: unknown[]) => void;
  receive: (text: unknown) => void;
  hello: () => void;
  feature: () => string;
}

export const createPageEnd = (send: (text: string) => void, onStart: () => void): PageEnd => {
  const fields: Record<string, unknown> = {};
  const waiting: LinkEvent[] = [];
  let listener: ((events: LinkEvent[]) => void) | null = null;
  let expected = 0;

  const post = (message: FromPage) => send(JSON.stringify(message));

  const heard = (event: BridgeEvent): LinkEvent => {
    if (event.kind === 'envelope') return { ...event, isPast: expected === 0 };
    if (event.kind === 'post') return event;
    const changed = Object.entries(event.fields).map(([name, change]) => [
      name,
      (fields[name] = applyChange(fields[name], change)),
    ]);
    return { kind: 'fields', fields: Object.fromEntries(changed) as Record<string, unknown> };
  };

  const receive = (text: unknown) => {
    const message = readToPage(text);
    if (!message) return;
    // A number that doesn't follow means that messages were missed: greet again and ignore everything until message 0,
    // which starts over.
    if (message.bridge !== 0 && message.bridge !== expected) {
      if (expected > 0) post({ hello: true, missed: expected });
      expected = 0;
      return;
    }
    const isStart = message.bridge === 0;
    if (isStart) expected = 0;
    const events = message.events.map(heard);
    expected = message.bridge + 1;
    if (isStart && !listener) onStart();
    if (listener) listener(events);
    else waiting.push(...events);
  };

  return {
    receive,
    hello: () => post({ hello: true }),
    feature: () => String(fields.feature),
    call: (method, ...args) => post({ call: method, args }),
    listen: to => {
      listener = to;
      to(waiting.splice(0));
    },
  };
};
