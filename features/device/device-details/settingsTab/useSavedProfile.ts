// Brings the sensor's profile into the store, and from there into the copy that its settings edit.
import { useEffect } from 'react';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { CurrentNewSensorSettingsActions } from '@/features/device/device-settings/public';
import {
  DeviceProfileDownloadActions,
  selectProfileDownload,
  selectDeviceDetails,
} from '@/features/device/records/public';

export const useSavedProfile = () => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const uuid = useAppSelector(state => selectDeviceDetails(state).device?.device_profile_uuid);
  const { status, profileDownload } = useAppSelector(selectProfileDownload);
  useEffect(() => {
    if (status === 'INIT' && uuid && slug)
      dispatch(DeviceProfileDownloadActions.downloadDeviceProfile({ slug, profile_uuid: uuid }));
  }, [dispatch, slug, status, uuid]);
  // Only a newly saved profile replaces the copy: the details are also read anew while somebody edits.
  useEffect(() => {
    if (profileDownload) dispatch(CurrentNewSensorSettingsActions.copySensorSettings(profileDownload));
  }, [dispatch, profileDownload]);
};
