// The list of operations that the user waits for.
import { keyDisableModalProgress } from '../config/storageKeys';
import { reducerOf } from '../reducer';
import { action } from '../sagas/operation';
import { DELETE_FCM_TOKEN_ACTION_PROCESS_ID } from './processIds';
import sessionStore from '@/core/utils/sessionStore';

export * from './processIds';

export const showProgressFor = action('FRAMEWORK/PROGRESS_BAR/SHOW_PROGRESS_BAR_FOR', (processID: string) => ({
  processID,
}));
export const removeProgressFor = action('FRAMEWORK/PROGRESS_BAR/REMOVE_PROGRESS_BAR_FOR', (processID: string) => ({
  processID,
}));
export const resetProgress = action('FRAMEWORK/PROGRESS_BAR/RESET_PROGRESS');

export const SHOW_PROGRESS_BAR_FOR = showProgressFor.type;
export const REMOVE_PROGRESS_BAR_FOR = removeProgressFor.type;
export const RESET_PROGRESS = resetProgress.type;

const isRefused = (id: string) =>
  sessionStore.getItem(keyDisableModalProgress) === true && id !== DELETE_FCM_TOKEN_ACTION_PROCESS_ID;

export const progressBarReducer = reducerOf<readonly string[]>([], on => {
  on(showProgressFor, (ids, { processID }) => {
    if (isRefused(processID)) return [];
    return ids.includes(processID) ? [...ids] : [...ids, processID];
  });
  on(removeProgressFor, (ids, { processID }) => ids.filter(id => id !== processID));
  on(resetProgress, () => []);
});
