import type { EffectMiddleware } from 'redux-saga';

interface TakeEffect {
  payload?: { pattern?: unknown };
}

/**
 * Every action is held against all that workflows wait for. The runner would build a test for each entry of a list anew
 * each time, which cost more than all the rest of an action: a set answers at once.
 */
export const patternsAsSets: EffectMiddleware = next => (effect: TakeEffect | undefined) => {
  const pattern = effect?.payload?.pattern;
  if (!Array.isArray(pattern) || !pattern.every(type => typeof type === 'string')) return next(effect);
  const types = new Set<string>(pattern);
  next({ ...effect, payload: { ...effect?.payload, pattern: ({ type }: { type: string }) => types.has(type) } });
};
