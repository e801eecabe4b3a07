// What the component pickers offer: each choice narrows the next one.
import type { PowertrainFormAsset } from '../form/state';
import type { AssetType, PowertrainCatalogComponent } from '../types';

type Catalogue = readonly PowertrainCatalogComponent[];

const distinct = (texts: readonly string[]): string[] => [...new Set(texts)];

export const generateClasses = (catalogue: Catalogue): string[] => distinct(catalogue.map(entry => entry.class));

export const generateSubclasses = (kind: string | undefined, catalogue: Catalogue): string[] =>
  distinct(catalogue.filter(entry => entry.class === kind).map(({ subclass }) => subclass));

export const generateManufacturers = (subclass: string | undefined, catalogue: Catalogue): string[] =>
  distinct(catalogue.filter(entry => entry.subclass === subclass).map(({ manufacturer }) => manufacturer));

export const generateModels = (
  subclass: string | undefined,
  manufacturer: string | undefined,
  catalogue: Catalogue,
): string[] =>
  distinct(
    catalogue
      .filter(entry => entry.subclass === subclass && entry.manufacturer === manufacturer)
      .map(({ model }) => model),
  );

export const modelOf = (
  { subclass, manufacturer, model }: PowertrainFormAsset,
  catalogue: Catalogue,
): PowertrainCatalogComponent | undefined =>
  catalogue.find(
    entry =>
      entry.manufacturer === manufacturer.value && entry.subclass === subclass.value && entry.model === model.value,
  );

/** A component is named by its place in the chain, not by the type in its record. */
export const roleAt = (place: number, count: number): AssetType => {
  if (place === 0) return 'prime_mover';
  return place === count - 1 ? 'final_drive' : 'drive_train';
};

/** Whether a saved component was given another maker or model, so that its sensors need new places. */
export const isOtherModel = (asset: PowertrainFormAsset): boolean =>
  Boolean(asset.currentManufacturer && asset.currentManufacturer !== asset.manufacturer.value) ||
  Boolean(asset.currentModel && asset.currentModel !== asset.model.value);
