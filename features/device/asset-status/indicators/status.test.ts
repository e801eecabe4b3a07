/*
 * Checks the lines of the severity menu without rendering it: severityItems is called with plain
 * levels. The table covers the titles under the default key, the last test the level and keys that
 * each line hands on to the alarm list.
 */
import { AlertKey } from '@/core/records/alertKeys';
import { severityItems } from './severityItems';

// ALERT_LOW has a colour but no word: the colour brings the sensor line, and the missing word
// makes its title Unknown.
test.each<[string, Parameters<typeof severityItems>[0], string[]]>([
  [
    'a sensor with both kinds of alarms',
    { alert_level: 'ALERT_FATAL', sensor_alert_level: 'ALERT_WARNING' },
    ['Asset Severity -  Critical', 'Sensor Severity -  Moderate'],
  ],
  [
    'a level without a word of its own',
    { alert_level: 'ALERT_LOW', sensor_alert_level: 'ALERT_LOW' },
    ['Asset Severity -  Unknown', 'Sensor Severity -  Unknown'],
  ],
  [
    'an asset without alarms',
    { alert_level: 'ALERT_NONE', sensor_alert_level: 'ALERT_NONE' },
    ['Asset Severity -  No Alarms'],
  ],
  ['a group whose levels are still on their way', {}, ['Asset Severity -  Unknown']],
])('the severity menu of %s', (_, levels, expected) => {
  expect(severityItems(levels, AlertKey.DEFAULT).map(({ title }) => title)).toEqual(expected);
});

test('each line leads to its own kind of alarms', () => {
  // All three levels differ, so a line that read the wrong key would show: under AlertKey.ASSET
  // the first must say ALERT_NONE, not ALERT_FATAL.
  const levels = {
    alert_level: 'ALERT_FATAL',
    asset_alert_level: 'ALERT_NONE',
    sensor_alert_level: 'ALERT_ERROR',
  } as const;
  expect(severityItems(levels, AlertKey.ASSET)).toMatchObject([
    { level: 'ALERT_NONE', alertKey: 'asset_alert_level', alarmTypeKey: 'ASSET' },
    { level: 'ALERT_ERROR', alertKey: 'sensor_alert_level', alarmTypeKey: 'SENSOR' },
  ]);
});
