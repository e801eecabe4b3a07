// Leads to the scan for the unit that takes the place of this sensor's.
import { defaultDeviceOrientationId } from '@/core/config/constants';
import { useSlugContext } from '@/core/contexts';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { OpensScreens } from '@/core/navigation';
import { getOrientationIdFromProfile } from '@/core/records/orientation';
import type { DeviceProfileRecord } from '@/core/records/profile';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { getSubOrgSlugFromUUID } from '@/core/utils/orgs';
import { ProvisionLinkType } from '@/core/records/provisionLink';
import { selectProfileDownload, selectDeviceDetails } from '@/features/device/records/public';
import { selectSubOrgList } from '@/features/organisation/public';

/**
 * A missing profile is reported and answered with the default orientation, so a sensor without one
 * can still be replaced.
 */
const orientationOf = (profile?: DeviceProfileRecord): string => {
  if (profile) {
    const id = getOrientationIdFromProfile(profile);
    console.debug('orientation Id from profile = ', id);
    return id;
  }
  VTBugsnag.notify('Received undefined device profile from cloud!');
  return defaultDeviceOrientationId;
};

/**
 * Returns a new function on each render, which works with the device, slug, profile and
 * organizations of that render. A caller that kept an older one would send old data.
 */
export const useReplaceUnit = (navigation: OpensScreens) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const { device } = useAppSelector(selectDeviceDetails);
  const { profileDownload } = useAppSelector(selectProfileDownload);
  const { subOrgList } = useAppSelector(selectSubOrgList);

  // Runs only after the checks below have passed, so the device is known here. The profile isn't
  // among those checks, which is why orientationOf has to cope without it.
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

  // The reason goes to the console, while the user reads the same message whichever check failed.
  const refuse = (reason: string) => {
    console.error(reason);
    const message = "The sensor's organization could not be found. Please try again later.";
    dispatch(toast({ title: 'Error', message, kind: 'error' }));
  };

  // Checks first that the lookup has all it needs, then that it found something. Either failure
  // ends in refuse, and the scan is not opened.
  return () => {
    if (!device?.suborg_uuid || !slug || subOrgList.length === 0)
      return refuse('Cannot proceed to replaceUnitClicked, slug or suborg details is undefined!');
    // The scan gets the slug found for the sensor's own organization, which may differ from the
    // one in the context.
    const deviceSlug = getSubOrgSlugFromUUID(device.suborg_uuid, subOrgList, slug);
    if (!deviceSlug) return refuse('Cannot proceed to navProvisioning, device slug is undefined!');
    console.info('Proceeding to replace unit with slug extracted from suborg list = ', deviceSlug);
    open(deviceSlug);
  };
};
