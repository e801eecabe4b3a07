import type { Dispatch } from 'redux';
import { keyIsLocationDisclosureAgreed } from '@/core/config/storageKeys';
import { appManifest } from '@/core/config/manifest';
import { DIALOG_PROV_LOCATION_DISCLOSURE, showDialog } from '@/core/feedback/dialogs';
import { keyValue } from '@/core/phone/keyValue';
import { describeError } from '@/core/logging/describeError';
import { readPhoneSystem } from '@/core/phone/phoneSystem';
import type { StoreAction } from '@/core/reducer';
import { BleMasterControllerWrapperActions, isAndroidLocationPermissionGranted } from '@/framework/ble/public';

const warn = (error: unknown) => console.warn('The telling was not noted, or not found:', describeError(error));

/** A full phone takes no note, and the user is told again the next time. */
const agree = () => keyValue.setItem(keyIsLocationDisclosureAgreed, 'true').catch(warn);

const isAgreed = async () => {
  if (!(await isAndroidLocationPermissionGranted()))
    return (await keyValue.getItem(keyIsLocationDisclosureAgreed).catch(warn)) === 'true';
  await agree();
  return true;
};

/** Android's store wants people told once, before the system asks them, what their position is for. */
export const startFrameworkWithDisclosure = async (dispatch: Dispatch<StoreAction>): Promise<void> => {
  const start = () => dispatch(BleMasterControllerWrapperActions.startBLEFramework(true));
  if (readPhoneSystem().os === 'ios' || (await isAgreed())) {
    start();
    return;
  }
  const onPress = () => {
    start();
    void agree();
  };
  dispatch(
    showDialog({
      id: DIALOG_PROV_LOCATION_DISCLOSURE,
      isDismissible: false,
      title: 'Location Disclosure',
      message: `${appManifest.name} collects location data to enable recording device location during provisioning.`,
      buttons: [{ text: 'Ok', onPress }],
    }),
  );
};
