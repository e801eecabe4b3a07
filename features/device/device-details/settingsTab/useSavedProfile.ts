// Brings the sensor's profile into the store, where its settings edit a copy.
import { useEffect } from 'react';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import {
  DeviceProfileDownloadActions,
  selectProfileDownload,
  selectDeviceDetails,
} from '@/features/device/records/public';

export const useSavedProfile = () => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const uuid = useAppSelector(state => selectDeviceDetails(state).device?.device_profile_uuid);
  const { status } = useAppSelector(selectProfileDownload);
  useEffect(() => {
    // Any status but INIT sends nothing, so neither a running nor a failed download is asked for
    // again here. If the uuid or the slug comes late, the effect runs again, as both are
    // dependencies.
    if (status === 'INIT' && uuid && slug)
      dispatch(DeviceProfileDownloadActions.downloadDeviceProfile({ slug, profile_uuid: uuid }));
  }, [dispatch, slug, status, uuid]);
};
