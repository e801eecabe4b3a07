// How status and severity of an alarm have changed. Changes before the start are derived from its record; later ones
// are noted as they happen.
import { inWorld } from '../core/world';
import type { Alarm, AlarmStatus } from './records';

/** Times in seconds, as in the alarm's own record of its last change. */
type StateChange = { timestamp: number; name?: string; previous_state?: AlarmStatus; current_state: AlarmStatus };
type SeverityChange = { timestamp: number; previous_level?: string; current_level: string };
type Timeline = { state: StateChange[]; severity: SeverityChange[] };

const seconds = (timeMs: number) => Math.round(timeMs / 1000);

function beginningOf(alarm: Alarm): Timeline {
  const born = seconds(alarm.created);
  const { severity, status, state_modified_on: changed, state_modified_by_user_name: name } = alarm;
  const state: StateChange[] = [{ timestamp: born, current_state: 'NEW' }];
  if (status !== 'NEW' && changed)
    state.push({ timestamp: changed, ...(name && { name: `${name} ` }), previous_state: 'NEW', current_state: status });
  if (severity !== 'ALERT_FATAL') return { state, severity: [{ timestamp: born, current_level: severity }] };
  const rise = { timestamp: seconds(alarm.latest), previous_level: 'ALERT_ERROR', current_level: severity };
  return { state, severity: [{ timestamp: born, current_level: 'ALERT_ERROR' }, rise] };
}

const timelines = inWorld(() => new Map<number, Timeline>());

export function timelineOf(alarm: Alarm): Timeline {
  const known = timelines().get(alarm.alarm_id) ?? beginningOf(alarm);
  timelines().set(alarm.alarm_id, known);
  return known;
}
