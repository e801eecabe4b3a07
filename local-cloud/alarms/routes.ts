// Alarms of the device service: list, counts, marking, notes, export.
import { serviceLink } from '../core/address';
import { sendMail } from '../core/mails';
import { type Call, route, type Route } from '../core/route';
import { changeStatus, raise } from './changes';
import { deliverExport } from './exportFile';
import { alarmOf, isAsked, isExported, ownedAlarms } from './find';
import { addNote, listNotes } from './notes';
import { isOpen, recordOf } from './records';
import { timelineOf } from './timeline';

const view = { right: 'view alarms' };
const update = { right: 'update alarms' };
const counted = ['ALERT_FATAL', 'ALERT_ERROR', 'ALERT_WARNING', 'ALERT_LOW'] as const;

type ListCall = Call<'orgs/:slug/device_alarms'>;

function listAlarms({ params, query }: ListCall) {
  const found = ownedAlarms(params.slug).filter(isAsked(query));
  if (query.get('severity_count') !== 'true')
    return { results: found.map(alarm => recordOf(alarm, query.get('no_diagnosis') !== 'True')) };
  return counted.map(severity => ({
    [severity]: found.filter(alarm => isOpen(alarm) && alarm.severity === severity).length,
  }));
}

function exportAlarms({ params, query, caller }: ListCall) {
  const alarms = ownedAlarms(params.slug).filter(isExported(query));
  const recipients = query.get('email')?.split(',').filter(Boolean);
  if (!recipients) deliverExport(params.slug, caller.email, alarms);
  for (const recipient of recipients ?? [])
    sendMail(recipient, `Export of ${alarms.length} alarms`, [serviceLink('control/')]);
  return { message: 'The export is being prepared' };
}

export const routes: Route[] = [
  route('device', 'GET', 'orgs/:slug/device_alarms', listAlarms, view),
  route(
    'device',
    'PUT',
    'orgs/:slug/device_alarms',
    ({ params, caller, body }) => changeStatus(params.slug, caller.email, body),
    update,
  ),
  route('control', 'POST', 'alarms', ({ body }) => raise(body), { open: true }),
  route('device', 'GET', 'orgs/:slug/device_alarms/export', exportAlarms, view),
  route(
    'device',
    'GET',
    'orgs/:slug/device_alarms/:id/state_severity_timeline',
    ({ params }) => timelineOf(alarmOf(params.slug, params.id)),
    view,
  ),
  route(
    'device',
    'GET',
    'orgs/:slug/alarm_notes/:id',
    ({ params }) => listNotes(params.slug, alarmOf(params.slug, params.id)),
    view,
  ),
  route(
    'device',
    'POST',
    'orgs/:slug/alarm_notes/:id',
    ({ params, caller, body }) => addNote(params.slug, alarmOf(params.slug, params.id), caller.email, body),
    view,
  ),
];
