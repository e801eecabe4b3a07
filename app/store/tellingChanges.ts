import type { StoreEnhancer } from 'redux';

/**
 * Screens are told of a dispatch only when it changed something. Websocket frames come by the hundred and change
 * nothing by themselves, and each call would ask every mounted selector again.
 */
export const tellingChanges: StoreEnhancer = create => (reducer, start) => {
  const store = create(reducer, start);
  const subscribe = (listener: () => void) => {
    let told = store.getState();
    return store.subscribe(() => {
      const now = store.getState();
      if (now === told) return;
      told = now;
      listener();
    });
  };
  return { ...store, subscribe };
};
