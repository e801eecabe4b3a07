// Which components of a saved powertrain were changed, and which are new.
import type { PowertrainFormAsset } from '../form/state';
import type { EditPTAsset, PowertrainAsset } from '../types';
import { chosenNames, newAsset } from './createBody';

const texts = [
  ['name', 'assetName'],
  ['serial_number', 'serialNumber'],
  ['component_class', 'class'],
  ['component_subclass', 'subclass'],
  ['manufacturer', 'manufacturer'],
] as const;

const mountPointDifference = ({ mount_points }: PowertrainAsset, { mountpoints: { value } }: PowertrainFormAsset) =>
  chosenNames(value).length !== mount_points.length ||
  !mount_points.every(saved => value.some(({ name }) => name.includes(saved)));

export const assetDifference = (saved: PowertrainAsset, asset: PowertrainFormAsset | undefined): boolean =>
  !asset ||
  saved.model !== asset.model.value ||
  texts.some(([key, field]) => saved[key] !== asset[field].value) ||
  mountPointDifference(saved, asset);

/** Maps each current mount point to the new one that takes it over. */
const mappingOf = ({ mountpoints }: PowertrainFormAsset): Record<string, string> =>
  Object.fromEntries(
    mountpoints.value.flatMap(({ name, associatedName }) => (associatedName ? [[associatedName, name]] : [])),
  );

const changesOf = (saved: PowertrainAsset, asset: PowertrainFormAsset): EditPTAsset => {
  const changed = texts.filter(([key, field]) => saved[key] !== asset[field].value);
  const chosen = chosenNames(asset.mountpoints.value);
  // Two makers may have a model of the same name, with other places for sensors.
  const isOtherModel = saved.model !== asset.model.value || saved.manufacturer !== asset.manufacturer.value;
  return {
    id: saved.id,
    asset_seq_id: asset.assetSequenceId ?? 0,
    ...Object.fromEntries(changed.map(([key, field]) => [key, asset[field].value ?? ''])),
    ...(isOtherModel && { model: asset.model.value ?? '', mount_pt_mapping: mappingOf(asset) }),
    ...(chosen.length > saved.mount_points.length && {
      mount_points: chosen.filter(name => !saved.mount_points.includes(name)),
    }),
  };
};

export const getAssets = (saved: readonly PowertrainAsset[], assets: readonly PowertrainFormAsset[]): EditPTAsset[] => {
  const entries: EditPTAsset[] = [];
  for (const component of saved) {
    const asset = assets.find(({ id }) => id === component.id);
    if (!asset) return entries;
    entries.push(changesOf(component, asset));
  }
  const added = assets.length > saved.length ? assets.filter(({ isNew }) => isNew) : [];
  return [...entries, ...added.map(asset => newAsset(asset, asset.assetSequenceId ?? 0))];
};
