import type { RefObject } from 'preact';
import { useLayoutEffect, useRef } from 'preact/hooks';

/** For handlers that are set up once, but must see what was drawn last. */
export const useLatest = <Value>(value: Value): RefObject<Value> & { current: Value } => {
  const latestRef = useRef(value);
  useLayoutEffect(() => {
    latestRef.current = value;
  });
  return latestRef;
};
