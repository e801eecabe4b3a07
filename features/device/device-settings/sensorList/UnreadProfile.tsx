import { useAskedAgain } from '@/components/hooks/useAskedAgain';
import { useReadAgain } from '@/components/hooks/useReadAgain';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import { useSlugContext } from '@/core/contexts';
import { reloading } from '@/core/reducer';
import { useAppDispatch, useAppSelector } from '@/core/store';
import {
  DeviceProfileDownloadActions,
  selectDeviceDetails,
  selectProfileDownload,
} from '@/features/device/records/public';

/**
 * Says that a sensor's settings could not be read. Asks by itself, since the Settings tab may sleep below this page, and
 * reads again what somebody else may have changed while the user was elsewhere.
 */
export const UnreadProfile = () => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const profileUUID = useAppSelector(state => selectDeviceDetails(state).device?.device_profile_uuid);
  const status = useAppSelector(state => selectProfileDownload(state).status);
  const hasFailed = status === 'ERROR';
  const ask = () => {
    if (!slug || !profileUUID) return;
    const request = DeviceProfileDownloadActions.downloadDeviceProfile({ slug, profile_uuid: profileUUID });
    dispatch(status === 'SUCCESS' ? reloading(request) : request);
  };
  useAskedAgain(status === 'SUCCESS' || hasFailed, ask);
  useReadAgain(ask, useSafeIsFocused());
  return hasFailed ? <UnreadNotice text="The sensor's settings could not be loaded." onRetry={ask} /> : null;
};
