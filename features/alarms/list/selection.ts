import type { CheckboxValue } from '@/components/kit/VTCheckbox/VTCheckbox';
import type { AlarmRecord, AlarmStatus } from '@/core/records/alarm';

export interface SelectionSummary {
  /** The selected alarms that are listed, in list order. */
  alarms: readonly AlarmRecord[];
  selectAll: CheckboxValue;
  /** The one status that they share, if they do. */
  commonStatus?: AlarmStatus;
}

const nothing: SelectionSummary = { alarms: [], selectAll: false };

export const summariseSelection = (
  listed: readonly AlarmRecord[],
  selectedIds: ReadonlySet<number>,
): SelectionSummary => {
  const alarms = selectedIds.size === 0 ? [] : listed.filter(({ alarm_id }) => selectedIds.has(alarm_id));
  const [first] = alarms;
  if (!first) return nothing;
  return {
    alarms,
    selectAll: alarms.length === listed.length || 'indeterminate',
    commonStatus: alarms.every(({ status }) => status === first.status) ? first.status : undefined,
  };
};
