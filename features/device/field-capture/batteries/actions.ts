import { action } from '@/core/sagas/operation';

export const MarkBatteryReplaceActions = {
  markOfflineBatteryReplace: action('FRAMEWORK/OFFLINE_DATA_UPLOAD_HANDLERS/MARK_OFFLINE_BATTERY_REPLACE/UPDATE'),
  markOfflineBatteryReplaceDone: action('FRAMEWORK/OFFLINE_DATA_UPLOAD_HANDLERS/MARK_OFFLINE_BATTERY_REPLACE/DONE'),
  markOfflineBatteryReplaceReset: action('FRAMEWORK/OFFLINE_DATA_UPLOAD_HANDLERS/MARK_OFFLINE_BATTERY_REPLACE/RESET'),
};

export const MarkBatteryReplaceActionTypes = {
  MARK_OFFLINE_BATTERY_REPLACE: MarkBatteryReplaceActions.markOfflineBatteryReplace.type,
  MARK_OFFLINE_BATTERY_REPLACE_DONE: MarkBatteryReplaceActions.markOfflineBatteryReplaceDone.type,
  MARK_OFFLINE_BATTERY_REPLACE_RESET: MarkBatteryReplaceActions.markOfflineBatteryReplaceReset.type,
} as const;
