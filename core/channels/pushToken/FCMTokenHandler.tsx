import { memo, useEffect } from 'react';
import { nativeEventEmitter } from '@/core/config/events';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch } from '@/core/store';
import { addFCMTokenAction } from './actions';
import { eventRegistrationRestarted } from './registration';

/** Draws nothing: has the phone registered for the pushes of the current organisation. */
export const FCMTokenHandler = memo(() => {
  const { slug } = useSlugContext();
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (!slug) return;
    const register = () => void dispatch(addFCMTokenAction({ slug }));
    register();
    nativeEventEmitter.addListener(eventRegistrationRestarted, register);
    return () => nativeEventEmitter.removeListener(eventRegistrationRestarted, register);
  }, [slug, dispatch]);
  return null;
});
