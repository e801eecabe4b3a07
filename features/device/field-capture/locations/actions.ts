/*
 * Holds the signals of the location queue: the update action starts a run, and the done action is
 * its rest signal.
 */
import { action } from '@/core/sagas/operation';

export const LocationUploadHandlerActions = {
  updateOfflineLocation: action('FRAMEWORK/OFFLINE_DATA_UPLOAD_HANDLERS/UPLOAD_LOCATION_HANDLER/UPDATE'),
  updateOfflineLocationDone: action('FRAMEWORK/OFFLINE_DATA_UPLOAD_HANDLERS/UPLOAD_LOCATION_HANDLER/DONE'),
  updateOfflineLocationReset: action('FRAMEWORK/OFFLINE_DATA_UPLOAD_HANDLERS/UPLOAD_LOCATION_HANDLER/RESET'),
};
