// Widgets that set several series beside each other.
import { analytics, type Widget } from './sampleItems';

/**
 * The id of a datapoint is its sensor's number times 100 plus its own number: sensor 2 with number
 * 14 gives 214. Numbers must stay below 100, or the id would fall into the range of the next
 * sensor.
 */
const datapoints = (deviceId: number, numbers: readonly number[]) => ({
  deviceId,
  datapoints: numbers.map(number => ({ dpid: deviceId * 100 + number })),
});

/**
 * Leaving out the settings is fine: itemsOf puts an empty object in their place.
 */
const readings = (title: string, devices: object[], settings?: object): Widget => ({
  title,
  type: 'raw_data',
  chartType: 'line',
  query: { type: 'device', data: { devices, duration: { count: 7, unit: 'days' } } },
  settings,
  width: 12,
});

/**
 * For sensor 1 these give the datapoints 113, 114 and 116.
 */
const [energy, surface, humidity] = [13, 14, 16];
/**
 * Several widgets share this object. That does no harm, because itemsOf copies each query before
 * it renumbers the sensors in it.
 */
const byWeek = { dimension: 'Alarms.created', granularity: 'week', dateRange: 'last 90 days' };
const bySeverity = { dimensions: ['Alarms.severity'], timeDimensions: [byWeek] };

/**
 * Sensors are numbered from 1 here, whatever the organisation; itemsOf moves them to its own. The
 * order of the list is the order of the layout, and the last widget names no width, so it takes 6
 * of the 12 columns.
 */
export const comparisons: Widget[] = [
  readings(
    'Vibration of three machines',
    [1, 2, 5].map(id => datapoints(id, [energy])),
  ),
  readings('Vibration, heat and humidity', [datapoints(1, [energy, surface, humidity])]),
  readings('Everything that a sensor measures', [datapoints(1, [energy, surface, humidity, 19, 20, 21, 22])]),
  readings('Vibration and heat of two machines', [datapoints(1, [energy, surface]), datapoints(2, [energy, surface])]),
  analytics('Alarms of each severity', 'line', { measures: ['Alarms.count'], ...bySeverity }, {}, 12),
  analytics(
    'Number and age of each severity',
    'column',
    { measures: ['Alarms.count', 'Alarms.averageAge'], ...bySeverity },
    {},
    12,
  ),
  analytics(
    'Energy of each machine',
    'area',
    {
      measures: ['Energy.average'],
      dimensions: ['Energy.machine'],
      timeDimensions: [{ dimension: 'Energy.time', granularity: 'day', dateRange: 'last 30 days' }],
    },
    {},
    12,
  ),
  analytics(
    'Sensors and their battery',
    'bar',
    { measures: ['Sensors.count', 'Sensors.averageBattery', 'Sensors.batteryLevel'], dimensions: ['Sensors.type'] },
    {},
    12,
  ),
  analytics(
    'Alarms of each site',
    'bar',
    { measures: ['Alarms.count'], dimensions: ['Alarms.suborg_uuid', 'Alarms.severity'] },
    {},
    12,
  ),
  analytics('Shares of the sites', 'donut', { measures: ['Alarms.count'], dimensions: ['Alarms.suborg_uuid'] }, {}, 12),
  analytics('Alarms week by week', 'table', { measures: ['Alarms.count'], timeDimensions: [byWeek] }, {}, 12),
  analytics('Energy on average', 'number', { measures: ['Energy.average'] }),
];
