// The shared state of one chart page: fields that both sides see, and the methods that the page may call.
export interface BridgeEnvelope<Data = unknown> {
  type: string | null;
  data: Data;
}

export interface BridgeState {
  /** Tells the page which view to draw. */
  feature: string;
}

type BridgeListener<State> = (state: State, previous: State, written: Partial<State>) => void;
type BridgeUpdate<State> = Partial<State> | ((state: State) => Partial<State>);

export interface AppBridge<State extends BridgeState = BridgeState> {
  getState: () => State;
  setState: (update: BridgeUpdate<State>) => void;
  subscribe: (listener: BridgeListener<State>) => () => void;
}

type Build<State> = (set: (update: BridgeUpdate<State>) => void, get: () => State) => State;

export const createAppBridge = <State extends BridgeState>(build: Build<State>): AppBridge<State> => {
  const listeners = new Set<BridgeListener<State>>();
  const waiting: [State, State, Partial<State>][] = [];
  let telling = false;

  // A listener may write while it is told: its write is told after the running one, so that all hear the same order.
  const tellAll = () => {
    if (telling) return;
    telling = true;
    try {
      for (let next = waiting.shift(); next; next = waiting.shift()) {
        for (const listener of listeners) listener(...next);
      }
    } finally {
      telling = false;
    }
  };

  const getState = () => state;
  const setState = (update: BridgeUpdate<State>) => {
    const written = typeof update === 'function' ? update(state) : update;
    const previous = state;
    state = { ...previous, ...written };
    waiting.push([state, previous, written]);
    tellAll();
  };
  let state = build(setState, getState);

  return {
    getState,
    setState,
    subscribe: listener => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
};
