// Puts odd records into every list of every answer and message, to see what the app makes of them.
import { isRecord } from './fields';
import { inWorld } from './world';

const choice = inWorld(() => ({ isOn: false }));

export const switchOddRecords = (isOn: boolean) => {
  choice().isOn = isOn;
  return choice();
};

/** By these the services know their records. */
const keys = [
  'id',
  'uuid',
  'alarm_id',
  'dpid',
  'event_id',
  'role_id',
  'slug',
  'user_uuid',
  'dashboard_uuid',
  'widget_uuid',
  'device_id',
  'powertrain_id',
  'name',
];

const withOddOnes = (list: unknown[]): unknown[] => {
  const first = list.find(isRecord) ?? {};
  const key = keys.find(name => name in first);
  if (!key) return list;
  const { [key]: _key, ...odd } = first;
  return [odd, null, {}, ...list];
};

const spoil = (value: unknown): unknown => {
  if (Array.isArray(value)) return withOddOnes(value.map(spoil));
  return isRecord(value)
    ? Object.fromEntries(Object.entries(value).map(([name, inner]) => [name, spoil(inner)]))
    : value;
};

export const withOddRecords = (value: unknown): unknown => (choice().isOn ? spoil(value) : value);
