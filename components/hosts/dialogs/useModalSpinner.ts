// Whether the app-wide spinner is on screen. Held for a moment, so that operations in a row don't make it flicker.
import { useEffect, useMemo, useState } from 'react';
import { tellAppSpinner } from '@/core/feedback/appSpinner';
import { inLineProcessIds } from '@/core/feedback/progress';
import { useAppSelector } from '@/core/store';
import { debounce } from '@/core/utils/debounce';
import { afterPress } from './afterPress';

const holdMs = 250;

export const useModalSpinner = (isDialogShown: boolean): boolean => {
  const [isShown, setShown] = useState(false);
  const progress = useAppSelector(state => state.framework.progressBar);
  const running = useMemo(() => progress.filter(id => !inLineProcessIds.includes(id)), [progress]);
  const decide = useMemo(() => debounce(setShown, holdMs, { leading: true }), []);

  const listed = JSON.stringify(running);
  useEffect(() => console.debug(`modal progress spinner processes array = ${listed}`), [listed]);
  useEffect(() => {
    const isWanted = !isDialogShown && running.length > 0;
    return isWanted ? afterPress(() => decide(true)) : decide(false);
  }, [decide, isDialogShown, running]);
  useEffect(() => decide.cancel, [decide]);
  useEffect(() => {
    tellAppSpinner(isShown);
    return () => tellAppSpinner(false);
  }, [isShown]);
  return isShown;
};
