// Which alarms a caller asks for.
import { notFound } from '../core/errors';
import { isOwnedBy, placeOf } from '../organisation/find';
import { alarmsOf } from './data';
import { type Alarm, isClosed } from './records';

export function ownedAlarms(slug: string): Alarm[] {
  const place = placeOf(slug);
  return [...alarmsOf(place.organisation.slug).values()].filter(isOwnedBy(place));
}

export function alarmOf(slug: string, id: number | string): Alarm {
  const place = placeOf(slug);
  const alarm = alarmsOf(place.organisation.slug).get(Number(id));
  if (!alarm || !isOwnedBy(place)(alarm)) throw notFound(`Alarm ${id}`);
  return alarm;
}

/** `states=NEW,ACK`: a value that isn't given asks for everything, an empty one for nothing. */
const among = (query: URLSearchParams, name: string) => {
  const text = query.get(name);
  const values = text === null ? undefined : new Set(text.split(','));
  return (value: string | number) => values?.has(String(value)) ?? true;
};

export function isAsked(query: URLSearchParams) {
  const isType = among(query, 'alarm_type');
  const isState = among(query, 'states');
  const isSeverity = among(query, 'severity');
  const isId = among(query, 'alarm_ids');
  return (alarm: Alarm) =>
    isType(alarm.alarm_type) && isState(alarm.status) && isSeverity(alarm.severity) && isId(alarm.alarm_id);
}

/** An export names its alarms, or a time in which alarms were solved. */
export function isExported(query: URLSearchParams) {
  if (query.has('alarm_ids')) return isAsked(query);
  const [start, end] = [Number(query.get('start') ?? 0), Number(query.get('end') ?? Infinity)];
  return (alarm: Alarm) => isClosed(alarm) && alarm.latest >= start && alarm.latest <= end;
}
