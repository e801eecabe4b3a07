import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

/** A shorter look at another app leaves the websockets alive. */
const shortestSleepMs = 10_000;

/** Counts how often the user came back after the phone may have put the app to sleep. */
export const useReturnsToApp = (): number => {
  const [returns, setReturns] = useState(0);
  useEffect(() => {
    let leftAt = Infinity;
    const listening = AppState.addEventListener('change', state => {
      if (state === 'background') leftAt = Date.now();
      if (state !== 'active') return;
      if (Date.now() - leftAt >= shortestSleepMs) setReturns(count => count + 1);
      leftAt = Infinity;
    });
    return () => listening.remove();
  }, []);
  return returns;
};
