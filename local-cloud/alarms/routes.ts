// Alarms of the device service: list, counts, export, and what the asset image shows.
import { sendMail } from '../core/mails';
import { serviceLink } from '../core/address';
import { route, type Route } from '../core/route';
import { isOwnedBy, placeOf } from '../organisation/find';
import { alarmsOf, type Alarm } from './data';
import { deliverExport } from './exportFile';

const view = { right: 'view alarms' };
const severities = ['ALERT_FATAL', 'ALERT_ERROR', 'ALERT_WARNING'] as const;

function owned(slug: string): Alarm[] {
  const place = placeOf(slug);
  return [...alarmsOf(place.organisation.slug).values()].filter(isOwnedBy(place));
}

/** `states=NEW,ACK`: a value that isn't given asks for everything. */
function isAsked(query: URLSearchParams) {
  const among = (name: string) => {
    const values = query.get(name)?.split(',');
    return (value: string) => !values || values.includes(value);
  };
  const [byType, byState, bySeverity, byId] = [
    among('alarm_type'),
    among('states'),
    among('severity'),
    among('alarm_ids'),
  ];
  return (alarm: Alarm) =>
    byType(alarm.alarm_type) && byState(alarm.status) && bySeverity(alarm.severity) && byId(String(alarm.alarm_id));
}

const isOpen = ({ status }: Alarm) => ['NEW', 'ACK', 'IN_PROGRESS'].includes(status);

function inRange(query: URLSearchParams) {
  const start = Number(query.get('start') ?? 0);
  const end = Number(query.get('end') ?? Infinity);
  return ({ latest }: Alarm) => latest >= start && latest <= end;
}

export const routes: Route[] = [
  route(
    'device',
    'GET',
    'orgs/:slug/device_alarms',
    ({ params, query }) => {
      const found = owned(params.slug).filter(isAsked(query));
      if (query.get('severity_count') !== 'true') return { results: found };
      return severities.map(severity => ({
        [severity]: found.filter(alarm => isOpen(alarm) && alarm.severity === severity).length,
      }));
    },
    view,
  ),
  route(
    'device',
    'GET',
    'orgs/:slug/device_alarms/export',
    ({ params, query, caller }) => {
      const alarms = owned(params.slug).filter(isAsked(query)).filter(inRange(query));
      const recipients = query.get('email')?.split(',').filter(Boolean);
      if (!recipients) deliverExport(params.slug, caller.email, alarms);
      for (const recipient of recipients ?? [])
        sendMail(recipient, `Export of ${alarms.length} alarms`, [serviceLink('control/')]);
      return { message: 'The export is being prepared' };
    },
    view,
  ),
];
