/*
 * Gives the battery queue its signals: the update action starts a run in the saga, and the done
 * action is its rest signal.
 */
import { action } from '@/core/sagas/operation';

export const MarkBatteryReplaceActions = {
  markOfflineBatteryReplace: action('FRAMEWORK/OFFLINE_DATA_UPLOAD_HANDLERS/MARK_OFFLINE_BATTERY_REPLACE/UPDATE'),
  markOfflineBatteryReplaceDone: action('FRAMEWORK/OFFLINE_DATA_UPLOAD_HANDLERS/MARK_OFFLINE_BATTERY_REPLACE/DONE'),
  markOfflineBatteryReplaceReset: action('FRAMEWORK/OFFLINE_DATA_UPLOAD_HANDLERS/MARK_OFFLINE_BATTERY_REPLACE/RESET'),
};
