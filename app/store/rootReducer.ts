// The shape of the whole state, and what survives a reset.
import { combineReducers } from 'redux';
import { missedNewsReducer } from '@/core/channels/missedNews';
import { messageReceivedActions } from '@/core/channels/websocket/actions';
import { DialogReducer } from '@/core/feedback/dialogs';
import { progressBarReducer } from '@/core/feedback/progress';
import { ToastReducer } from '@/core/feedback/toasts';
import { unsavedWorkReducer } from '@/core/feedback/unsavedWork';
import { isReload, type StoreAction } from '@/core/reducer';
import { resetTypes } from '@/core/sagas/resetTypes';
import { universalLinkingReducer } from '@/features/auth/store';
import { bleFrameworkReducer } from '@/framework/ble/store';
import { featuresReducer } from './featuresReducer';

const framework = combineReducers({
  progressBar: progressBarReducer,
  toasts: ToastReducer,
  dialog: DialogReducer,
  bleFramework: bleFrameworkReducer,
  missedNews: missedNewsReducer,
  unsavedWork: unsavedWorkReducer,
});

const branches = combineReducers({
  features: featuresReducer,
  framework,
  universalLinking: universalLinkingReducer,
});

export type RootState = ReturnType<typeof branches>;

/** A reset empties everything but the link that waits: it may have asked for this log-out, and is followed after it. */
export const rootReducer = (state: RootState | undefined, action: StoreAction): RootState => {
  // Frames come by the hundred, and no slice keeps them as they are.
  if (state && (isReload(action) || action.type === messageReceivedActions.type)) return state;
  return branches(
    state && resetTypes.includes(action.type) ? { universalLinking: state.universalLinking } : state,
    action,
  );
};
