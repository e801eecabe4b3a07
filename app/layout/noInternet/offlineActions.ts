// The field work that needs no network, only a sensor nearby.
import type { Dispatch } from 'redux';
import { globalNavigationRef } from '@/core/navigationRef';
import { openTestMode } from '@/features/device/device-details/public';

export const NoInternetConnectionTestIDs = {
  BTN_VIEW_LIVE: 'FEATURES/COMMON/NO_INTERNET_SCREEN/BTN_VIEW_LIVE',
  BTN_RETAKE_PHOTOS: 'FEATURES/COMMON/NO_INTERNET_SCREEN/BTN_RETAKE_PHOTOS',
  BTN_VIEW_TEST_MODE: 'FEATURES/COMMON/NO_INTERNET_SCREEN/BTN_VIEW_TEST_MODE',
  BTN_BLE_BATTERY_REPLACE: 'FEATURES/COMMON/NO_INTERNET_SCREEN/BTN_BLE_BATTERY_REPLACE',
  BTN_REBOOT_DEVICE: 'FEATURES/COMMON/NO_INTERNET_SCREEN/BTN_REBOOT_DEVICE',
} as const;

export interface OfflineAction {
  text: string;
  testID: string;
  /** Only for a signed-in user who may set sensors up. */
  isForInstallers: boolean;
  start: (hide: () => void, dispatch: Dispatch) => void;
}

const navigate = (route: string, params: object) => globalNavigationRef.navigate(route, params);

const opens = (stack: string, screen: string, params?: object) => (hide: () => void) => {
  hide();
  navigate(stack, { screen, params });
};

export const offlineActions: readonly OfflineAction[] = [
  {
    text: 'View LIVE',
    testID: NoInternetConnectionTestIDs.BTN_VIEW_LIVE,
    isForInstallers: false,
    start: opens('LiveOscStackNavigator', 'ScanDeviceOscScreen'),
  },
  {
    text: 'Add / Replace Photos',
    testID: NoInternetConnectionTestIDs.BTN_RETAKE_PHOTOS,
    isForInstallers: true,
    start: opens('ProvisionDeviceStackNavigator', 'ScanDeviceProvScreen', { isOfflinePhotoSync: true }),
  },
  {
    text: 'Test Mode',
    testID: NoInternetConnectionTestIDs.BTN_VIEW_TEST_MODE,
    isForInstallers: true,
    start: (hide, dispatch) => openTestMode(navigate, dispatch, hide),
  },
  {
    text: 'Log Battery-Replacement',
    testID: NoInternetConnectionTestIDs.BTN_BLE_BATTERY_REPLACE,
    isForInstallers: true,
    start: opens('BLEBatteryReplaceStackNavigator', 'BLEBatteryReplaceScreen'),
  },
  {
    text: 'Reboot a Sensor',
    testID: NoInternetConnectionTestIDs.BTN_REBOOT_DEVICE,
    isForInstallers: true,
    start: opens('RebootDeviceStackNavigator', 'RebootDeviceScreen'),
  },
];
