// Jobs on screen that hold something nobody has saved yet. Whatever would lead the user away from them waits.
import { reducerOf } from '../reducer';
import { action } from '../sagas/operation';
import type { RootState } from '../store';

/** Something that was typed, and is lost with its screen or dialog. */
export interface BegunText {
  /** As a sentence goes on with it: "the new group". */
  what: string;
  isInDialog: boolean;
}

interface UnsavedJob {
  job: string;
  text?: BegunText;
}

export const unsavedWorkBegins = action('FRAMEWORK/UNSAVED_WORK/BEGINS', (job: string, text?: BegunText) => ({
  job,
  text,
}));
/** It was saved, or the user has given it up. */
export const unsavedWorkEnds = action('FRAMEWORK/UNSAVED_WORK/ENDS', (job: string) => ({ job }));

export const unsavedWorkReducer = reducerOf<readonly UnsavedJob[]>([], on => {
  on(unsavedWorkBegins, (jobs, { job, text }) => [...jobs, { job, text }]);
  on(unsavedWorkEnds, (jobs, { job }) => jobs.filter(other => other.job !== job));
});

export const selectIsWorkUnsaved = (state: RootState): boolean => state.framework.unsavedWork.length > 0;

/** What the user would lose by going back, or by closing the dialog. */
export const selectBegunText = (state: RootState, isInDialog: boolean): string | undefined =>
  state.framework.unsavedWork.find(({ text }) => text?.isInDialog === isInDialog)?.text?.what;
