import { useEffect, useState } from 'react';

const makeMemory = <Value>() => {
  let kept: Value | undefined;
  return { read: () => kept, keep: (value: Value) => void (kept = value) };
};

// What the value was at the caller's last drawing; nothing at the first.
export const usePreviousState = <Value>(value: Value): Value | undefined => {
  const [memory] = useState(makeMemory<Value>);
  useEffect(() => memory.keep(value));
  return memory.read();
};
