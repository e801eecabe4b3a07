// The powertrains of all organisations. Their groups and sensors stand in the asset trees.
import { assetsOf } from '../assets/data';
import { parentPath, type Device, type Group } from '../assets/records';
import { notFound } from '../core/errors';
import { uuidFor } from '../core/ids';
import { inWorld } from '../core/world';
import type { Organisation } from '../organisation/data';
import { modelNamed } from './catalogue';
import type { Component, Powertrain, Profile } from './records';

const workdays = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri'];

export const defaultFirmware = uuidFor('firmware 2.4.0');

/**
 * Shared by reference among the sample records and used as the fallback for new ones. Build a new
 * object to change a setting, as likePower does.
 */
export const onSchedule: Profile = {
  acc_g_range: 16,
  logging_interval_bat_fe: ['08:00', '16:00'],
  sampling_interval_bat_fe: 'Every 1 hr',
  operating_hours: { start: 6, end: 22, days: workdays },
  cloud_update_interval_bat_fe: { hour: 8, minute: 0, days: workdays },
};

const likePower: Profile = {
  ...onSchedule,
  logging_interval_bat_fe: 'Same as power',
  sampling_interval_bat_fe: 'Same as power',
  cloud_update_interval_bat_fe: { hour: 'Same as power', minute: 0, days: workdays },
};

/**
 * Models are listed in the order of the machine's component groups. The other fields replace the
 * defaults in sampleRecord.
 */
type Sample = Partial<Powertrain> & { models: string[] };

/** Older records say -1 where newer ones say null. */
const samples: Record<number, Sample> = {
  1: { models: ['N100', 'G20', 'K8'], override_cpm: true, default_cpm: 1480 },
  2: { models: ['N160', 'C50'], cpm_device_id: -1, cpm_global_dpid: -1, profile_config_json: likePower },
  3: { models: ['R1', 'N100', 'G20'], override_cpm: true, cpm_device_id: 1, cpm_global_dpid: 101 },
};

/**
 * Direct children only: a group two levels down has another parent path.
 */
const below = <T extends { fq_dg_path: string }>(records: Iterable<T>, path: string) =>
  [...records].filter(({ fq_dg_path }) => parentPath(fq_dg_path) === path);

/**
 * The position gives the sequence number: prime_mover is 1, final_drive is 3. A type that isn't
 * listed gets 0.
 */
const chain = ['prime_mover', 'drive_train', 'final_drive'];

/**
 * Mount points are read back from the sensors' names, which must be the component's name, a blank
 * and the place. For a component 'Motor', the sensor 'Motor Drive End' loses six characters and
 * leaves 'Drive End'.
 */
function componentOf({ id, name, asset_type, fq_dg_path }: Group, model: string, devices: Device[]): Component {
  const { class: component_class, subclass: component_subclass, manufacturer } = modelNamed(model);
  return {
    id,
    name,
    serial_number: `PT-${id}`,
    component_class,
    component_subclass,
    manufacturer,
    model,
    asset_type: asset_type ?? '',
    asset_seq_id: chain.indexOf(asset_type ?? '') + 1,
    mount_points: devices
      .filter(device => device.fq_dg_path === fq_dg_path)
      .map(device => device.name.slice(name.length + 1)),
  };
}

/**
 * Works only for ids in samples, since the lookup is not checked. The sample's own fields are
 * spread last: powertrain 1 ends up with override_cpm true and 1480 instead of false and null.
 */
function sampleRecord(slug: string, { powertrain_id = 0, name, fq_dg_path }: Group): Powertrain {
  const { groups, devices } = assetsOf(slug);
  const { models, ...own } = samples[powertrain_id]!;
  const sensors = [...devices.values()].filter(({ is_in_powertrain }) => is_in_powertrain);
  return {
    powertrain_id,
    name,
    rpm_min: 600,
    rpm_max: 3000,
    override_cpm: false,
    default_cpm: null,
    cpm_device_id: null,
    cpm_global_dpid: null,
    firmware_uuid: defaultFirmware,
    profile_config_json: onSchedule,
    assets: below(groups.values(), fq_dg_path).map((part, index) => componentOf(part, models[index]!, sensors)),
    ...own,
  };
}

/**
 * Holds powertrains that were created or edited. An untouched sample is not in here and is derived
 * anew at each request.
 */
const known = inWorld(() => new Map<number, Powertrain>());

/**
 * Searches the groups of one organisation, so an id that belongs to another one is not found.
 */
export function findMachine({ slug }: Organisation, id: number): Group {
  const machine = [...assetsOf(slug).groups.values()].find(({ powertrain_id }) => powertrain_id === id);
  if (!machine) throw notFound(`Powertrain ${id}`);
  return machine;
}

/** Groups can be renamed in the asset tree too: their names are the current ones. */
export function powertrainOf(organisation: Organisation, id: number): Powertrain {
  // Comes first because the kept records of all organisations share one map: this lookup ties the
  // id to the organisation and fails when the machine's group is gone.
  const machine = findMachine(organisation, id);
  const { groups } = assetsOf(organisation.slug);
  const record = known().get(id) ?? sampleRecord(organisation.slug, machine);
  // Copies the components, so the kept record stays as it was. A component whose group is missing
  // keeps its recorded name.
  const assets = record.assets.map(part => ({ ...part, name: groups.get(part.id)?.name ?? part.name }));
  return { ...record, name: machine.name, assets };
}

/**
 * Replaces the whole record, so callers must pass every field and not just the changed ones.
 */
export const keep = (record: Powertrain) => void known().set(record.powertrain_id, record);

/**
 * The samples take 1 to 3, so the first new id is 4. With 4 and 5 kept, the next is 6.
 */
export const nextPowertrainId = () => Math.max(Object.keys(samples).length, ...known().keys()) + 1;
