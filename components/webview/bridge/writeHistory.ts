// Collects what a page that loads now must be told to reach the state of the pages before it: all fields and posts, in
// the order in which they were last written.
import { isRecord } from '@/core/utils/records';
import type { AppBridge, BridgeEnvelope, BridgeState } from './appBridge';
import { changeOf } from './fieldChange';
import type { BridgeEvent } from './protocol';

const isEnvelope = (value: unknown): value is BridgeEnvelope => isRecord(value) && 'type' in value && 'data' in value;

interface WriteHistory {
  everything: () => BridgeEvent[];
  /** A posted message that no page has heard yet. */
  keepPost: (event: BridgeEvent) => void;
  /**
   * A page has received a post, such as a reset, which may have removed what it showed: from now on fields are sent
   * even when their value is the same.
   */
  pageMayDiffer: () => void;
}

export const recordWrites = <State extends BridgeState>(
  bridge: AppBridge<State>,
  onWrite: (events: BridgeEvent[]) => void,
): WriteHistory => {
  const initial = Object.entries(bridge.getState()).filter(([, value]) => typeof value !== 'function');
  const envelopeFields = new Set(initial.filter(([, value]) => isEnvelope(value)).map(([name]) => name));
  // A map keeps the order of insertion: a key that is written again moves to the end.
  const latest = new Map<string, () => BridgeEvent>();
  // The next write of these travels even when it says the same as before.
  const unsure = new Set<string>();
  let posts = 0;

  const keep = (key: string, event: () => BridgeEvent) => {
    latest.delete(key);
    latest.set(key, event);
  };
  const plainField = (name: string) => (): BridgeEvent => {
    const value = (bridge.getState() as unknown as Record<string, unknown>)[name];
    return { kind: 'fields', fields: { [name]: { value: value ?? null } } };
  };
  const keepEnvelope = (field: string, { type, data }: BridgeEnvelope): BridgeEvent | null => {
    if (!type) return null;
    const event: BridgeEvent = { kind: 'envelope', field, type, data: data ?? null };
    keep(`${field} ${type}`, () => event);
    return event;
  };
  for (const [name, value] of initial) {
    if (isEnvelope(value)) keepEnvelope(name, value);
    else keep(name, plainField(name));
  }

  bridge.subscribe((_state, previous, written) => {
    const events: BridgeEvent[] = [];
    const before = previous as unknown as Record<string, unknown>;
    for (const [field, value] of Object.entries(written)) {
      if (typeof value === 'function') continue;
      if (envelopeFields.has(field) && isEnvelope(value)) {
        const event = keepEnvelope(field, value);
        if (event) events.push(event);
      } else {
        keep(field, plainField(field));
        const change = changeOf(before[field], value) ?? (unsure.has(field) ? { value: value ?? null } : null);
        unsure.delete(field);
        if (change) events.push({ kind: 'fields', fields: { [field]: change } });
      }
    }
    onWrite(events);
  });

  return {
    everything: () => {
      const events = [...latest.values()].map(event => event());
      for (const key of latest.keys()) if (key.startsWith('post ')) latest.delete(key);
      return events;
    },
    keepPost: event => {
      posts += 1;
      keep(`post ${posts}`, () => event);
    },
    pageMayDiffer: () => {
      for (const [name, value] of Object.entries(bridge.getState())) if (typeof value !== 'function') unsure.add(name);
    },
  };
};
