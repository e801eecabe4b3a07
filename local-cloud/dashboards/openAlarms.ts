import { alarmsOf } from '../alarms/data';
import type { Alarm } from '../alarms/records';
import { isOwnedBy, placeOf } from '../organisation/find';

const open = ['NEW', 'ACK', 'IN_PROGRESS'];

/** Those that somebody has to look after, as the alarm list shows them. */
export function openAlarmsOf(slug: string): Alarm[] {
  const place = placeOf(slug);
  return [...alarmsOf(place.organisation.slug).values()].filter(
    alarm => open.includes(alarm.status) && isOwnedBy(place)(alarm),
  );
}
