import { useAskedAgain } from '@/components/hooks/useAskedAgain';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { DeviceProfileDownloadActions, selectProfileDownload } from '@/features/device/records/public';

/** Says that a sensor's settings could not be read. Its Settings tab reads them anew as soon as none are held. */
export const UnreadProfile = () => {
  const dispatch = useAppDispatch();
  const hasFailed = useAppSelector(state => selectProfileDownload(state).status === 'ERROR');
  const ask = () => dispatch(DeviceProfileDownloadActions.resetDeviceProfileDownloadState());
  useAskedAgain(hasFailed, ask);
  return hasFailed ? <UnreadNotice text="The sensor's settings could not be loaded." onRetry={ask} /> : null;
};
