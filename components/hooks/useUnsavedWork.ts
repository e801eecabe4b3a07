import { useEffect, useId } from 'react';
import { type BegunText, unsavedWorkBegins, unsavedWorkEnds } from '@/core/feedback/unsavedWork';
import { useAppDispatch } from '@/core/store';

/** Links and tapped notices wait for as long as the screen holds something that they would take away. */
export const useUnsavedWork = (isUnsaved: boolean, { what, dialogId }: Partial<BegunText> = {}): void => {
  const dispatch = useAppDispatch();
  const job = useId();
  useEffect(() => {
    if (!isUnsaved) return undefined;
    dispatch(unsavedWorkBegins(job, what === undefined ? undefined : { what, dialogId }));
    return () => void dispatch(unsavedWorkEnds(job));
  }, [isUnsaved, what, dialogId, job, dispatch]);
};
