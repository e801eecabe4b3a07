/*
 * Opens the scan screen with the sensor and the kind of link as its params when the user may
 * provision; otherwise it leaves the screen as it is and dispatches an info toast.
 */
import type { Dispatch } from 'redux';
import type { OpensScreens } from '@/core/navigation';
import { TOAST_DEVICE_PROV_NOT_ALLOWED, toast } from '@/core/feedback/toasts';
import type { ProvisionLinkType } from '@/core/records/provisionLink';
import type { DeviceRecord } from '@/core/records/device';

interface Way {
  /** Null while the user's role isn't known. */
  canProvision: boolean | null;
  navigation: OpensScreens;
  dispatch: Dispatch;
}

/** Starts the scan for the unit that this sensor is to get. */
export const openProvisioning = (
  softDeviceInfo: DeviceRecord,
  provisionLinkType: ProvisionLinkType,
  { canProvision, navigation, dispatch }: Way,
): void => {
  // Null is falsy, so a role that isn't known yet ends in the toast just as a refusal does.
  if (canProvision) {
    navigation.navigate('ProvisionDeviceStackNavigator', {
      screen: 'ScanDeviceProvScreen',
      params: { softDeviceInfo, provisionLinkType },
    });
    return;
  }
  const message = 'You are not authorized to attach or re-provision a device';
  dispatch(toast({ title: 'Info', message, kind: 'info', id: TOAST_DEVICE_PROV_NOT_ALLOWED }));
};
