// Which rows a reader wants. What isn't asked for makes no condition; an empty list fits no row.
import type { SqlValue } from '@/core/phone/sql';
import type { DeviceId } from './devices';
import { namesBeside } from './organisations';
import { DeviceTableKeys as Devices } from './tableKeys';
import type { OfflineDevicePriority } from './vocabulary';

export type Condition = [text: string, ...values: SqlValue[]];

export interface DeviceQuery {
  deviceId?: DeviceId;
  slug?: string;
  priority?: OfflineDevicePriority;
}

/** As many "?" as there are values. */
export const marks = (values: readonly unknown[]): string => values.map(() => '?').join(', ');

export const isOneOf = (column: string, values: readonly SqlValue[]): Condition => [
  `${column} IN (${marks(values)})`,
  ...values,
];

export const isNoneOf = (column: string, values: readonly SqlValue[]): Condition => [
  `${column} NOT IN (${marks(values)})`,
  ...values,
];

const { TABLE_NAME, DEVICE_PK_ID, DEVICE_ID, SLUG, PRIORITY } = Devices;

/**
 * Takes the id and `namesBeside` the slug as values. A sensor of a plant is opened under the plant's name and under that
 * of the whole organisation, and is one sensor all the same. Earlier versions of the app kept a row for each name.
 */
export const whereDevice = `${DEVICE_PK_ID} = (SELECT ${DEVICE_PK_ID}
  FROM (SELECT * FROM ${TABLE_NAME} WHERE ${DEVICE_ID} = ?) JOIN json_each(?) ON value = ${SLUG} ORDER BY key LIMIT 1)`;

/** Whoever asks for one sensor and doesn't know which must not get another one's rows. */
const ofSensor = (query: DeviceQuery): Condition[] => {
  const { deviceId, slug } = query;
  if (deviceId && slug) return [[whereDevice, Number(deviceId), namesBeside(slug)]];
  return [
    ...('deviceId' in query ? [isOneOf(DEVICE_ID, deviceId ? [Number(deviceId)] : [])] : []),
    ...('slug' in query ? [isOneOf(SLUG, slug ? [slug] : [])] : []),
  ];
};

export const ofDevice = (query: DeviceQuery): Condition[] => [
  ...ofSensor(query),
  ...(query.priority ? [isOneOf(PRIORITY, [query.priority])] : []),
];

/** All of them together, and their values in the same order. */
export const joinConditions = (conditions: readonly Condition[]): { where: string; values: SqlValue[] } => ({
  where: ['true', ...conditions.map(([text]) => text)].join(' AND '),
  values: conditions.flatMap(([, ...values]) => values),
});
