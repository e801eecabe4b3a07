import type { AlarmRecord } from '@/core/records/alarm';
import { buildAssetList } from '@/features/device/assets/public';
import { sampleDevice, sampleGroup } from '@/test/sampleSite';
import { openAlarmsOf } from './alarmRows';
import { picturePathOf, toPhotoItems } from './photoItems';
import { sensorsOf, withBatteries } from './sensorRows';

test("a powertrain's open alarms are found by number, whichever way their sensors are written", () => {
  const alarm = (alarm_id: number, device_ids: unknown[], more = {}) =>
    ({ alarm_id, device_ids, severity: 'ALERT_ERROR', status: 'NEW', latest: alarm_id, ...more }) as AlarmRecord;
  const alarms = [
    alarm(1, ['17']),
    alarm(2, [null, 17]),
    alarm(3, [170]),
    alarm(4, [17], { severity: 'ALERT_LOW' }),
    alarm(5, [17], { status: 'FIXED' }),
  ];
  expect(openAlarmsOf(alarms, [17]).map(({ alarm_id }) => alarm_id)).toEqual([2, 1]);
});

test('the picture lies with the first part, never with one of a machine whose id begins alike', () => {
  const part = { is_asset: true };
  const assets = buildAssetList([sampleGroup(8, '5'), sampleGroup(2, '5.81', part), sampleGroup(3, '5.8', part)], []);
  expect(picturePathOf(assets, '5.8')).toBe('5.8.3');
  expect(picturePathOf(assets, '5.9')).toBe('5.9');
});

test('a photo without a name is saved under the time', () => {
  jest.spyOn(Date, 'now').mockReturnValue(1_700_000_000_900);
  const photo = { get_object_url: 'save', get_object_url_viewable: 'show', device_name: 'Motor', view: 'install' };
  expect(toPhotoItems([photo, { ...photo, name: 'a.png' }])).toEqual([
    { uri: 'show', imageName: 'Motor: install', downloadFileName: '1700000000.jpeg' },
    { uri: 'show', imageName: 'Motor: install', downloadFileName: 'a.png' },
  ]);
});

test('a battery that was just read goes before the record; a sensor without an answer stays as it is', () => {
  const devices = [
    sampleDevice(1),
    sampleDevice(2, '', { batt_remaining: 10 }),
    sampleDevice(3, '', { batt_remaining: 30 }),
  ];
  const rows = withBatteries(sensorsOf(devices, [2, 3]), 'SUCCESS', [{ device_id: 2, batt_remaining: 80 }]);
  expect(rows.map(({ id, batt_remaining }) => [id, batt_remaining])).toEqual([
    [2, 80],
    [3, 30],
  ]);
});
