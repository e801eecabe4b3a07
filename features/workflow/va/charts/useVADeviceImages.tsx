/*
 * Offers a button that opens the photos of the devices whose sensors are chosen, even if that
 * choice is not applied yet. Without a chosen sensor, without a source or with an offline source
 * it renders null.
 */
import { DeviceImagesButton } from '@/components/kit/ChartButtons/ChartButtons';
import type { AppNavigation } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import { useShowDeviceImages } from '@/features/device/photos/public';
import { getVAMasterControllerState } from '../selectors';
import { isOffline } from '../vaSource';

/** The photos of the analysed sensors. */
export const useVADeviceImages = (navigation: AppNavigation) => {
  const showDeviceImages = useShowDeviceImages(navigation, 'VAStackScreen');
  const { vaSource, qSettings } = useAppSelector(getVAMasterControllerState);
  // Several sensors can sit on one device: 7, 7, 9 becomes 7, 9.
  const deviceIds = [...new Set(qSettings.selectedSensors.map(({ deviceID }) => deviceID))];
  const isOffered = deviceIds.length > 0 && vaSource !== null && !isOffline(vaSource);
  return {
    renderDeviceImagesBtn: (testID?: string) =>
      isOffered ? <DeviceImagesButton onPress={() => showDeviceImages(deviceIds)} testID={testID} /> : null,
  };
};
