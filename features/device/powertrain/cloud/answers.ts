// What the editor may count on in a powertrain, whatever of it the cloud has.
import { due, dueRecord, id, key, list, listOf, record, recordOf, text } from '@/core/api/shape';
import { daysOfWeek } from '@/core/records/weekdays';
import type { PowertrainCatalogComponent, PowertrainProfile, PowertrainResponse } from '../types';

/** How a new powertrain's sensors work: stands where a saved one has no profile of its own. */
const usual: PowertrainProfile = {
  acc_g_range: 16,
  logging_interval_bat_fe: ['00:00'],
  sampling_interval_bat_fe: 'Every 15 min',
  operating_hours: { start: 0, end: 23, days: [...daysOfWeek] },
  cloud_update_interval_bat_fe: { hour: 0, minute: 0, days: [...daysOfWeek] },
};

const logging = (value: unknown) => text(value) ?? list(text)(value);

const profile = dueRecord({
  acc_g_range: due(value => value ?? undefined, usual.acc_g_range),
  logging_interval_bat_fe: due(logging, usual.logging_interval_bat_fe),
  sampling_interval_bat_fe: due(text, usual.sampling_interval_bat_fe),
  operating_hours: due(record({ days: due(list(text), []) }), usual.operating_hours),
  cloud_update_interval_bat_fe: due(record({ days: due(list(text), []) }), usual.cloud_update_interval_bat_fe),
});

const powertrain = {
  name: due(text, ''),
  assets: due(list(record({ id: key(id), mount_points: due(list(text), []) })), []),
  profile_config_json: profile,
};

export const takePowertrain = (answer: unknown): PowertrainResponse => recordOf(answer, powertrain);

const model = {
  class: due(text, ''),
  subclass: due(text, ''),
  manufacturer: due(text, ''),
  model: due(text, ''),
  mount_points: due(list(text), []),
};

export const takeCatalogue = (answer: unknown): PowertrainCatalogComponent[] => listOf(answer, model);
