import { useSafeNavigation } from './useSafeNavigation';
import { useIsFocusedIn } from './useSafeIsFocused';
import { useUnsavedWork } from './useUnsavedWork';

/**
 * A form or a text that somebody has begun, which a link would take away. It counts while its stack is in front: the
 * drawer keeps the others, and nobody would know what a link waits for. A page that was opened for the form lies in the
 * same stack.
 */
export const useUnsavedText = (isBegun: boolean): void => {
  const screen = useSafeNavigation();
  useUnsavedWork(useIsFocusedIn(screen?.getParent() ?? screen, isBegun));
};
