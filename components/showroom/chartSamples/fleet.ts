// Widgets that show the state of a whole fleet.
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { waterfallData } from './waterfall';

/**
 * The order matters, because ids come from positions: batteryList numbers devices 100 + index, so
 * 'Crusher motor' at position 3 becomes 103. bubbleMap writes the same names and ids out by hand,
 * so moving or inserting a name here makes the two widgets disagree.
 */
const machines = [
  'Pump 4',
  'Mill 2 gearbox',
  'Cooling fan 7',
  'Crusher motor',
  'Conveyor 3 drive',
  'Compressor 1',
  'Screen 2',
  'Boiler feed pump',
];

/**
 * Both values grow with the index, so the list runs from most to least urgent: the first machine
 * has 2.5 remaining and 6 days left, the eighth 31.2 and 69 days. That keeps the sample inside the
 * 90 days the empty message speaks of.
 */
export const batteryList = (): ChartOptions => ({
  chartTitle: 'Batteries to replace',
  chart: { type: 'battery_status' },
  noDeviceMessage: 'No devices needs battery replacement in next 90 days',
  canUpdateDevice: true,
  data: machines.map((device_name, index) => ({
    device_id: 100 + index,
    device_name,
    batt_remaining: 2.5 + index * 4.1,
    days_left: 6 + index * 9,
    bat_accu_dpid: 9000 + index,
  })),
});

/** A large site: what nobody repaired for a while. */
const waiting = Array.from({ length: 300 }, (_unused, index) => `Roller ${index + 1}`);

/**
 * Builds 308 rows: the eight machines first, then the 300 rollers. The age falls by 7 per row from
 * 61 and is held at 1, so row 8 ('Roller 1') has 5 days and rows from index 9 on have 1. Row
 * fields are named after a column's dataIndex, not its key, which differ for the site column.
 * Hiding works through the column id, so powertrain_id stays in the rows although it is listed as
 * hidden.
 */
export const severityTable = (): ChartOptions => ({
  chartTitle: 'Longest alarms',
  chart: { type: 'table' },
  hiddenColumnIds: ['powertrain_id'],
  subOrgList: [
    { uuid: 'u-north', slug: 'north', name: 'Plant North' },
    { uuid: 'u-main', slug: '_phantom', name: '_phantom' },
  ],
  parentOrgName: 'Acme',
  tableColumns: [
    { key: '.suborg_uuid', title: 'Site', shortTitle: 'Site', type: 'string', dataIndex: 'suborg_uuid' },
    { key: 'powertrain_name', title: 'Asset', shortTitle: 'Asset', type: 'string', dataIndex: 'powertrain_name' },
    { key: 'alarm_age', title: 'Days', shortTitle: 'Days', type: 'number', dataIndex: 'alarm_age' },
    { key: 'severity', title: 'Severity', shortTitle: 'Severity', type: 'string', dataIndex: 'severity' },
    {
      key: 'powertrain_id',
      title: 'powertrain_id',
      shortTitle: 'powertrain_id',
      type: 'number',
      dataIndex: 'powertrain_id',
    },
  ],
  tablePivot: [...machines, ...waiting].map((powertrain_name, index) => ({
    suborg_uuid: index % 3 === 0 ? 'u-main' : 'u-north',
    powertrain_name,
    alarm_age: Math.max(1, 61 - index * 7),
    severity: index < 3 ? 'ALERT_FATAL' : 'ALERT_ERROR',
    powertrain_id: index,
  })),
});

export const bubbleMap = (): ChartOptions => {
  // Null days means a device without an alarm: the radius stays at 16, and spreading false adds
  // neither age nor anomaly. The test is against null, so 0 days would still count as an alarm.
  // With 21 days the radius is 37.
  const bubble = (lat: number, long: number, name: string, days: number | null, deviceId: number) => ({
    location: { lat, long },
    alarmInfo: {
      name,
      deviceId,
      radius: 16 + (days ?? 0),
      ...(days !== null && { age: `${days} days ago`, anomaly: 'Bearing wear' }),
    },
  });
  // The two counts are typed in, not computed: 6 is the number of bubbles in all four groups, 4
  // leaves out the two under ALERT_NONE. Change them together with the bubbles.
  return {
    chartTitle: 'Where alarms are',
    chart: { type: 'map' },
    googleMapAPIJsKey: '',
    data: {
      deviceCount: 6,
      alarmCount: 4,
      mapChartAlarmData: {
        ALERT_FATAL: [bubble(52.52, 13.4, 'Pump 4', 21, 100)],
        ALERT_ERROR: [bubble(48.14, 11.58, 'Mill 2 gearbox', 9, 101), bubble(50.94, 6.96, 'Crusher motor', 3, 103)],
        ALERT_WARNING: [bubble(53.55, 9.99, 'Conveyor 3 drive', 2, 104)],
        ALERT_NONE: [bubble(51.05, 13.74, 'Compressor 1', null, 105), bubble(49.45, 11.08, 'Screen 2', null, 106)],
      },
    },
  };
};

export const waterfallOfEvents = (): ChartOptions => {
  // Built once and used twice below, so the ids in allEventList are those of the plotted events.
  // The seed is left at its default of 1, which makes the ids run from '7100' to '7119'.
  const data = waterfallData({ events: 20, points: 2048 });
  return {
    chartTitle: 'Last events',
    chart: { type: 'waterfall' },
    deviceName: 'Pump 4',
    chartOptionIndex: 14,
    chartSettings: {},
    data,
    allEventList: data.eventArray.map(({ event_id: id, event_date, event_time }) => ({
      id,
      name: `${event_date} - ${event_time}`,
    })),
  };
};
