// An edit was made on the record as the editor opened it. Others may have saved the same powertrain since.
import { isRunContested, logsWithin } from '@/core/records/loggingHours';
import { isContested, withOwnChanges } from '@/core/utils/ownChanges';
import type { EditPowertrainRequestObject, EditPTAsset, PowertrainResponse } from '../types';

type Part = Readonly<Record<string, unknown>>;

const only = <Edited extends object>(edited: Edited, record: object): Part =>
  Object.fromEntries(Object.keys(edited).map(key => [key, (record as Part)[key]]));

const placesIn = ({ assets }: PowertrainResponse) => new Map(assets.map(({ id, asset_seq_id }) => [id, asset_seq_id]));

/** Each component moves by as many places as the user has moved it, and a new one also past those that others added. */
const componentsOver = (edited: readonly EditPTAsset[], before: PowertrainResponse, newest: PowertrainResponse) => {
  const [old, now] = [placesIn(before), placesIn(newest)];
  const added = newest.assets.length - before.assets.length;
  return edited.map(asset => {
    const { id = -1, asset_seq_id: place } = asset;
    return { ...asset, asset_seq_id: place + (old.has(id) ? (now.get(id) ?? place) - old.get(id)! : added) };
  });
};

/** The texts that were changed of each component, and what stands there in a record. */
const textsIn = (edited: readonly EditPTAsset[], assets: readonly EditPTAsset[]) =>
  Object.fromEntries(
    edited.map(({ id = -1, asset_seq_id: _place, mount_pt_mapping: _places, mount_points: _new, ...texts }) => [
      id,
      only(texts, assets.find(asset => asset.id === id) ?? {}),
    ]),
  );

type Settings = EditPowertrainRequestObject['additional_configs'];

const hoursIn = ({ profile_config_json: { operating_hours } }: PowertrainResponse) => operating_hours;

/** The hours at which the machine runs and those at which its sensors log are never those of two people. */
const withOwnHours = (mixed: Settings, own: Settings, before: PowertrainResponse, newest: PowertrainResponse) => {
  const { operating_hours: hours, logging_interval_bat_fe } = own;
  const isMixed = hours && isRunContested(hoursIn(before), hours, hoursIn(newest));
  if (!hours || (!isMixed && logsWithin(mixed.operating_hours, mixed.logging_interval_bat_fe))) return mixed;
  const operating_hours = { ...hours, ...mixed.operating_hours, start: hours.start, end: hours.end };
  return { ...mixed, operating_hours, ...(logging_interval_bat_fe && { logging_interval_bat_fe }) };
};

/**
 * The edit as it has to be sent now, so that it takes back nothing of theirs. `isReplaced` tells that they had changed
 * the very same thing.
 */
export const overNewest = (
  data: EditPowertrainRequestObject,
  before: PowertrainResponse,
  newest: PowertrainResponse,
): { data: EditPowertrainRequestObject; isReplaced: boolean } => {
  const { assets, ...machine } = data.powertrain;
  const { additional_configs: settings } = data;
  const partsOf = ({ profile_config_json: profile, firmware_uuid, ...record }: PowertrainResponse) => ({
    machine: only(machine, record),
    settings: only(settings, { ...profile, firmware_uuid }),
    texts: textsIn(assets, record.assets),
  });
  const [was, now] = [partsOf(before), partsOf(newest)];
  const own = { machine, settings, texts: textsIn(assets, assets) };
  const mixed = withOwnChanges<Record<keyof typeof own, Part>>(was, own, now);
  const additional_configs = withOwnHours(mixed.settings, settings, before, newest);
  return {
    data: {
      ...data,
      powertrain: { ...mixed.machine, assets: componentsOver(assets, before, newest) },
      additional_configs,
    },
    isReplaced: additional_configs !== mixed.settings || isContested(was, own, now),
  };
};
