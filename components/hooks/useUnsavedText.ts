import { createContext, useContext } from 'react';
import { useSafeNavigation } from './useSafeNavigation';
import { useIsFocusedIn } from './useSafeIsFocused';
import { useUnsavedWork } from './useUnsavedWork';

/** The id of the dialog around a text. */
export const DialogOfText = createContext<string | undefined>(undefined);

/**
 * A form or a text that somebody has begun, which a link would take away. It counts while its stack is in front: the
 * drawer keeps the others, and nobody would know what a link waits for. A page that was opened for the form lies in the
 * same stack. `what` tells the user which text it is, since it may stand in a tab that is hidden: "the new group".
 */
export const useUnsavedText = (isBegun: boolean, what: string): void => {
  const screen = useSafeNavigation();
  const isUnsaved = useIsFocusedIn(screen?.getParent() ?? screen, isBegun);
  useUnsavedWork(isUnsaved, { what, dialogId: useContext(DialogOfText) });
};
