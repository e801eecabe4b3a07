import type { DependencyList } from 'react';
import { debounce, type DebounceOptions } from '@/core/utils/debounce';
import { hasSameItems, useChangeEffect } from './useChangeEffect';

// Runs the effect once what it watches has rested for the wait.
export const useDebouncedEffect = (
  effect: () => void,
  watched: DependencyList,
  waitMs: number,
  options?: DebounceOptions,
): void =>
  useChangeEffect(
    () => {
      const request = debounce(effect, waitMs, options);
      request();
      return request.cancel;
    },
    watched,
    hasSameItems,
  );
