import { useEffect, useState } from 'react';
import { getETAToValidRebootTimeWindow } from './timeWindow';
import { DeviceRebootHandlerState } from './types';

/** Whether a sensor may be restarted now, and else how long it takes. Unknown until the first second has passed. */
export const useRebootClock = (rebootState: DeviceRebootHandlerState) => {
  const [secondsToWait, setSecondsToWait] = useState<number>();
  const [isReady, setIsReady] = useState<boolean>();
  useEffect(() => {
    const timer = setInterval(() => setSecondsToWait(getETAToValidRebootTimeWindow(new Date())), 1000);
    return () => clearInterval(timer);
  }, []);
  // A busy time only counts before the restart: one that begins during it doesn't interrupt it.
  const next =
    secondsToWait === 0 ? true : secondsToWait && rebootState === DeviceRebootHandlerState.INIT ? false : isReady;
  if (next !== isReady) setIsReady(next);
  return { secondsToWait, isReady };
};
