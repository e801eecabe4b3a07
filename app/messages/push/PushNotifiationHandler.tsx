import { memo, useEffect } from 'react';
import { useNotificationContext } from '@/core/contexts';
import { useAppDispatch } from '@/core/store';
import { handlePushes } from './handlePushes';
import { toastOf } from './pushToast';

/** Draws nothing: acts on pushes and shares each with the screens. */
export const PushNotifiationHandler = memo(() => {
  const dispatch = useAppDispatch();
  const { notification, setNotification } = useNotificationContext();

  useEffect(() => handlePushes(dispatch, message => setNotification?.(message)), [dispatch, setNotification]);

  useEffect(() => {
    const toast = notification && toastOf(notification);
    if (toast) dispatch(toast);
  }, [notification, dispatch]);

  return null;
});
