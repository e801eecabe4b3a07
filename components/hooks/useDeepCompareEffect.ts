import { type DependencyList, type EffectCallback, useRef } from 'react';
import { deepEqual } from '@/core/utils/deep';
import { useChangeEffect } from './useChangeEffect';

// An effect that a new but equal list doesn't start again. Unless told otherwise it skips the first drawing and waits for a change.
export const useDeepCompareEffect = (effect: EffectCallback, dependencies: DependencyList, skipFirst = true): void => {
  const isFirst = useRef(true);
  useChangeEffect(
    () => {
      const isSkipped = isFirst.current && skipFirst;
      isFirst.current = false;
      return isSkipped ? undefined : effect();
    },
    [skipFirst, ...dependencies],
    deepEqual,
  );
};
