// Leads to the scan for the unit that takes the place of this sensor's.
import { defaultDeviceOrientationId } from '@/core/config/constants';
import { useSlugContext } from '@/core/contexts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { OpensScreens } from '@/core/navigation';
import { getOrientationIdFromProfile } from '@/core/records/orientation';
import type { DeviceProfileRecord } from '@/core/records/profile';
import { useAppSelector } from '@/core/store';
import { getSubOrgSlugFromUUID } from '@/core/utils/orgs';
import { ProvisionLinkType } from '@/core/records/provisionLink';
import { selectProfileDownload, selectDeviceDetails } from '@/features/device/records/public';
import { selectSubOrgList } from '@/features/organisation/public';

const orientationOf = (profile?: DeviceProfileRecord): string => {
  if (profile) {
    const id = getOrientationIdFromProfile(profile);
    console.debug('orientation Id from profile = ', id);
    return id;
  }
  VTBugsnag.notify('Received undefined device profile from cloud!');
  return defaultDeviceOrientationId;
};

export const useReplaceUnit = (navigation: OpensScreens) => {
  const { slug } = useSlugContext();
  const { device } = useAppSelector(selectDeviceDetails);
  const { profileDownload } = useAppSelector(selectProfileDownload);
  const { subOrgList } = useAppSelector(selectSubOrgList);

  const open = (deviceSlug: string) => {
    console.info('navigating to ScanDeviceProvScreen from DeviceSettingsContainer');
    navigation.navigate('ProvisionDeviceStackNavigator', {
      screen: 'ScanDeviceProvScreen',
      params: {
        softDeviceInfo: device,
        deviceSlug,
        provisionLinkType: ProvisionLinkType.REPLACE_DEVICE,
        orientationId: orientationOf(profileDownload),
      },
    });
  };

  return () => {
    if (!device?.suborg_uuid || !slug || subOrgList.length === 0) {
      console.error('Cannot proceed to replaceUnitClicked, slug or suborg details is undefined!');
      return;
    }
    const deviceSlug = getSubOrgSlugFromUUID(device.suborg_uuid, subOrgList, slug);
    if (!deviceSlug) {
      console.error('Cannot proceed to navProvisioning, device slug is undefined!');
      return;
    }
    console.info('Proceeding to replace unit with slug extracted from suborg list = ', deviceSlug);
    open(deviceSlug);
  };
};
