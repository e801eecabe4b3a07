import { useEffect, useState } from 'react';

/** Whether a list is being read again because the user has pulled it: that also happens by itself. */
export const usePull = (isRefreshing: boolean, refresh: () => void) => {
  const [isPulled, setIsPulled] = useState(false);
  useEffect(() => (isRefreshing ? () => setIsPulled(false) : undefined), [isRefreshing]);
  const pull = () => {
    setIsPulled(true);
    refresh();
  };
  return { isPulled: isPulled && isRefreshing, pull };
};
