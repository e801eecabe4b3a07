import { type RefObject, useEffect, useRef } from 'react';

// For timers, listeners and bridge methods that outlive a drawing and must read the newest value.
export const useLatestRef = <Value>(value: Value): RefObject<Value> => {
  const latest = useRef(value);
  useEffect(() => {
    latest.current = value;
  }, [value]);
  return latest;
};
