// Leaving a screen gives up what was begun there, so the user is asked first, whichever way he goes back.
import { useEffect } from 'react';
import { DIALOG_WORK_BEGUN, showDialog } from '@/core/feedback/dialogs';
import { selectBegunText } from '@/core/feedback/unsavedWork';
import { type RootState, useAppStore } from '@/core/store';
import { useLatestRef } from './useLatestRef';
import { useSafeNavigation } from './useSafeNavigation';

/** Links leave by other ways, and wait by themselves. */
const waysBack = ['GO_BACK', 'POP'];

let isDecided = false;

/** For a screen that goes by itself: what was begun is saved, or belongs nowhere any more. */
export const leaveUnasked = (leave: () => void): void => {
  const before = isDecided;
  isDecided = true;
  try {
    leave();
  } finally {
    isDecided = before;
  }
};

const askForText = (state: RootState): string | undefined => {
  const what = selectBegunText(state);
  return what && `You are not done with ${what}. Would you like to continue with it or discard it?`;
};

/**
 * Answers with the way back for the header and the back key. `question` says what to ask, if anything; without it the
 * texts of the screen count.
 */
export const useAskedLeave = (
  leave: () => void,
  question: (state: RootState) => string | undefined = askForText,
): (() => void) => {
  const store = useAppStore();
  const screen = useSafeNavigation();
  /** False when there is nothing to ask. */
  const ask = (): boolean => {
    const message = isDecided ? undefined : question(store.getState());
    if (message === undefined) return false;
    const buttons = [
      { text: 'Continue', onPress: () => undefined },
      { text: 'Discard', onPress: () => leaveUnasked(leave) },
    ];
    store.dispatch(showDialog({ id: DIALOG_WORK_BEGUN, title: 'Confirmation', message, buttons }));
    return true;
  };
  const latest = useLatestRef(ask);
  // An iPhone's screens are also swiped away.
  useEffect(
    () =>
      screen?.addListener('beforeRemove', event => {
        if (waysBack.includes(event.data.action.type) && latest.current()) event.preventDefault();
      }),
    [screen, latest],
  );
  return () => {
    if (!ask()) leaveUnasked(leave);
  };
};
