// The field work that needs no network, only a sensor nearby.
import type { Dispatch } from 'redux';
import type { RootRoutes } from '@/app/navigation/routes';
import { globalNavigationRef } from '@/core/navigationRef';
import { openTestMode } from '@/features/device/device-details/public';

export const NoInternetConnectionTestIDs = {
  BTN_VIEW_LIVE: 'FEATURES/COMMON/NO_INTERNET_SCREEN/BTN_VIEW_LIVE',
  BTN_RETAKE_PHOTOS: 'FEATURES/COMMON/NO_INTERNET_SCREEN/BTN_RETAKE_PHOTOS',
  BTN_VIEW_TEST_MODE: 'FEATURES/COMMON/NO_INTERNET_SCREEN/BTN_VIEW_TEST_MODE',
  BTN_BLE_BATTERY_REPLACE: 'FEATURES/COMMON/NO_INTERNET_SCREEN/BTN_BLE_BATTERY_REPLACE',
  BTN_REBOOT_DEVICE: 'FEATURES/COMMON/NO_INTERNET_SCREEN/BTN_REBOOT_DEVICE',
} as const;

interface OfflineAction {
  text: string;
  testID: string;
  /** Only for a signed-in user who may set sensors up. */
  isForInstallers: boolean;
  start: (hide: () => void, dispatch: Dispatch) => void;
}

type FieldStack =
  | 'LiveOscStackNavigator'
  | 'ProvisionDeviceStackNavigator'
  | 'BLEBatteryReplaceStackNavigator'
  | 'RebootDeviceStackNavigator';

type FieldTarget = { [Stack in FieldStack]: [stack: Stack, target: RootRoutes[Stack]] }[FieldStack];

const opens =
  (...target: FieldTarget) =>
  (hide: () => void) => {
    hide();
    globalNavigationRef.navigate(...target);
  };

export const offlineActions: readonly OfflineAction[] = [
  {
    text: 'View LIVE',
    testID: NoInternetConnectionTestIDs.BTN_VIEW_LIVE,
    isForInstallers: false,
    start: opens('LiveOscStackNavigator', { screen: 'ScanDeviceOscScreen' }),
  },
  {
    text: 'Add / Replace Photos',
    testID: NoInternetConnectionTestIDs.BTN_RETAKE_PHOTOS,
    isForInstallers: true,
    start: opens('ProvisionDeviceStackNavigator', {
      screen: 'ScanDeviceProvScreen',
      params: { isOfflinePhotoSync: true },
    }),
  },
  {
    text: 'Test Mode',
    testID: NoInternetConnectionTestIDs.BTN_VIEW_TEST_MODE,
    isForInstallers: true,
    start: (hide, dispatch) => openTestMode(globalNavigationRef, dispatch, hide),
  },
  {
    text: 'Log Battery-Replacement',
    testID: NoInternetConnectionTestIDs.BTN_BLE_BATTERY_REPLACE,
    isForInstallers: true,
    start: opens('BLEBatteryReplaceStackNavigator', { screen: 'BLEBatteryReplaceScreen' }),
  },
  {
    text: 'Reboot a Sensor',
    testID: NoInternetConnectionTestIDs.BTN_REBOOT_DEVICE,
    isForInstallers: true,
    start: opens('RebootDeviceStackNavigator', { screen: 'RebootDeviceScreen' }),
  },
];
