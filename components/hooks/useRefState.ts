import { type RefObject, type SetStateAction, useCallback, useRef, useState } from 'react';

// State whose newest value can also be read at once, without waiting for a drawing.
export const useRefState = <Value>(
  initial: Value,
): [Value, (next: SetStateAction<Value>) => void, Readonly<RefObject<Value>>] => {
  const [state, setState] = useState(() => initial);
  const latest = useRef(initial);
  const setRefState = useCallback((next: SetStateAction<Value>) => {
    latest.current = typeof next === 'function' ? (next as (last: Value) => Value)(latest.current) : next;
    setState(() => latest.current);
  }, []);
  return [state, setRefState, latest];
};
