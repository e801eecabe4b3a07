/** @jsxImportSource preact */
import { recordsIn } from '@/core/utils/records';
import { readingText } from '../../../format/numbers';
import { Message } from '../../../ui/states';
import { useGrowing } from '../../../ui/useGrowing';
import type { WidgetProps } from '../Widget';
import { type BatteryRow, batteryReport } from './batteryReport';
import { textOf } from '../../../format/text';

const nameOf = (row: BatteryRow) => textOf(row.device_name ?? row.name ?? `Device ${textOf(row.device_id)}`);

const shareOf = (row: BatteryRow) => Math.min(100, Math.max(0, Number(row.batt_remaining) || 0));

export const BatteryStatusWidget = ({ record, link, replaced }: WidgetProps) => {
  const all = recordsIn(record.data) as BatteryRow[];
  const rows = replaced ? all.filter(row => !replaced.has(String(row.device_id))) : all;
  const [count, endRef] = useGrowing<HTMLLIElement>(rows.length);
  if (rows.length === 0) return <Message text={textOf(record.noDeviceMessage ?? 'No data found')} />;
  return (
    <div class="fill">
      <ul class="rows scroller" aria-label="Sensor batteries">
        {rows.slice(0, count).map(row => (
          <li key={String(row.device_id)}>
            <div class="grow">
              <div>{nameOf(row)}</div>
              <div class="meter">
                <i class={shareOf(row) <= 10 ? 'low' : ''} style={{ width: `${shareOf(row)}%` }} />
              </div>
              <div class="quiet small">
                {readingText(row.batt_remaining, '%', 1)} left
                {row.days_left === undefined || row.days_left === null ? '' : ` | ${textOf(row.days_left)} days`}
              </div>
            </div>
            {record.canUpdateDevice === true && (
              <button
                type="button"
                class="action"
                aria-label={`Mark battery of ${nameOf(row)} as replaced`}
                onClick={() => link.call('markBatteryReplaced', row)}
              >
                Replaced
              </button>
            )}
          </li>
        ))}
        {count < rows.length && <li ref={endRef} />}
      </ul>
      <button
        type="button"
        class="action"
        onClick={() => link.call('saveBatteryStatusReportInCSV', { csvString: batteryReport(rows) })}
      >
        Export list
      </button>
    </div>
  );
};
