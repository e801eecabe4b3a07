/*
 * Checks which tab the details open on: a known title wins over outside data, and an unknown one
 * falls back to the dashboard.
 */
import { firstTab } from './tabs';

test.each([
  ['a sensor at first', {}, 'sensorDashboard'],
  ['one whose data comes from outside', { isExtDevice: ['scada'] }, 'deviceData'],
  ['one without outside sources', { isExtDevice: [] }, 'sensorDashboard'],
  ['a link to a tab', { tabName: 'Activity Logs', isExtDevice: 'scada' }, 'deviceLogs'],
  ['a link to a tab that there is no more', { tabName: 'Weather' }, 'sensorDashboard'],
])('%s (%j) opens on %s', (_, params, tab) => expect(firstTab(params)).toBe(tab));
