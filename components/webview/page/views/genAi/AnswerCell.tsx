/** @jsxImportSource preact */
import type { PageLink } from '../../link/pageEnd';
import { wordOf } from '../../records/rows';
import { linkIn, phaseOf } from './links';
import { textOf } from '../../format/text';

interface AnswerCellProps {
  row: Record<string, unknown>;
  field: string;
  link: PageLink;
}

/** Web addresses and alarms lead back into the app. */
export const AnswerCell = ({ row, field, link }: AnswerCellProps) => {
  const value = row[field];
  // Tried before the alarm test, so a link wins even in a column of alarm ids.
  const target = linkIn(value);
  if (target) {
    return (
      <button type="button" class="link" onClick={() => link.call('setURLRedirectionData', { type: 'type.redirectURL', data: { url: target.url } })}>
        {target.text}
      </button>
    );
  }
  // Takes alarm_id, alarmId or ALARMID, but not alarm_ids or a longer name. An id of 0 still
  // becomes a button; null and undefined fall through to plain text.
  if (/^alarm_?id$/i.test(field) && value !== null && value !== undefined) {
    // The id goes out as it came, not as the text on the button; type and phase are read from the
    // same row.
    const data = { alarmId: value, alarmType: row.alarm_type, alarmPhase: phaseOf(row) };
    return (
      <button type="button" class="link" aria-label={`Open alarm ${textOf(value)}`} onClick={() => link.call('setAlarmRedirectionData', { type: 'type.alarmRedirect', data })}>
        {textOf(value)}
      </button>
    );
  }
  return <>{wordOf(value)}</>;
};
