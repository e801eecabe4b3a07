/** @jsxImportSource preact */
import type { PageLink } from '../../link/viewLink';
import { wordOf } from '../../format/words';
import { linkIn, phaseOf } from './links';
import { followLink, openAlarm } from './redirects';
import type { Followed } from './state';
import { textOf } from '../../format/text';

interface AnswerCellProps {
  row: Record<string, unknown>;
  field: string;
  link: PageLink<'gen_ai'>;
  followed: Followed;
}

/** Web addresses and alarms lead back into the app. */
export const AnswerCell = ({ row, field, link, followed }: AnswerCellProps) => {
  const value = row[field];
  const target = linkIn(value);
  if (target) {
    return (
      <button type="button" class="link" onClick={() => followLink(link, followed, target.url)}>
        {target.text}
      </button>
    );
  }
  if (/^alarm_?id$/i.test(field) && value !== null && value !== undefined) {
    const alarm = {
      alarmId: Number(value),
      alarmType: row.alarm_type ? textOf(row.alarm_type) : undefined,
      alarmPhase: phaseOf(row),
    };
    return (
      <button
        type="button"
        class="link"
        aria-label={`Open alarm ${textOf(value)}`}
        onClick={() => openAlarm(link, followed, alarm)}
      >
        {textOf(value)}
      </button>
    );
  }
  return <>{wordOf(value)}</>;
};
