// Which rows a reader wants. What isn't asked for makes no condition; an empty list fits no row.
import type { SqlValue } from '@/core/phone/sql';
import type { DeviceId } from './devices';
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

/** Whoever asks for one sensor and doesn't know which must not get another one's rows. */
export const ofDevice = (query: DeviceQuery): Condition[] => {
  const { deviceId, slug, priority } = query;
  return [
    ...('deviceId' in query ? [isOneOf(Devices.DEVICE_ID, deviceId ? [Number(deviceId)] : [])] : []),
    ...('slug' in query ? [isOneOf(Devices.SLUG, slug ? [slug] : [])] : []),
    ...(priority ? [isOneOf(Devices.PRIORITY, [priority])] : []),
  ];
};

/** All of them together, and their values in the same order. */
export const joinConditions = (conditions: readonly Condition[]): { where: string; values: SqlValue[] } => ({
  where: ['true', ...conditions.map(([text]) => text)].join(' AND '),
  values: conditions.flatMap(([, ...values]) => values),
});
