// Stands behind the app-wide log-out handle while somebody is signed in; draws nothing.
import { type Ref, useEffect, useImperativeHandle } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { eventSessionEnded, nativeEventEmitter } from '@/core/config/events';
import { useSlugContext } from '@/core/contexts';
import type { LogoutHandle } from '@/core/identity/logoutRef';
import { usePermissionContext } from '@/core/identity/rights';
import { useAppDispatch } from '@/core/store';
import { sessionEndedText, startLogout } from './actions';
import { initLogout } from './initLogout';

interface LogoutHandlerProps {
  ref?: Ref<LogoutHandle>;
  /** The question to ask first when a log-out loses something. */
  readLossWarning: () => Promise<string | undefined>;
  /** Only for a log-out by the user's own hand: one that comes from elsewhere must not cost him his work. */
  clearWork: () => Promise<void>;
}

export const LogoutHandler = ({ ref, readLossWarning, clearWork }: LogoutHandlerProps) => {
  const dispatch = useAppDispatch();
  const { slug, setSlug } = useSlugContext();
  const { setPermissions } = usePermissionContext();
  const latest = useLatestRef({
    readLossWarning,
    leaveUnasked: () => void dispatch(startLogout({ slug, setSlug, setPermissions, farewell: sessionEndedText })),
    leaveForGood: () => void dispatch(startLogout({ slug, setSlug, setPermissions, clearWork })),
  });

  useImperativeHandle(
    ref,
    () => ({
      initLogout: skipConfirm =>
        initLogout(dispatch, latest.current.readLossWarning, () => latest.current.leaveForGood(), skipConfirm),
    }),
    [dispatch, latest],
  );
  useEffect(() => {
    const leave = () => latest.current.leaveUnasked();
    nativeEventEmitter.addListener(eventSessionEnded, leave);
    return () => nativeEventEmitter.removeListener(eventSessionEnded, leave);
  }, [latest]);
  return null;
};
