// Whether the app-wide spinner is on screen. It stays for a moment, so that operations in a row don't make it flicker.
import { useEffect, useMemo, useRef, useState } from 'react';
import { tellAppSpinner } from '@/core/feedback/appSpinner';
import { inLineProcessIds } from '@/core/feedback/progress';
import { useAppSelector } from '@/core/store';
import { afterPress } from './afterPress';

// A spinner that shows for less than this looks like a fault.
const leastMs = 250;
// An operation that follows within this time keeps the same spinner.
const betweenOperationsMs = 50;

const useHeld = (isRunning: boolean): boolean => {
  const [isHeld, setIsHeld] = useState(false);
  const shownAt = useRef(0);
  useEffect(() => {
    if (isRunning)
      return afterPress(() => {
        shownAt.current = Date.now();
        setIsHeld(true);
      });
    const isShort = Date.now() - shownAt.current < leastMs;
    const timer = setTimeout(() => setIsHeld(false), isShort ? leastMs : betweenOperationsMs);
    return () => clearTimeout(timer);
  }, [isRunning]);
  return isHeld;
};

export const useModalSpinner = (isDialogShown: boolean): boolean => {
  const progress = useAppSelector(state => state.framework.progressBar);
  const running = useMemo(() => progress.filter(id => !inLineProcessIds.includes(id)), [progress]);
  const isShown = useHeld(running.length > 0) && !isDialogShown;

  const listed = JSON.stringify(running);
  useEffect(() => console.debug(`modal progress spinner processes array = ${listed}`), [listed]);
  useEffect(() => {
    tellAppSpinner(isShown);
    return () => tellAppSpinner(false);
  }, [isShown]);
  return isShown;
};
