/*
 * Follows the navigation state and reads the stack details from it, keeping the last answer while
 * the drawer's routes and index are the same. Without navigation there is nothing to follow, and
 * the details are those of an unknown stack.
 */
import { useCallback, useState, useSyncExternalStore } from 'react';
import { readStackDetails, type StackDetails } from './stackDetails';
import { useSafeNavigation } from './useSafeNavigation';

const unread: StackDetails = { name: '', params: null, routeScreens: [] };

// Which stack of the drawer is showing, with its innermost screen's parameters.
export const useCurrentStackDetails = (): StackDetails => {
  const navigation = useSafeNavigation();
  const follow = useCallback(
    (changed: () => void) => navigation?.addListener('state', changed) ?? (() => undefined),
    [navigation],
  );
  const state = useSyncExternalStore(follow, () => navigation?.getState());
  const nested = state?.routes[0]?.state;
  const [last, setLast] = useState<{ routes?: unknown; index?: number; details: StackDetails; isRead: boolean }>({
    details: unread,
    isRead: false,
  });

  if (last.isRead && last.routes === nested?.routes && last.index === nested?.index) return last.details;
  const details = readStackDetails(() => state);
  // Set while drawing: React draws again at once, and the check above then matches, which ends it.
  setLast({ routes: nested?.routes, index: nested?.index, details, isRead: true });
  return details;
};
