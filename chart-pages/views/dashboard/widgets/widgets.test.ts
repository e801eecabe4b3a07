import { readPlaces } from '../map/places';
import { batteryReport } from './batteryReport';
import { cellText, columnsOf, isAlarmRow, organisationNames, pressedRow } from './tableRecord';

test('a table names organisations, leaves hidden columns out and hands on field names without points', () => {
  const record = {
    tableColumns: [
      { key: 'Alarm.suborg_uuid', dataIndex: 'Alarm.suborg_uuid', title: 'Site' },
      { key: 'id', dataIndex: 'id', title: 'Id' },
    ],
    hiddenColumnIds: ['id'],
    subOrgList: [
      { uuid: 'u1', name: 'North' },
      { uuid: 'u0', name: '_phantom' },
    ],
    parentOrgName: 'Acme',
  };
  const columns = columnsOf(record);
  expect(columns.map(({ title }) => title)).toEqual(['Site']);
  const names = organisationNames(record);
  expect(['u1', 'u0', 'u9', null].map(uuid => cellText({ 'Alarm.suborg_uuid': uuid }, columns[0]!, names))).toEqual([
    'North',
    'Acme',
    'u9',
    '--',
  ]);
  const row = pressedRow({ 'assetActiveAlarmAge.activeAlarmLevel': 'ALERT_FATAL' });
  expect([isAlarmRow(row), isAlarmRow({ total: 1 })]).toEqual([true, false]);
});

test('a table says times, small figures and columns without a name as people would', () => {
  const columns = columnsOf({
    tableColumns: [
      { key: 'Alarms.created.week', shortTitle: 'Created', type: 'time' },
      { key: 'energy_average', title: 'energy_average', type: 'number' },
    ],
  });
  const row = { 'Alarms.created.week': '2026-12-14T00:00:00.000', energy_average: '0.00421374' };
  expect(columns.map(column => [column.title, cellText(row, column, new Map())])).toEqual([
    ['Created', '14 Dec 26'],
    ['Energy average', '0.004214'],
  ]);
});

test('the battery report quotes what would break a line and defuses formulas', () => {
  const lines = batteryReport([
    { device_id: 1, device_name: 'Pump "4", north', batt_remaining: 2.5, bat_accu_dpid: 9 },
    { device_id: 2, device_name: '=HYPERLINK("http://x")', batt_remaining: -1, bat_accu_dpid: 9, site_name: 'North' },
  ]).split('\r\n');
  expect(lines).toEqual([
    'Device,Device ID,Battery remaining (%),Site name',
    '"Pump ""4"", north",1,2.5,',
    `"'=HYPERLINK(""http://x"")",2,-1,North`,
  ]);
  expect(batteryReport([])).toBe('');
});

test('devices without a location, or with one that is none, have no place on the map', () => {
  const entry = (location: unknown) => ({ location, alarmInfo: { name: 'x', radius: 20 } });
  const data = {
    mapChartAlarmData: {
      ALERT_NONE: [entry(undefined), entry({ lat: 95, long: 3 }), entry({ lat: 0, long: 0 })],
      ALERT_FATAL: [entry({ lat: 1, long: 2 })],
    },
  };
  expect(readPlaces(data).map(({ lat, severity }) => [lat, severity])).toEqual([
    [0, 'ALERT_NONE'],
    [1, 'ALERT_FATAL'],
  ]);
});
