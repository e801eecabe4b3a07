// Edits of the chain of components: adding one, its name, and which model it is.
import type { AssetType } from '../types';
import type { CatalogueKey } from './actions';
import { field, withoutError } from './fieldRules';
import { emptyComponent, type PowertrainFormAsset, type PowertrainState } from './state';

type ChangeComponent = (component: PowertrainFormAsset) => PowertrainFormAsset;

/**
 * A place outside the list gives back the same form object. The check has to come before with(),
 * which throws a RangeError for an index out of range.
 */
export const changeComponent = (form: PowertrainState, place: number, change: ChangeComponent): PowertrainState => {
  const component = form.assets[place];
  return component ? { ...form, assets: form.assets.with(place, change(component)) } : form;
};

/** Puts the prime mover first and the final drive last. Components keep their ids, by which the cloud knows them. */
const inChainOrder = (assets: PowertrainFormAsset[]): PowertrainFormAsset[] => {
  // Takes the first of its type. The filter below compares objects, not types, so a second prime
  // mover would stay among those between instead of getting lost.
  const first = assets.find(({ type }) => type === 'prime_mover');
  const last = assets.find(({ type }) => type === 'final_drive');
  const between = assets.filter(asset => asset !== first && asset !== last);
  return [...(first ? [first] : []), ...between, ...(last ? [last] : [])];
};

/**
 * A lone prime mover still lacks its driven end, so the first addition becomes the final drive and
 * later ones go between the two.
 */
const roleOfNew = (chain: PowertrainFormAsset[]): AssetType =>
  chain.length === 1 && chain[0]?.type === 'prime_mover' ? 'final_drive' : 'drive_train';

export const addComponent = (form: PowertrainState): PowertrainState => {
  const chain = inChainOrder(form.assets);
  // The new id is one above the highest in use: a chain with 11 and 12 gets 13. The 0 in Math.max
  // covers an empty chain, where it would otherwise return -Infinity.
  const added: PowertrainFormAsset = {
    ...emptyComponent,
    componentIndex: 1,
    id: Math.max(0, ...chain.map(({ id }) => id)) + 1,
    type: roleOfNew(chain),
    currentMountpoints: [],
    isNew: form.mode === 'edit',
  };
  // Next to a lone component the new one goes behind it; in a longer chain it goes before the
  // last. The sequence ids are then counted again from 1, while the ids stay.
  const place = chain.length === 1 ? 1 : chain.length - 1;
  const assets = chain.toSpliced(place, 0, added).map((asset, index) => ({ ...asset, assetSequenceId: index + 1 }));
  return { ...form, assets };
};

export const nameComponent =
  (name: string): ChangeComponent =>
  component => ({ ...component, assetName: field(name, name === '' ? 'Enter Name' : undefined) });

export const numberComponent =
  (serialNumber: string): ChangeComponent =>
  component => ({
    ...component,
    serialNumber: field(serialNumber, serialNumber === '' ? 'Enter Serial Number' : undefined),
  });

/**
 * The order is the rule here: chooseFromCatalogue compares positions in this list to decide what
 * is kept and what is emptied.
 */
const cascade: CatalogueKey[] = ['class', 'subclass', 'manufacturer', 'model'];
const missing: Record<CatalogueKey, string> = {
  class: 'Select Class',
  subclass: 'Select Subclass',
  manufacturer: 'Select Manufacturer',
  model: 'Select Model',
};

/** Each choice narrows the next ones, so a new one empties all below it. */
export const chooseFromCatalogue =
  (key: CatalogueKey, value: string): ChangeComponent =>
  component => {
    const place = cascade.indexOf(key);
    const choices = cascade.map((name, index) => {
      if (index === place) return [name, field(value, value === '' ? missing[key] : undefined)] as const;
      // Choices above the changed one keep their value but drop their error; those below become
      // {}, with neither. After a new subclass the class stays, and manufacturer and model are
      // empty.
      return [name, index < place ? withoutError(component[name]) : {}] as const;
    });
    // A change above the model also drops the mount points, which belonged to the former model.
    // Choosing a model leaves them as they are.
    const mountpoints = key === 'model' ? component.mountpoints : { value: [] };
    return { ...component, ...Object.fromEntries(choices), mountpoints };
  };

export const expandComponent = (form: PowertrainState, place: number, isExpanded: boolean): PowertrainState => ({
  ...form,
  assets: form.assets.map((asset, index) => ({ ...asset, isExpanded: index === place ? isExpanded : !isExpanded })),
});
