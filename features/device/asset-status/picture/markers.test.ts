/*
 * Checks the rules behind a machine's picture as plain functions, without drawing a screen. Alarms
 * come from a small local builder, sensors and groups from the shared samples, and each test hands
 * them straight to the function it is about. The table at the end runs one pair of states through
 * the picture, colour and sign functions and joins the results into a short text, so a row reads
 * like what the user sees.
 */
import { Colors } from '@/components/theme/Colors';
import type { AssetAlarm } from '@/features/device/asset-status/alarmData/alarmData';
import { sampleDevice, sampleGroup } from '@/test/sampleSite';
import { buildAssetList } from '@/features/device/assets/public';
import type { AlertLevel, ProvisioningStatus } from '@/core/records/device';
import { alarmTextsOf, topAlarm } from './alarmTexts';
import { markerColor, markerPicture, markerSign } from './markerLooks';
import { findMarkedDevice, readMarkerPlaces } from './markers';

/**
 * The default status is open, so a test names only what it depends on; `more` is spread last and
 * can override it.
 */
const alarm = (created: number, severity: AlertLevel, more: Partial<AssetAlarm> = {}): AssetAlarm => ({
  created,
  severity,
  status: 'NEW',
  device_ids: [],
  ...more,
});

test('the top alarm is the newest of the worst, and never one in review', () => {
  const oldFatal = alarm(1, 'ALERT_FATAL');
  const newFatal = alarm(5, 'ALERT_FATAL');
  const reviewed = alarm(9, 'ALERT_FATAL', { status: 'REVIEW' });
  const warning = alarm(20, 'ALERT_WARNING');
  // Severity goes before age: the warning of 20 loses to the fatal ones, and of those 9 is in
  // review, so 5 beats 1.
  expect(topAlarm([warning, oldFatal, reviewed, newFatal])).toBe(newFatal);
  expect(topAlarm([reviewed, warning])).toBe(warning);
  expect(topAlarm([reviewed])).toBeUndefined();
});

test("an analyst's words, once written, replace the machine's; a quiet sensor has none", () => {
  const alarms = [
    alarm(1, 'ALERT_ERROR', {
      anomaly: 'Imbalance',
      diagnosis: 'Rotor',
      analyst_diagnosis: 'Bent shaft',
      recommendation: 'Balance',
      analyst_recommendation: '',
    }),
  ];
  // The empty analyst recommendation has to give way to the machine's, which works with `||` and
  // would fail with `??`.
  expect(alarmTextsOf({ alert_level: 'ALERT_LOW' }, alarms)).toEqual({
    anomaly: 'Imbalance',
    diagnosis: 'Bent shaft',
    recommendation: 'Balance',
  });
  expect(alarmTextsOf({ alert_level: 'ALERT_NONE' }, alarms)).toEqual({
    anomaly: '',
    diagnosis: '',
    recommendation: '',
  });
  // A missing alarm list counts as an empty one, whatever the level says.
  expect(alarmTextsOf({ alert_level: 'ALERT_FATAL' }, undefined)).toEqual({
    anomaly: '',
    diagnosis: '',
    recommendation: '',
  });
});

test('the marker file: labels are skipped, and anything else than a list of markers is refused', () => {
  const place = { sensor_id: 7, left: 50, top: 25 };
  // The null entry matters: using `in` on it would throw if the record check didn't come first.
  expect(readMarkerPlaces({ markers: [{ text: 'Motor', left: 1, top: 1 }, place, null] })).toEqual([place]);
  for (const file of [null, [], {}, { markers: 'none' }]) expect(() => readMarkerPlaces(file)).toThrow(/./);
});

test('a marker belongs to the sensor of that number: not to a group, and not to a like text', () => {
  const nodes = buildAssetList([sampleGroup(7)], [sampleDevice(8, '7')]);
  expect(findMarkedDevice(nodes, 8)?.name).toBe('Sensor 8');
  // Ids are compared strictly, so the text '8' doesn't find the sensor 8.
  expect(findMarkedDevice(nodes, '8')).toBeUndefined();
  expect(findMarkedDevice(nodes, '7')).toBeUndefined();
});

test.each<[AlertLevel, ProvisioningStatus, string]>([
  ['ALERT_ERROR', 'PROVISIONED', 'high drop'],
  ['ALERT_WARNING', 'DE-PROVISIONED', 'moderate drop'],
  ['ALERT_LOW', 'PROVISIONED', 'white drop'],
  ['ALERT_NONE', 'PROVISIONED', 'green drop'],
  ['ALERT_NONE', 'PROV-FAILED', 'red drop, cross'],
  ['ALERT_ERROR', 'PROV-FAILED', 'high drop'],
  ['ALERT_NONE', 'PROV-IN-PROGRESS', 'amber drop, green refresh'],
  ['ALERT_WARNING', 'PROV-INITIATED', 'moderate drop, amber refresh'],
  ['ALERT_ERROR', 'DE-PROVISIONED', 'picture'],
  ['ALERT_NONE', 'NEVER-PROVISIONED', 'picture'],
])('%s and %s look like: %s', (alert_level, provisioning_status, expected) => {
  const names = new Map<string, string>([
    [Colors.alertHigh, 'high'],
    [Colors.alertModerate, 'moderate'],
    [Colors.alertCritical, 'red'],
    [Colors.success, 'green'],
    [Colors.warning, 'amber'],
    [Colors.background, 'white'],
  ]);
  const status = { alert_level, provisioning_status };
  const sign = markerSign(status);
  const signText = sign && (sign.kind === 'cross' ? ', cross' : `, ${names.get(sign.color)} refresh`);
  // A named picture replaces the drop as a whole, so colour and sign count only without one.
  expect(markerPicture(status) ? 'picture' : `${names.get(markerColor(status))} drop${signText ?? ''}`).toBe(expected);
});
