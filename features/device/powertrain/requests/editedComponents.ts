// Which components of a saved powertrain were changed, and which are new.
import type { PowertrainFormAsset } from '../form/state';
import type { EditPTAsset, PowertrainAsset } from '../types';
import { chosenNames, newAsset } from './createBody';

/**
 * Each pair holds the cloud's key and then the form's field for the same text.
 */
const names = [
  ['name', 'assetName'],
  ['serial_number', 'serialNumber'],
] as const;

/** Together they name one model of the catalogue. Two makers, or two classes, may have models of the same name. */
const modelFields = [
  ['component_class', 'class'],
  ['component_subclass', 'subclass'],
  ['manufacturer', 'manufacturer'],
  ['model', 'model'],
] as const;

type Fields = typeof names | typeof modelFields;

/**
 * Returns the pairs whose values differ, not the values, so that textsOf can read the new texts
 * from the same pairs.
 */
const changedOf = (fields: Fields, saved: PowertrainAsset, asset: PowertrainFormAsset) =>
  fields.filter(([key, field]) => saved[key] !== asset[field].value);

/**
 * The result is keyed as the cloud names the fields, and a field without a value goes as an empty
 * text.
 */
const textsOf = (fields: Fields | ReturnType<typeof changedOf>, asset: PowertrainFormAsset) =>
  Object.fromEntries(fields.map(([key, field]) => [key, asset[field].value ?? '']));

const mountPointDifference = ({ mount_points }: PowertrainAsset, { mountpoints: { value } }: PowertrainFormAsset) =>
  chosenNames(value).length !== mount_points.length ||
  !mount_points.every(saved => value.some(({ name }) => name.includes(saved)));

/**
 * A changed place isn't noticed here. A new stage that moves the others is caught by isUnchanged,
 * which compares the number of components.
 */
export const assetDifference = (saved: PowertrainAsset, asset: PowertrainFormAsset | undefined): boolean =>
  !asset ||
  changedOf(names, saved, asset).length > 0 ||
  changedOf(modelFields, saved, asset).length > 0 ||
  mountPointDifference(saved, asset);

/** Maps each current mount point to the new one that takes it over. */
const mappingOf = ({ mountpoints }: PowertrainFormAsset): Record<string, string> =>
  Object.fromEntries(
    mountpoints.value.flatMap(({ name, associatedName }) => (associatedName ? [[associatedName, name]] : [])),
  );

/**
 * An untouched component still yields its id and its place, such as { id: 11, asset_seq_id: 1 }.
 */
const changesOf = (saved: PowertrainAsset, asset: PowertrainFormAsset): EditPTAsset => {
  const chosen = chosenNames(asset.mountpoints.value);
  // One changed model field sends all four, with the mapping of mount points. Going from N100 to
  // V4 can map 'Drive End' to itself and 'Inlet' to 'Fan End'.
  const isOtherModel = changedOf(modelFields, saved, asset).length > 0;
  return {
    id: saved.id,
    asset_seq_id: asset.assetSequenceId ?? 0,
    ...textsOf(changedOf(names, saved, asset), asset),
    ...(isOtherModel && { ...textsOf(modelFields, asset), mount_pt_mapping: mappingOf(asset) }),
    ...(chosen.length > saved.mount_points.length && {
      mount_points: chosen.filter(name => !saved.mount_points.includes(name)),
    }),
  };
};

export const getAssets = (saved: readonly PowertrainAsset[], assets: readonly PowertrainFormAsset[]): EditPTAsset[] => {
  const entries: EditPTAsset[] = [];
  for (const component of saved) {
    // Matched by id and not by place, because a stage put in between moves those behind it.
    const asset = assets.find(({ id }) => id === component.id);
    if (!asset) return entries;
    entries.push(changesOf(component, asset));
  }
  // New components come last in the list, whatever their place in the machine. A stage between two
  // saved ones gives the places 1, 3, 2, so asset_seq_id tells the order.
  const added = assets.length > saved.length ? assets.filter(({ isNew }) => isNew) : [];
  return [...entries, ...added.map(asset => newAsset(asset, asset.assetSequenceId ?? 0))];
};
