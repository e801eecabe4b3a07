import { AlarmPhase } from '@/core/records/alarm';

interface WebLink {
  url: string;
  text: string;
}

const marked = /^\[([^\]]+)\]\((https?:\/\/[^\s)]+)\)$/;

/** A web address, alone or in the form [text](address). */
export const linkIn = (value: unknown): WebLink | null => {
  if (typeof value !== 'string') return null;
  const found = marked.exec(value.trim());
  if (found?.[1] && found[2]) return { text: found[1], url: found[2] };
  return /^https?:\/\/\S+$/.test(value.trim()) ? { url: value.trim(), text: value.trim() } : null;
};

/** Alarms that are done with are kept apart from those that still need somebody. */
export const phaseOf = ({ alarm_phase: phase, status }: Record<string, unknown>): AlarmPhase =>
  phase === AlarmPhase.HISTORICAL || (!phase && (status === 'FIXED' || status === 'FALSE'))
    ? AlarmPhase.HISTORICAL
    : AlarmPhase.ACTIVE;
