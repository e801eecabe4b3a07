import type { DeviceProfileRecord } from '@/core/records/profile';
import { action } from '@/core/sagas/operation';

const area = 'FRAMEWORK/OFFLINE_DATA_UPLOAD_HANDLERS/ORIENTATION_UPLOAD_HANDLER';

export interface UploadOfflineOrientationProps {
  deviceId: number;
  slug: string;
  orientationId: string;
  /** What the sender knows already. */
  immediateUploadProfileDetails?: {
    profileUUID?: string;
    profileDownloadObj?: DeviceProfileRecord | Promise<DeviceProfileRecord>;
  };
}

export const OrientationUploadHandlerActions = {
  /** Without an orientation the next one that waits on the phone. */
  uploadOfflineOrientation: action(`${area}/UPLOAD`, (payload?: UploadOfflineOrientationProps) => ({ payload })),
  uploadOfflineOrientationInProgress: action(`${area}/PROGRESS`),
  /** Also after a failure: provisioning waits for it. */
  uploadOfflineOrientationDone: action(`${area}/DONE`, (slug: string, deviceId: number) => ({ slug, deviceId })),
  uploadOfflineOrientationReset: action(`${area}/RESET`),
};
