import type { FieldChange } from './protocol';
import { sameContent } from './sameContent';

// JSON drops what is undefined, and the page would keep the old value: it travels as null.
const sendable = (value: unknown) => (value === undefined ? null : value);

// What the page must be told to turn one value into the next, or null when nothing changed.
export const changeOf = (before: unknown, after: unknown): FieldChange | null => {
  if (Object.is(before, after)) return null;
  if (!Array.isArray(before) || !Array.isArray(after))
    return sameContent(before, after) ? null : { value: sendable(after) };
  const items: Record<string, unknown> = {};
  let count = 0;
  after.forEach((item: unknown, index) => {
    if (index < before.length && sameContent(before[index], item)) return;
    items[index] = sendable(item);
    count += 1;
  });
  if (count === 0 && before.length === after.length) return null;
  return { length: after.length, items };
};

export const applyChange = (before: unknown, change: FieldChange): unknown => {
  if ('value' in change) return change.value;
  const list: unknown[] = Array.isArray(before) ? before.slice(0, change.length) : [];
  for (const [index, item] of Object.entries(change.items)) list[Number(index)] = item;
  return list;
};
