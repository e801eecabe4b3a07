// The battery list as a file for a spreadsheet.
import type { BatteryStatusRecord } from '@/components/webview/contracts/dashboard';
import { textOf } from '../../../format/text';
import { fieldTitle } from '../../../records/rows';

export type BatteryRow = BatteryStatusRecord & Record<string, unknown>;

// A cell that begins like a formula would run in the spreadsheet; device names come from people.
const cell = (value: unknown): string => {
  const text = textOf(value);
  const plain = /^[=+\-@\t\r]/.test(text) && !Number.isFinite(Number(text)) ? `'${text}` : text;
  return /[",\r\n]/.test(plain) ? `"${plain.replaceAll('"', '""')}"` : plain;
};

const known: readonly (readonly [string, string])[] = [
  ['device_name', 'Device'],
  ['name', 'Device'],
  ['device_id', 'Device ID'],
  ['batt_remaining', 'Battery remaining (%)'],
  ['days_left', 'Days left'],
];

/** Means something to the app alone. */
const inner = 'bat_accu_dpid';

/** What everybody looks for first, then whatever else the service tells. */
const columnsOfReport = (rows: readonly BatteryRow[]): (readonly [string, string])[] => {
  const others = [...new Set(rows.flatMap(row => Object.keys(row)))].filter(
    field => field !== inner && !known.some(([own]) => own === field),
  );
  const all = [...known, ...others.map(field => [field, fieldTitle(field)] as const)];
  const used = all.filter(([field]) => rows.some(row => row[field] !== undefined && row[field] !== null));
  return used.filter(([, title], index) => used.findIndex(([, other]) => other === title) === index);
};

/** Empty without rows: the app says so instead of saving a file. */
export const batteryReport = (rows: readonly BatteryRow[]): string => {
  if (rows.length === 0) return '';
  const columns = columnsOfReport(rows);
  return [columns.map(([, title]) => cell(title)), ...rows.map(row => columns.map(([field]) => cell(row[field])))]
    .map(line => line.join(','))
    .join('\r\n');
};
