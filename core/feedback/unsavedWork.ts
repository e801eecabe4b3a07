// Jobs on screen that hold something nobody has saved yet. Whatever would lead the user away from them waits.
import { reducerOf } from '../reducer';
import { action } from '../sagas/operation';
import type { RootState } from '../store';

/** Something that was typed, and is lost with its screen or dialog. */
export interface BegunText {
  /** As a sentence goes on with it: "the new group". */
  what: string;
  /** Else it stands on a screen. */
  dialogId?: string;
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

/** What the user would lose by closing the dialog; without one, by going back. */
export const selectBegunText = (state: RootState, dialogId?: string): string | undefined =>
  state.framework.unsavedWork.find(({ text }) => text && text.dialogId === dialogId)?.text?.what;

/** Of several the one that was begun last: it is likely to be in sight. */
export const selectLastBegunText = (state: RootState): string | undefined =>
  state.framework.unsavedWork.findLast(({ text }) => text)?.text?.what;
