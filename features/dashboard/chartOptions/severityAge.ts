// The table of machines with alarms, and for how long they have had them.
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import type { ChartSettings, SeriesSetting } from './types';

const firstColumns = ['suborg_uuid', 'powertrain_name', 'alarm_age', 'severity'];

const severityAgeColumn = (key: string, value: unknown, settings: ChartSettings) => {
  const title = (settings.dataSettings?.[key] as SeriesSetting | undefined)?.title ?? key;
  return {
    // So marked, the uuid is shown as the name of the site.
    key: key === 'suborg_uuid' ? `.${key}` : key,
    title,
    shortTitle: title,
    type: typeof value === 'number' ? 'number' : 'string',
    dataIndex: key,
  };
};

const upperName = ({ powertrain_name: name }: Record<string, unknown>) =>
  typeof name === 'string' ? name.toUpperCase() : '';

const byName = (a: Record<string, unknown>, b: Record<string, unknown>) => {
  const [one, other] = [upperName(a), upperName(b)];
  return one < other ? -1 : one > other ? 1 : 0;
};

export const getAssetSeverityAgeTableSettings = (
  rows: readonly Record<string, unknown>[],
  settings: ChartSettings,
): ChartOptions => {
  const [first = {}] = rows;
  const keys = Object.keys(first);
  const ordered = [
    ...firstColumns.filter(key => keys.includes(key)),
    ...keys.filter(key => !firstColumns.includes(key)),
  ];
  return {
    chart: { type: 'table' },
    tableColumns: ordered.map(key => severityAgeColumn(key, first[key], settings)),
    tablePivot: 'powertrain_name' in first ? [...rows].sort(byName) : rows,
    chartSettings: settings,
    hiddenColumnIds: ['powertrain_id'],
  };
};
