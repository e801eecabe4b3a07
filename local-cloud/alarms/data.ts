// Alarms that fit the alert levels of the sensors, and the history of solved ones.
import { lastEventBefore } from '../analysis/machine';
import { assetsOf } from '../assets/data';
import type { AlertLevel, Device } from '../assets/records';
import { randomFrom } from '../core/ids';
import { inWorld, worldSize } from '../core/world';
import { organisations } from '../organisation/data';
import { findingOf, wayOut } from './findings';
import { type Alarm, type AlarmKind, type AlarmStatus, closedStatuses } from './records';

const dayMs = 86_400_000;
const levels: Alarm['severity'][] = ['ALERT_FATAL', 'ALERT_ERROR', 'ALERT_WARNING', 'ALERT_LOW'];
const activeStatuses: AlarmStatus[] = ['NEW', 'ACK', 'REVIEW', 'IN_PROGRESS', 'NEW', 'REVIEW'];
const people = ['Ada Admin', 'Sam Super', null, 'Ivo Installer'];

/** Where alarms begin, and how the reading that raised them compares: a battery is low below its limit. */
const limits: Partial<Record<string, { from: number; span: number; excess: number }>> = {
  degreeC: { from: 65, span: 20, excess: 1.1 },
  percent: { from: 10, span: 5, excess: 0.7 },
  'inches/second': { from: 0.4, span: 0.6, excess: 1.3 },
  'inches/second^2': { from: 30, span: 30, excess: 1.3 },
};
const limitOfVibration = { from: 1, span: 5, excess: 1.3 };

type Draft = Pick<Alarm, 'alarm_id' | 'alarm_type' | 'severity' | 'status'>;

/** New alarms were never changed; some services leave the fields out, others say null. */
function changeOf({ alarm_id, status }: Draft, latest: number) {
  if (status === 'NEW') return alarm_id % 2 === 0 ? {} : { state_modified_on: null, state_modified_by_user_name: null };
  return {
    state_modified_on: Math.round(latest / 1000) + 1800,
    state_modified_by_user_name: status === 'REVIEW' ? null : people[alarm_id % people.length],
  };
}

function makeAlarm(slug: string, device: Device, draft: Draft, random: () => number): Alarm {
  const { alarm_id: id, alarm_type } = draft;
  const finding = findingOf(alarm_type, id, device.id);
  const { unit } = finding;
  const isSolved = closedStatuses.includes(draft.status);
  const latest = Math.round(Date.now() - (0.05 + random() * (isSolved ? 80 : 3)) * dayMs);
  const { from, span, excess } = limits[unit ?? ''] ?? limitOfVibration;
  const threshold = Math.round((from + random() * span) * 10) / 10;
  const event = lastEventBefore(latest);
  return {
    ...draft,
    name: `${finding.anomaly}: ${device.name}`,
    created: latest - Math.round(random() * 5 * dayMs),
    latest,
    ...changeOf(draft, latest),
    occurrence_count: id % 9 === 5 ? null : 1 + Math.floor(random() * 12),
    threshold_value: unit === null ? null : threshold,
    trigger_value: unit === null ? null : Math.round(threshold * excess * 10) / 10,
    // In some alarms one of the sensors no longer exists.
    device_ids: id % 7 === 3 ? [null, device.id] : [device.id],
    event_ids: alarm_type === 'SENSOR' ? [] : id % 5 === 3 ? [null, event] : [event],
    suborg_uuid: device.suborg_uuid,
    ...wayOut(id, slug, device, latest),
    ...finding,
    analyst_diagnosis: '',
    analyst_recommendation: '',
    analyst_notes: id % 6 === 0 ? 'Seen on the sister machine last year.' : '',
    closed_reason: isSolved && id % 4 !== 0 ? 'Part replaced during the stop' : '',
  };
}

/** A sensor's level is that of its worst alarm; the others are as bad or milder. */
function openAlarmsOf(device: Device, count: number): Pick<Draft, 'alarm_type' | 'severity'>[] {
  const from = (level: AlertLevel, alarm_type: AlarmKind, length: number) =>
    Array.from({ length }, (_, place) => ({
      alarm_type,
      severity: levels[Math.min(levels.indexOf(level) + (place % 3), 2)]!,
    }));
  const ofSensor = device.sensor_alert_level === 'ALERT_NONE' ? [] : from(device.sensor_alert_level, 'SENSOR', 2);
  return [...from(device.alert_level, 'ASSET', count), ...ofSensor];
}

/**
 * Only staff see alarms in review. So the worst alarm of each kind, which gives the sensor its level, is never in review:
 * everybody finds the alarm that explains the level.
 */
function statusesOf(drafts: Pick<Draft, 'alarm_type'>[], turn: number): AlarmStatus[] {
  const statuses = drafts.map((_, place) => activeStatuses[(turn + place) % activeStatuses.length]!);
  for (const worst of [0, drafts.findIndex(({ alarm_type }) => alarm_type === 'SENSOR')]) {
    const [own, next] = [statuses[worst], statuses[worst + 1]];
    if (own === 'REVIEW' && next) statuses.splice(worst, 2, next, own);
  }
  return statuses;
}

/**
 * In the large world the app lists 5,000 open alarms. Alarms in review and low ones come on top, since it doesn't list
 * them.
 */
function makeAlarms(slug: string): Map<number, Alarm> {
  const random = randomFrom(3);
  const firstId = slug === 'acme' ? 1 : slug === 'beta' ? 20_001 : 30_001;
  const isLarge = slug === 'acme' && worldSize() === 'large';
  const devices = [...assetsOf(slug).devices.values()];
  const alarms: Alarm[] = [];
  const add = (device: Device, draft: Omit<Draft, 'alarm_id'>) =>
    alarms.push(makeAlarm(slug, device, { ...draft, alarm_id: firstId + alarms.length }, random));

  const loud = devices.filter(({ alert_level }) => alert_level !== 'ALERT_NONE');
  const each = isLarge ? Math.ceil(8300 / loud.length) : 3;
  for (const device of loud) {
    const drafts = openAlarmsOf(device, each);
    const statuses = statusesOf(drafts, alarms.length);
    for (const [place, draft] of drafts.entries()) {
      const isWorst = draft.alarm_type !== drafts[place - 1]?.alarm_type;
      const severity = !isWorst && alarms.length % 11 === 4 ? 'ALERT_LOW' : draft.severity;
      add(device, { ...draft, severity, status: statuses[place]! });
    }
  }
  const history = Math.min(devices.length * 4, isLarge ? 500 : 24);
  for (let index = 0; index < history; index += 1) {
    add(devices[(index * 7) % devices.length]!, {
      alarm_type: index % 6 === 5 ? 'SENSOR' : 'ASSET',
      severity: levels[index % 3]!,
      status: index % 3 === 1 ? 'FALSE' : 'FIXED',
    });
  }
  return new Map(alarms.map(alarm => [alarm.alarm_id, alarm]));
}

const lists = inWorld(() => new Map(organisations().map(({ slug }) => [slug, makeAlarms(slug)])));

export const alarmsOf = (organisationSlug: string): Map<number, Alarm> =>
  lists().get(organisationSlug) ?? new Map<number, Alarm>();

/** A sensor reports something new. */
export function raiseAlarm(slug: string, device: Device, draft: Partial<Omit<Draft, 'alarm_id'> & { name: string }>) {
  const alarms = alarmsOf(slug);
  const alarm_id = 1 + [...alarms.keys()].reduce((highest, id) => Math.max(highest, id), 0);
  const { name, alarm_type = 'ASSET', severity = 'ALERT_FATAL', status = 'NEW' } = draft;
  const made = makeAlarm(slug, device, { alarm_id, alarm_type, severity, status }, Math.random);
  const now = Date.now();
  const alarm = { ...made, ...(name && { name }), created: now, latest: now, occurrence_count: 1 };
  alarms.set(alarm_id, alarm);
  return alarm;
}
