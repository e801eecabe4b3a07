import { useEffect, useSyncExternalStore } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import type { AppBridge, BridgeEnvelope, BridgeState } from './appBridge';

export const useBridgeField = <State extends BridgeState, Value>(
  bridge: AppBridge<State>,
  select: (state: State) => Value,
): Value => {
  const read = () => select(bridge.getState());
  return useSyncExternalStore(bridge.subscribe, read, read);
};

type EnvelopeField<State> = { [Name in keyof State]: State[Name] extends BridgeEnvelope ? Name : never }[keyof State];

// Hears every envelope written to a field, in order. A selector would merge two writes of one tick into one.
export const useBridgeEnvelopes = <State extends BridgeState, Name extends EnvelopeField<State>>(
  bridge: AppBridge<State>,
  field: Name,
  onEnvelope: (envelope: State[Name]) => void,
): void => {
  const latest = useLatestRef(onEnvelope);
  useEffect(
    () =>
      bridge.subscribe((_state, _previous, written) => {
        const envelope = written[field];
        if (envelope !== undefined) latest.current(envelope);
      }),
    [bridge, field, latest],
  );
};
