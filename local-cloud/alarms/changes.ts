// Moves alarms to another status and tells everybody who has them on screen.
import { broadcast } from '../core/channels';
import { invalid } from '../core/errors';
import { number, numbers, text, textOr } from '../core/fields';
import { sensorOf } from '../assets/data';
import { audience, memberByEmail, placeOf } from '../organisation/find';
import { raiseAlarm } from './data';
import { alarmOf } from './find';
import { letLevelsFollow } from './levels';
import { type Alarm, type AlarmStatus, closedStatuses, isClosed, openStatuses, recordOf } from './records';
import { timelineOf } from './timeline';

const settable = [...openStatuses, ...closedStatuses];

function statusIn(body: unknown): AlarmStatus {
  const wanted = text(body, 'alarm_status');
  const status = settable.find(known => known === wanted);
  if (!status) throw invalid(`An alarm can't become ${wanted}`);
  return status;
}

/** Texts that aren't given stay as they are. */
const textsIn = (body: unknown, alarm: Alarm) => ({
  closed_reason: textOr(body, 'repair_summary', alarm.closed_reason),
  analyst_diagnosis: textOr(body, 'analyst_diagnosis', alarm.analyst_diagnosis),
  analyst_recommendation: textOr(body, 'analyst_recommendation', alarm.analyst_recommendation),
  analyst_notes: textOr(body, 'analyst_notes', alarm.analyst_notes),
});

/** An open alarm that is closed leaves the open ones: clients learn of it as of a deletion. */
function tellAlarms(slug: string, action: 'add' | 'update', alarms: Alarm[]) {
  const { organisation } = placeOf(slug);
  const told = new Map<string, { suborg: string; action: 'add' | 'update' | 'delete'; alarms: object[] }>();
  for (const alarm of alarms) {
    const group = { suborg: alarm.suborg_uuid, action: isClosed(alarm) ? ('delete' as const) : action, alarms: [] };
    const key = `${group.suborg} ${group.action}`;
    if (!told.has(key)) told.set(key, group);
    told.get(key)!.alarms.push(recordOf(alarm, false));
  }
  for (const group of told.values()) {
    const payload = { alarms: group.alarms };
    broadcast(audience(organisation, group.suborg), { module: 'alarms-list', action: group.action, payload });
  }
}

export function changeStatus(slug: string, email: string, body: unknown) {
  const status = statusIn(body);
  const alarms = numbers(body, 'alarm_ids').map(id => alarmOf(slug, id));
  const member = memberByEmail(placeOf(slug).organisation, email);
  const name = member ? `${member.first_name} ${member.last_name}` : email;
  const timestamp = Math.round(Date.now() / 1000);
  for (const alarm of alarms) {
    timelineOf(alarm).state.push({ timestamp, name, previous_state: alarm.status, current_state: status });
    const change = { status, state_modified_on: timestamp, state_modified_by_user_name: name };
    Object.assign(alarm, textsIn(body, alarm), change);
  }
  tellAlarms(slug, 'update', alarms);
  letLevelsFollow(placeOf(slug).organisation, alarms);
  return { message: `${alarms.length} alarms updated` };
}

/** For tests and people: a sensor reports something new, as the cloud would notice it. */
export function raise(body: unknown) {
  const slug = textOr(body, 'slug', 'acme');
  const kind = textOr(body, 'alarm_type', 'ASSET');
  if (kind !== 'ASSET' && kind !== 'SENSOR') throw invalid('alarm_type must be ASSET or SENSOR');
  const sensor = sensorOf(slug, number(body, 'device_id'));
  const alarm = raiseAlarm(slug, sensor, { alarm_type: kind, name: textOr(body, 'name', undefined) });
  tellAlarms(slug, 'add', [alarm]);
  letLevelsFollow(placeOf(slug).organisation, [alarm]);
  return recordOf(alarm);
}
