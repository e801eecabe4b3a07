import { useEffect, useState } from 'react';

const lingerMs = 100;

/** On at once, off a moment later: one step of loading follows the other without a flicker between them. */
export const useLingering = (isOn: boolean): boolean => {
  const [isShown, show] = useState(isOn);
  if (isOn && !isShown) show(true);
  useEffect(() => {
    if (isOn) return;
    const timer = setTimeout(() => show(false), lingerMs);
    return () => clearTimeout(timer);
  }, [isOn]);
  return isShown;
};
