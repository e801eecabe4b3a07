// Alarms that fit the alert levels of the sensors, and the history of solved ones.
import { assetsOf } from '../assets/data';
import type { AlertLevel, Device } from '../assets/records';
import { randomFrom } from '../core/ids';
import { inWorld, worldSize } from '../core/world';
import { organisations } from '../organisation/data';

export type Alarm = {
  alarm_id: number;
  name: string;
  alarm_type: 'ASSET' | 'SENSOR';
  status: string;
  severity: AlertLevel;
  created: number;
  latest: number;
  /** Seconds, unlike the two above. */
  state_modified_on: number | null;
  state_modified_by_user_name: string | null;
  occurrence_count: number;
  threshold_value: number;
  trigger_value: number;
  unit: string;
  device_ids: number[];
  event_ids: number[];
  suborg_uuid: string;
  anomaly: string;
  diagnosis: string;
  recommendation: string;
  analyst_diagnosis: string;
  analyst_recommendation: string;
  analyst_notes: string;
  closed_reason: string;
};

const findings: [anomaly: string, diagnosis: string, recommendation: string, unit: string][] = [
  ['High vibration', 'Bearing wear on the outer race', 'Plan a bearing change within two weeks', 'g'],
  ['Imbalance', 'Deposit on the impeller', 'Clean and balance the impeller', 'mm/s'],
  ['High temperature', 'Lack of lubrication', 'Check oil level and pump', '°C'],
  ['Misalignment', 'Coupling out of line', 'Align the coupling', 'mm/s'],
];

const DAY = 86_400_000;
const active = ['NEW', 'ACK', 'IN_PROGRESS', 'NEW', 'REVIEW'];
const solved = ['FIXED', 'FALSE', 'FIXED'];

function makeAlarm(id: number, device: Device, severity: AlertLevel, status: string, random: () => number): Alarm {
  const [anomaly, diagnosis, recommendation, unit] = findings[id % findings.length]!;
  const latest = Math.round(Date.now() - random() * (solved.includes(status) ? 80 : 3) * DAY);
  const threshold = Math.round(random() * 50) / 10 + 1;
  const isHandled = status !== 'NEW' && status !== 'REVIEW';
  return {
    alarm_id: id,
    name: `${anomaly}: ${device.name}`,
    alarm_type: device.sensor_alert_level === 'ALERT_NONE' ? 'ASSET' : 'SENSOR',
    status,
    severity,
    created: latest - Math.round(random() * 5 * DAY),
    latest,
    state_modified_on: isHandled ? Math.round(latest / 1000) : null,
    state_modified_by_user_name: isHandled ? 'Ada Admin' : null,
    occurrence_count: 1 + Math.floor(random() * 12),
    threshold_value: threshold,
    trigger_value: Math.round(threshold * 13) / 10,
    unit,
    device_ids: [device.id],
    event_ids: [],
    suborg_uuid: device.suborg_uuid,
    anomaly,
    diagnosis,
    recommendation,
    analyst_diagnosis: '',
    analyst_recommendation: '',
    analyst_notes: '',
    closed_reason: solved.includes(status) ? 'Part replaced during the stop' : '',
  };
}

function makeAlarms(slug: string, history: number): Map<number, Alarm> {
  const random = randomFrom(3);
  const firstId = slug === 'acme' ? 1 : slug === 'beta' ? 20_001 : 30_001;
  const devices = [...assetsOf(slug).devices.values()];
  const alarms = devices
    .filter(({ alert_level }) => alert_level !== 'ALERT_NONE')
    .map((device, index) =>
      makeAlarm(firstId + index, device, device.alert_level, active[index % active.length]!, random),
    );
  const severities: AlertLevel[] = ['ALERT_WARNING', 'ALERT_ERROR', 'ALERT_FATAL'];
  while (devices.length > 0 && alarms.length < history) {
    const index = alarms.length;
    alarms.push(
      makeAlarm(
        firstId + index,
        devices[(index * 7) % devices.length]!,
        severities[index % 3]!,
        solved[index % 3]!,
        random,
      ),
    );
  }
  return new Map(alarms.map(alarm => [alarm.alarm_id, alarm]));
}

const lists = inWorld(
  () =>
    new Map(
      organisations().map(({ slug }) => [
        slug,
        makeAlarms(slug, slug !== 'acme' ? 4 : worldSize() === 'large' ? 5000 : 40),
      ]),
    ),
);

export const alarmsOf = (organisationSlug: string): Map<number, Alarm> =>
  lists().get(organisationSlug) ?? new Map<number, Alarm>();
