// The file of exported alarms. It is made after the request was answered; a message tells where it is.
import { broadcast } from '../core/channels';
import { storeFile } from '../core/files';
import { signedLink } from '../core/signedLinks';
import type { Alarm } from './records';

const columns = ['alarm_id', 'name', 'severity', 'status', 'created', 'latest', 'diagnosis', 'recommendation'] as const;

/** A text that begins like a formula would be run by a spreadsheet. */
const cell = (value: string | number) =>
  `"${String(value)
    .replace(/^[=+\-@]/, "'$&")
    .replaceAll('"', '""')}"`;

const toCsv = (alarms: Alarm[]) =>
  [columns.join(','), ...alarms.map(alarm => columns.map(column => cell(alarm[column])).join(','))].join('\n');

export function deliverExport(slug: string, email: string, alarms: Alarm[]) {
  const name = `exports/Alarms ${new Date().toISOString().slice(0, 19).replace('T', ' ')}.csv`;
  storeFile({ key: name, type: 'text/csv', bytes: Buffer.from(toCsv(alarms)) });
  setTimeout(
    () => broadcast(slug, { module: 'historical-alarms', payload: { download_link: signedLink('GET', name) } }, email),
    2000,
  );
}
