import { useEffect } from 'react';
import { dismissDialog } from '@/core/feedback/dialogs';
import { useAppDispatch } from '@/core/store';

/**
 * For whoever opens a dialog that only its opener can end, such as one that tells of progress: it goes with its opener,
 * whatever closes that. Left behind, it would lock the app.
 */
export const useOwnDialog = (id: string): void => {
  const dispatch = useAppDispatch();
  useEffect(() => () => void dispatch(dismissDialog({ id })), [dispatch, id]);
};
