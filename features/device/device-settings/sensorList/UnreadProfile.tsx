import { useAskedAgain } from '@/components/hooks/useAskedAgain';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import {
  DeviceProfileDownloadActions,
  selectDeviceDetails,
  selectProfileDownload,
} from '@/features/device/records/public';

/** Says that a sensor's settings could not be read. Asks by itself: the Settings tab may sleep below this page. */
export const UnreadProfile = () => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const profileUUID = useAppSelector(state => selectDeviceDetails(state).device?.device_profile_uuid);
  const hasFailed = useAppSelector(state => selectProfileDownload(state).status === 'ERROR');
  const ask = () => {
    if (slug && profileUUID)
      dispatch(DeviceProfileDownloadActions.downloadDeviceProfile({ slug, profile_uuid: profileUUID }));
  };
  useAskedAgain(hasFailed, ask);
  return hasFailed ? <UnreadNotice text="The sensor's settings could not be loaded." onRetry={ask} /> : null;
};
