import { useEffect, useId } from 'react';
import { removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { useAppDispatch } from '@/core/store';
import { useSafeIsFocused } from './useSafeIsFocused';

/**
 * The app-wide spinner for as long as a screen waits and is on top. A covered screen sleeps, and could no longer take it
 * away when its waiting is over.
 */
export const useProgressWhile = (isWaiting: boolean, processId: string): void => {
  const dispatch = useAppDispatch();
  const isShown = useSafeIsFocused(isWaiting);
  // The screen that comes may wait for the same as the one that goes.
  const own = `${processId}/${useId()}`;
  useEffect(() => {
    if (!isShown) return undefined;
    dispatch(showProgressFor(own));
    return () => void dispatch(removeProgressFor(own));
  }, [dispatch, isShown, own]);
};
