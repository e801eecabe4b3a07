// The four choices that lead to a component's model.
import type { CatalogueKey } from '../form/actions';
import type { PowertrainFormAsset } from '../form/state';
import { PowertrainBottomSheetTypes as Sheets } from '../sheet/control';
import type { PowertrainCatalogComponent } from '../types';
import * as catalogue from './catalogue';

export interface CataloguePicker {
  key: CatalogueKey;
  label: string;
  emptyText: string;
  error: string;
  sheet: Sheets;
  /** The fields that have to be filled in before this one. */
  needs: readonly CatalogueKey[];
  /**
   * Works out the choices from the catalogue and from what the asset holds at that moment, so a
   * picker keeps no list of its own that would have to follow earlier choices.
   */
  optionsOf: (asset: PowertrainFormAsset, components: readonly PowertrainCatalogComponent[]) => readonly string[];
  id: string;
}

/**
 * The needs lists name every earlier key, not just the one before, because isPickerDisabled looks
 * no further than the list it is given. The order matches the cascade in form/components.ts, which
 * empties the later choices.
 */
export const cataloguePickers: readonly CataloguePicker[] = [
  {
    key: 'class',
    label: 'Class',
    emptyText: 'Select Class',
    error: 'Select Class',
    sheet: Sheets.CLASS,
    needs: [],
    optionsOf: (_, components) => catalogue.generateClasses(components),
    id: 'CLASS',
  },
  {
    key: 'subclass',
    label: 'Subclass',
    emptyText: 'Select Subclass',
    error: 'Select Sub Class',
    sheet: Sheets.SUBCLASS,
    needs: ['class'],
    optionsOf: (asset, components) => catalogue.generateSubclasses(asset.class.value, components),
    id: 'SUB_CLASS',
  },
  {
    key: 'manufacturer',
    label: 'Manufacturer',
    emptyText: 'Select Manufacturer',
    error: 'Select Manufacturer',
    sheet: Sheets.MANUFACTURER,
    needs: ['class', 'subclass'],
    // The lookup gets the subclass alone. The class counts through needs, which keeps this picker
    // closed until both are chosen.
    optionsOf: (asset, components) => catalogue.generateManufacturers(asset.subclass.value, components),
    id: 'MANUFACTURER',
  },
  {
    key: 'model',
    label: 'Model',
    emptyText: 'Select Model',
    error: 'Select Model',
    sheet: Sheets.MODEL,
    needs: ['class', 'subclass', 'manufacturer'],
    optionsOf: ({ subclass, manufacturer }, components) =>
      catalogue.generateModels(subclass.value, manufacturer.value, components),
    id: 'MODEL',
  },
];

interface Editor {
  mode: string;
  isSuperAdmin: boolean;
}

/** Saved components keep their class; only super admins give them another model. */
export const isPickerDisabled = (
  { key, needs }: CataloguePicker,
  asset: PowertrainFormAsset,
  { mode, isSuperAdmin }: Editor,
): boolean => {
  const isEdit = mode === 'edit';
  // A component added during an edit has isNew set, so this rule does not hold its class and
  // subclass.
  const isFixed = isEdit && !asset.isNew && (key === 'class' || key === 'subclass');
  // In edit mode the second test closes the pickers of new components too, unless the user is a
  // super admin. One empty need is enough for the third: with class and subclass chosen but no
  // manufacturer, the model stays closed.
  return isFixed || (isEdit && !isSuperAdmin) || needs.some(name => !asset[name].value);
};
