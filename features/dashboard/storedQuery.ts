// What the portal's editors have stored, as the phone's own queries and charts may read it.
import { due, list, record } from '@/core/api/shape';
import { isRecord } from '@/core/utils/records';

/** Editors leave null where something was taken away again: it counts as never set. */
export const withoutNulls = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.filter(entry => entry !== null).map(withoutNulls);
  if (!isRecord(value)) return value;
  const kept = Object.entries(value).filter(([, field]) => field !== null);
  return Object.fromEntries(kept.map(([name, field]) => [name, withoutNulls(field)]));
};

const sensor = record({ datapoints: due(list(record({})), []) });
const lists = record({ data: record({ devices: list(sensor) }), manual: list(value => value) });

export const ownQuery = (stored: unknown): unknown => lists(withoutNulls(stored));
