// An edit was made on the record as the editor opened it. Others may have saved the same powertrain since.
import { logsWithin } from '@/core/records/loggingHours';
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

type Settings = EditPowertrainRequestObject['additional_configs'];

/** Hours at which the sensors log and the machine doesn't run come of two people's choices: then the own ones count. */
const withOwnHours = (mixed: Settings, { operating_hours, logging_interval_bat_fe }: Settings): Settings =>
  logsWithin(mixed.operating_hours, mixed.logging_interval_bat_fe)
    ? mixed
    : { ...mixed, operating_hours, logging_interval_bat_fe };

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
  const settingsOf = ({ profile_config_json, firmware_uuid }: PowertrainResponse) =>
    only(data.additional_configs, { ...profile_config_json, firmware_uuid });
  const was = { machine: only(machine, before), settings: settingsOf(before) };
  const own = { machine, settings: data.additional_configs };
  const now = { machine: only(machine, newest), settings: settingsOf(newest) };
  const merged = withOwnChanges<Record<keyof typeof own, Part>>(was, own, now);
  const settings = withOwnHours(merged.settings, data.additional_configs);
  return {
    data: {
      ...data,
      powertrain: { ...merged.machine, assets: componentsOver(assets, before, newest) },
      additional_configs: settings,
    },
    isReplaced: settings !== merged.settings || isContested(was, own, now),
  };
};
