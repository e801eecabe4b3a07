// Takes answers of the cloud as their types promise: a field that is of another kind counts as absent, and one odd
// field never costs the rest. What a shape doesn't name travels along untouched.
import { isRecord } from '@/core/utils/records';
import { RequestError } from './requestError';

/** The value, or nothing when it is of another kind. */
export interface Shape {
  (value: unknown): unknown;
  isKey?: true;
}

export const text: Shape = value => (typeof value === 'string' ? value : undefined);
export const flag: Shape = value => (typeof value === 'boolean' ? value : undefined);
export const number: Shape = value => (typeof value === 'number' ? value : undefined);
export const id: Shape = value => (typeof value === 'string' || typeof value === 'number' ? value : undefined);

/**
 * By this a record is known. One without it is left out of its list: two unknown ones would pass for the same, and what
 * is asked or changed of them would meet others.
 */
export const key = (shape: Shape): Shape => Object.assign((value: unknown) => shape(value), { isKey: true as const });

/** For what is always there: something stands in for it where the answer lacks it. */
export const due =
  (shape: Shape, instead: unknown): Shape =>
  value =>
    shape(value) ?? instead;

/** A list in order stays the same one: thousands of records hold one, and each would else be copied for it. */
export const list =
  (item: Shape): Shape =>
  value => {
    if (!Array.isArray(value)) return undefined;
    const taken = value.map(item);
    const isInOrder = taken.every((one, place) => one !== undefined && one === value[place]);
    return isInOrder ? value : taken.filter(one => one !== undefined);
  };

export type Fields = Readonly<Record<string, Shape>>;

const fieldsOf = (fields: Fields, areKeysDue: boolean): Shape => {
  // Ten thousand sensors pass here at once: two plain lists are read a third faster than one of pairs.
  const names = Object.keys(fields);
  const shapes = Object.values(fields);
  return value => {
    if (!isRecord(value)) return undefined;
    let taken = value;
    for (let place = 0; place < names.length; place += 1) {
      const name = names[place]!;
      const shape = shapes[place]!;
      const field = shape(value[name]);
      if (field === undefined && shape.isKey && areKeysDue) return undefined;
      if (field === value[name]) continue;
      if (taken === value) taken = { ...value };
      if (field === undefined) delete taken[name];
      else taken[name] = field;
    }
    return taken;
  };
};

export const record = (fields: Fields): Shape => fieldsOf(fields, true);

/** A record by ids or names: each of its values is of one kind, and those that aren't are missing. */
export const table =
  (entry: Shape): Shape =>
  value => {
    if (!isRecord(value)) return undefined;
    const taken = Object.entries(value).map(([key, field]) => [key, entry(field)] as const);
    return Object.fromEntries(taken.filter(([, field]) => field !== undefined));
  };

/** A record that is always there, at the least with the fields that are due: who asks for one knows which it is. */
export const dueRecord = (fields: Fields): Shape => {
  const take = fieldsOf(fields, false);
  return value => take(value) ?? take({});
};

/** A list of such records; empty when the answer holds none. */
export const listOf = <Entry>(value: unknown, fields: Fields): Entry[] =>
  (list(record(fields))(value) ?? []) as Entry[];

/**
 * The cloud wraps most of its lists. An answer without one isn't taken for an empty list: whoever only reads again would
 * lose what he has.
 */
export const resultsOf = <Entry>(answer: unknown, fields: Fields): Entry[] => {
  if (!isRecord(answer) || answer.results === undefined) throw new RequestError('The answer holds no list');
  return listOf<Entry>(answer.results, fields);
};

/** One such record; without an answer only what is due. */
export const recordOf = <Entry>(value: unknown, fields: Fields): Entry => dueRecord(fields)(value) as Entry;
