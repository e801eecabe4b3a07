// Stands behind the app-wide log-out handle while somebody is signed in; draws nothing.
import { type Ref, useEffect, useImperativeHandle } from 'react';
import { useLatestRef } from '@/components/hooks';
import { eventSessionEnded, nativeEventEmitter } from '@/core/config/events';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { isPhotoUploadInProgress } from '@/features/device/field-capture/public';
import { usePermissionContext } from '@/core/identity/rights';
import { startLogout } from './actions';
import { initLogout } from './initLogout';
import type { LogoutHandle } from '@/core/identity/logoutRef';

export const LogoutHandler = ({ ref }: { ref?: Ref<LogoutHandle> }) => {
  const dispatch = useAppDispatch();
  const { slug, setSlug } = useSlugContext();
  const { setPermissions } = usePermissionContext();
  const isUploading = useAppSelector(isPhotoUploadInProgress);
  const latest = useLatestRef({
    isUploading,
    leave: () => void dispatch(startLogout({ slug, setSlug, setPermissions })),
  });

  useImperativeHandle(
    ref,
    () => ({
      initLogout: skipConfirm =>
        initLogout(dispatch, latest.current.isUploading, () => latest.current.leave(), skipConfirm),
    }),
    [dispatch, latest],
  );
  useEffect(() => {
    const leave = () => latest.current.leave();
    nativeEventEmitter.addListener(eventSessionEnded, leave);
    return () => nativeEventEmitter.removeListener(eventSessionEnded, leave);
  }, [latest]);
  return null;
};
