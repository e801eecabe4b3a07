import { useEffect, useId } from 'react';
import { unsavedWorkBegins, unsavedWorkEnds } from '@/core/feedback/unsavedWork';
import { useAppDispatch } from '@/core/store';

/** Links and tapped notices wait for as long as the screen holds something that they would take away. */
export const useUnsavedWork = (isUnsaved: boolean): void => {
  const dispatch = useAppDispatch();
  const job = useId();
  useEffect(() => {
    if (!isUnsaved) return undefined;
    dispatch(unsavedWorkBegins(job));
    return () => void dispatch(unsavedWorkEnds(job));
  }, [isUnsaved, job, dispatch]);
};
