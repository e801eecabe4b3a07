// The widgets of the sample dashboards, as the portal stores them.
import { uuidFor } from '../core/ids';

/**
 * The routes find an item by dashboard_item_uuid. The local one is the position in the list for
 * samples, and the same uuid again for items made later. The config is replaced as a whole when
 * somebody edits the item.
 */
export type Item = { dashboard_item_uuid: string; local_item_uuid: string; config: Record<string, unknown> };

/**
 * Only the title is required. itemsOf fills in a width and height of 6 and empty settings, and a
 * widget without a query keeps none.
 */
export type Widget = {
  title: string;
  type?: string;
  chartType?: string;
  query?: object;
  settings?: object;
  width?: number;
  height?: number;
};

const columns = 12;

/** The samples number sensors from 1. Each organisation has its own, from another number on. */
const withOwnSensors = (query: object | undefined, before: number): object | undefined =>
  query &&
  (JSON.parse(JSON.stringify(query), (key, value: unknown) => {
    // With 21 as the organisation's first sensor, before is 20, and sample sensor 3 becomes 23.
    if (key === 'deviceId') return Number(value) + before;
    // Datapoints move by a hundred for each sensor, so they stay with theirs: 304 becomes 304 + 20
    // * 100 = 2304, which belongs to sensor 23.
    if (key === 'dpid' || key === 'datapointId') return Number(value) + before * 100;
    // The ids in this list are strings and have to stay strings. JSON.parse visits its entries
    // first, but under their indexes as keys, so they pass unchanged and are moved only once,
    // here.
    return key === 'manual' ? (value as string[]).map(id => String(Number(id) + before)) : value;
  }) as object);

/** Laid out from left to right, each as wide as it says. */
export function itemsOf(dashboard: string, widgets: (Widget | 'separator')[], firstSensor = 1): Item[] {
  // The next free column, the top of the current row and the height of its tallest widget so far.
  // They carry over from one widget to the next, so the widgets must be taken in order.
  let [x, y, rowHeight] = [0, 0, 0];
  return widgets.map((widget, place) => {
    // A separator is laid out like a widget without a title that fills the whole row and is 1
    // high. The defaults also apply where a width is given as undefined, as analytics does.
    const {
      title,
      type,
      chartType,
      query,
      settings,
      width = 6,
      height = 6,
    } = widget === 'separator' ? ({ title: '', width: columns, height: 1 } as Widget) : widget;
    // Starts a new row when the widget no longer fits. After one of width 6 and height 6, one of
    // width 12 would end at 18, so it goes to column 0 and 6 further down. The right side is
    // worked out before anything is assigned, so y still gets the old row's height.
    if (x + width > columns) [x, y, rowHeight] = [0, y + rowHeight, 0];
    // Has to be noted before the next line moves x past this widget.
    const positionMeta = [x, y, width, height];
    // The tallest widget decides where the next row starts, so a low one beside it does not pull
    // that row up into it.
    [x, rowHeight] = [x + width, Math.max(rowHeight, height)];
    return {
      dashboard_item_uuid: uuidFor(`item ${dashboard} ${place}`),
      local_item_uuid: String(place),
      config: {
        title,
        type,
        dataConfig: { query: withOwnSensors(query, firstSensor - 1) },
        viewConfig: {
          type: widget === 'separator' ? 'separator' : 'chart',
          chartType,
          chartSettings: settings ?? {},
          positionMeta,
        },
      },
    };
  });
}

/**
 * The same three statuses that openAlarms.ts counts as open. The two lists have to change
 * together, or the widgets would count other alarms than the fleet's figures do.
 */
const openAlarms = { member: 'Alarms.status', operator: 'equals', values: ['NEW', 'ACK', 'IN_PROGRESS'] };
/**
 * Spread into the settings of both plant health widgets, so that their labels and colours agree.
 */
const severityOf = {
  critical: { label: 'Critical', color: { hex: '#dc0012' } },
  high: { label: 'High', color: { hex: '#fd8c26' } },
  healthy: { label: 'Healthy', color: { hex: '#109505' } },
};
/**
 * Settings and width may be left out: itemsOf then takes empty settings and half of the row.
 */
export const analytics = (
  title: string,
  chartType: string,
  query: object,
  settings?: object,
  width?: number,
): Widget => ({
  title,
  type: 'analytics',
  chartType,
  query,
  settings,
  width,
});

export const plantHealth: Widget = {
  title: 'Plant health',
  type: 'pm_plant_health',
  chartType: 'pm_plant_health',
  query: { all: true },
  settings: { ...severityOf, legands: true, dataLabelType: 'ABSOLUTE' },
};
/**
 * Only describes the widget. The function of the same name in fleetHealth.ts works out weekly
 * counts.
 */
export const healthTrend: Widget = {
  title: 'Plant health by week',
  type: 'pm_plant_health_trends',
  chartType: 'pm_plant_health_trends',
  query: { all: true },
  settings: { ...severityOf, marker: { enabled: false }, yAxisTitle: 'Machines' },
};
/**
 * The keys under dataSettings are the names of fields in the rows that severityAge in
 * fleetHealth.ts returns, so renaming a field there means renaming it here.
 */
export const severityAge: Widget = {
  title: 'Machines with alarms',
  type: 'pm_asset_severity_age',
  chartType: 'pm_asset_severity_age',
  query: { all: true },
  settings: {
    dataSettings: {
      suborg_uuid: { title: 'Site' },
      powertrain_name: { title: 'Machine' },
      alarm_age: { title: 'Days' },
      severity: { title: 'Severity' },
    },
  },
};
/**
 * days_left is also the name of a field in the rows of batteriesToReplace.
 */
export const batteries: Widget = {
  title: 'Batteries to replace',
  type: 'battery_status',
  chartType: 'battery_status',
  query: { days_left_min_threshold: 120, sort_asc_by: 'days_left' },
};
/**
 * Lists sample sensors '1' to '60' as strings, the form that withOwnSensors expects and gives
 * back.
 */
export const alarmMap: Widget = {
  title: 'Alarms on the map',
  type: 'map_chart',
  chartType: 'map',
  query: { selection: 'manual', manual: Array.from({ length: 60 }, (_, place) => String(place + 1)) },
  width: 12,
};

/**
 * Takes the sample number of the sensor: 3 gives datapoint 304. Both ids move with the
 * organisation later, while the name of the device stays as written.
 */
export const waterfall = (sensorId: number): Widget => ({
  title: 'Spectra of the last events',
  type: 'waterfall_chart',
  chartType: 'waterfall',
  query: { deviceId: sensorId, datapointId: sensorId * 100 + 4, deviceName: 'Main Drive', duration: 30 },
  settings: { unit: 'in/s' },
  width: 12,
});

export const openAlarmCount = analytics(
  'Open alarms',
  'number',
  { measures: ['Alarms.count'], filters: [openAlarms] },
  { color: '#21436c' },
);
export const brokenWidget = analytics('Energy cost', 'column', { measures: ['Costs.total'] });

/**
 * What is in more is added to each datapoint, for instance how to aggregate it. Without other ids,
 * the widget asks for sensors 1 and 2, which means datapoints 114 and 214.
 */
const readings = (title: string, chartType: string, more: object, settings: object = {}, ids = [1, 2]): Widget => ({
  title,
  type: 'raw_data',
  chartType,
  query: {
    type: 'device',
    data: {
      devices: ids.map(deviceId => ({ deviceId, datapoints: [{ dpid: deviceId * 100 + 14, ...more }] })),
      duration: { count: 7, unit: 'days' },
    },
  },
  settings,
  width: 12,
});

/**
 * Nothing is added to the datapoints here, so no aggregation is asked for. Its two sensors are
 * part of the three that dashboards.test.ts expects on the Plant Overview.
 */
export const temperatures = readings(
  'Surface temperatures',
  'line',
  {},
  { crosshair: { enable: true, color: { hex: '#bfcfe2' } } },
);

/**
 * Besides ordinary widgets, the list holds a filter on the status 'NONE' and a widget without any
 * query, which itemsOf has to lay out like the rest.
 */
export const everyKind: (Widget | 'separator')[] = [
  openAlarmCount,
  analytics('Gateway battery', 'battery-indicator', { measures: ['Sensors.batteryLevel'] }),
  analytics(
    'Alarms by severity',
    'pie',
    { measures: ['Alarms.count'], dimensions: ['Alarms.severity'] },
    {
      ALERT_FATAL: { color: { hex: '#dc0012' } },
      ALERT_ERROR: { color: { hex: '#fd8c26' } },
      ALERT_WARNING: { color: { hex: '#fdc531' } },
      legands: true,
    },
  ),
  analytics(
    'Sensors by type',
    'donut',
    { measures: ['Sensors.count'], dimensions: ['Sensors.type'] },
    { legends: true, dataLabelType: 'ABSOLUTE' },
  ),
  analytics('Alarms nobody has', 'pie', {
    measures: ['Alarms.count'],
    dimensions: ['Alarms.severity'],
    filters: [{ member: 'Alarms.status', operator: 'equals', values: ['NONE'] }],
  }),
  analytics('Sensors by machine', 'bar', { measures: ['Sensors.count'], dimensions: ['Sensors.machine'], limit: 8 }),
  analytics(
    'Alarms by week',
    'column',
    {
      measures: ['Alarms.count'],
      timeDimensions: [{ dimension: 'Alarms.created', granularity: 'week', dateRange: 'last 90 days' }],
    },
    { dataSettings: { Alarms_count: { name: 'Alarms', color: { hex: '#2e639e' } } } },
  ),
  analytics('Average age of alarms', 'area', {
    measures: ['Alarms.averageAge'],
    timeDimensions: [{ dimension: 'Alarms.created', granularity: 'day', dateRange: 'last 30 days' }],
  }),
  analytics('Age against number', 'scatter_plot', { measures: ['Alarms.averageAge'], dimensions: ['Alarms.machine'] }),
  analytics(
    'Alarms and their age',
    'Cartesian',
    { measures: ['Alarms.count', 'Alarms.averageAge'], dimensions: ['Alarms.anomaly'] },
    {
      dataSettings: { Alarms_count: { type: 'column' }, Alarms_averageAge: { type: 'line', yAxis: { opposit: true } } },
    },
    12,
  ),
  'separator',
  analytics('Battery on average', 'gauge', { measures: ['Sensors.averageBattery'] }, { min: 0, max: 100, unit: '%' }),
  analytics(
    'Battery of all sensors',
    'solidgauge',
    { measures: ['Sensors.averageBattery'] },
    { min: 0, max: 100, unit: '%', decimalPointResolution: 1 },
  ),
  analytics(
    'Alarms by site',
    'table',
    { measures: ['Alarms.count'], dimensions: ['Alarms.suborg_uuid', 'Alarms.severity'], filters: [openAlarms] },
    {},
    12,
  ),
  analytics(
    'Vibration energy by machine',
    'stack-line',
    { measures: ['Energy.average'], dimensions: ['Energy.machine', 'Energy.time'] },
    {},
    12,
  ),
  temperatures,
  readings(
    'Highest temperature a day',
    'column',
    { aggregation: { type: 'Max', duration: 1, span: 'Days' } },
    { singleYAxis: true },
  ),
  readings('Temperatures one below the other', 'stack-line', {
    aggregation: { type: 'Average', duration: 1, span: 'Hours' },
  }),
  plantHealth,
  healthTrend,
  severityAge,
  batteries,
  waterfall(3),
  alarmMap,
  { title: 'Weather', type: 'weather', chartType: 'forecast', query: { place: 'here' } },
  { title: 'Not set up yet', type: 'analytics', chartType: 'line' },
  analytics('Unknown drawing', 'sunburst', { measures: ['Alarms.count'] }),
];

/**
 * Asked for by each of the 20 widgets, so the dashboard as a whole asks for up to 100,000
 * readings.
 */
const manyReadings = 5000;

/** What a busy dashboard asks of a phone. */
export const manyLines = Array.from({ length: 20 }, (_, place): Widget => {
  // Every eighth sensor was never provisioned or left the plant.
  const deviceId = place + 1 + Math.floor(place / 7);
  // The ids run 1 to 7, 9 to 15 and 17 to 22: place 6 gives 6 + 1 + 0 = 7, and place 7 gives 7 + 1
  // + 1 = 9, whose datapoint is 913.
  const devices = [{ deviceId, datapoints: [{ dpid: deviceId * 100 + 13 }] }];
  const query = { type: 'device', data: { devices, recordCount: manyReadings } };
  // The title keeps the sample number, because itemsOf renumbers only the query.
  return { title: `Vibration energy ${deviceId}`, type: 'raw_data', chartType: 'line', query };
});
