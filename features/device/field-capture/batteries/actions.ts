import { action } from '@/core/sagas/operation';

const area = 'FRAMEWORK/OFFLINE_DATA_UPLOAD_HANDLERS/MARK_OFFLINE_BATTERY_REPLACE';

export const MarkBatteryReplaceActions = {
  markOfflineBatteryReplace: action(`${area}/UPDATE`),
  markOfflineBatteryReplaceDone: action(`${area}/DONE`),
  markOfflineBatteryReplaceReset: action(`${area}/RESET`),
};
