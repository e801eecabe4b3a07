import { legacy_createStore as createStore } from 'redux';
import { tellingChanges } from './tellingChanges';

it('tells listeners of every change, and of nothing else', () => {
  const count = (state = 0, { type }: { type: string }) => (type === 'add' ? state + 1 : state);
  const store = createStore(count, tellingChanges);
  const seen: number[] = [];
  const leave = store.subscribe(() => {
    seen.push(store.getState());
    // A listener may itself dispatch an action.
    if (store.getState() === 1) store.dispatch({ type: 'add' });
  });
  for (const type of ['other', 'add', 'other', 'add']) store.dispatch({ type });
  expect(seen).toEqual([1, 2, 3]);
  leave();
  store.dispatch({ type: 'add' });
  expect(seen).toHaveLength(3);
});
