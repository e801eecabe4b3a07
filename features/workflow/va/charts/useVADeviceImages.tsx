import { DeviceImagesButton } from '@/components/component';
import { useSlugContext } from '@/core/contexts';
import type { AppNavigation } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { showDeviceImages } from '@/features/device/photos/public';
import { getVAMasterControllerState } from '../selectors';
import { getIsOfflineVA } from '../vaSource';

/** The photos of the analysed sensors. */
export const useVADeviceImages = (navigation: AppNavigation) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const { vaSource, qSettings } = useAppSelector(getVAMasterControllerState);
  const deviceIds = [...new Set(qSettings.selectedSensors.map(({ deviceID }) => deviceID))];
  const open = () => {
    if (slug) void showDeviceImages(slug, deviceIds, navigation, dispatch, 'VAStackScreen');
  };
  const isOffered = deviceIds.length > 0 && vaSource !== null && !getIsOfflineVA(vaSource);
  return {
    renderDeviceImagesBtn: (testID?: string) =>
      isOffered ? <DeviceImagesButton onPress={open} testID={testID} /> : null,
  };
};
