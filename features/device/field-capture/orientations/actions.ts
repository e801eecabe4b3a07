/*
 * Connects the orientation queue with the upload made during a sensor's set-up. Both report
 * progress before sending; the set-up upload then puts done, with the sensor's slug and id, and
 * the start action for the queue.
 */
import { action } from '@/core/sagas/operation';

export const OrientationUploadHandlerActions = {
  uploadOfflineOrientation: action('FRAMEWORK/OFFLINE_DATA_UPLOAD_HANDLERS/ORIENTATION_UPLOAD_HANDLER/UPLOAD'),
  uploadOfflineOrientationInProgress: action(
    'FRAMEWORK/OFFLINE_DATA_UPLOAD_HANDLERS/ORIENTATION_UPLOAD_HANDLER/PROGRESS',
  ),
  /** Also after a failure. */
  uploadOfflineOrientationDone: action(
    'FRAMEWORK/OFFLINE_DATA_UPLOAD_HANDLERS/ORIENTATION_UPLOAD_HANDLER/DONE',
    (slug: string, deviceId: number) => ({ slug, deviceId }),
  ),
  uploadOfflineOrientationReset: action('FRAMEWORK/OFFLINE_DATA_UPLOAD_HANDLERS/ORIENTATION_UPLOAD_HANDLER/RESET'),
};
