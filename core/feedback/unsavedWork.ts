// Jobs on screen that hold something nobody has saved yet. Whatever would lead the user away from them waits.
import { reducerOf } from '../reducer';
import { action } from '../sagas/operation';
import type { RootState } from '../store';

export const unsavedWorkBegins = action('FRAMEWORK/UNSAVED_WORK/BEGINS', (job: string) => ({ job }));
/** It was saved, or the user has given it up. */
export const unsavedWorkEnds = action('FRAMEWORK/UNSAVED_WORK/ENDS', (job: string) => ({ job }));

export const unsavedWorkReducer = reducerOf<readonly string[]>([], on => {
  on(unsavedWorkBegins, (jobs, { job }) => [...jobs, job]);
  on(unsavedWorkEnds, (jobs, { job }) => jobs.filter(other => other !== job));
});

export const selectIsWorkUnsaved = (state: RootState): boolean => state.framework.unsavedWork.length > 0;
