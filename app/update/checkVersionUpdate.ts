// Compares the installed version with the store's and starts what follows from it.
import { Platform } from 'react-native';
import { appStoreAppLink, playStoreAppLink } from '@/core/config/constants';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import { appUpdate } from '@/core/phone/appUpdate';
import { installedVersion } from '@/core/phone/device';
import { readStoreVersion } from '@/core/phone/storeVersion';
import type { StoreAction } from '@/core/reducer';
import { checkAndUpdateMinorUpdateSilenceFlag, restartPromptCounter } from './promptCounter';
import { showUpdateDialog } from './updateDialog';
import { getUpdateType, UpdateType } from './updateType';

type Dispatch = (action: StoreAction) => void;

// Only Android's store updates an app from inside; elsewhere a dialog leads to the store.
const isAndroid = Platform.OS === 'android';

export async function getStoreVersion(installed: string): Promise<string | undefined> {
  try {
    console.info('Looking for a newer version than', installed);
    return await readStoreVersion({ playStore: playStoreAppLink, appStore: appStoreAppLink });
  } catch (error) {
    console.warn('Error in getting store version:', JSON.stringify(describeError(error)));
    return undefined;
  }
}

async function offerUpdate(type: UpdateType, storeVersion: string, dispatch: Dispatch): Promise<void> {
  if (type === UpdateType.FORCED) {
    if (isAndroid) await appUpdate.startUpdate('immediate');
    dispatch(showUpdateDialog(type));
  }
  if (type === UpdateType.OPTIONAL) {
    if (await checkAndUpdateMinorUpdateSilenceFlag(storeVersion)) {
      console.info('Silenced Optional update alert for store version =', storeVersion);
    } else if (isAndroid) {
      await appUpdate.startUpdate('flexible');
    } else {
      dispatch(showUpdateDialog(type));
    }
  }
}

/**
 * An empty error only means that the phone lacks the store's service, so it isn't reported. After any failure the next
 * start offers the update again.
 */
async function reportFailure(error: unknown): Promise<void> {
  const isEmpty = Object.keys(Object(error) as object).length === 0;
  if (isEmpty) console.warn('Unable to update: Empty error in checkVersionUpdate');
  else VTBugsnag.notify(`Error in checkVersionUpdate: ${JSON.stringify(describeError(error))}`);
  await restartPromptCounter().catch(() => undefined);
}

export async function checkVersionUpdate(dispatch: Dispatch, onType: (type: UpdateType) => void): Promise<void> {
  try {
    const installed = installedVersion();
    const storeVersion = await getStoreVersion(installed);
    if (!storeVersion) return console.info('Skipping app update checking due to error in getting store version!');
    const type = getUpdateType(installed, storeVersion);
    onType(type);
    await offerUpdate(type, storeVersion, dispatch);
  } catch (error) {
    await reportFailure(error);
  }
}
