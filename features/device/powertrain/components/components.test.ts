import { emptyComponent, type PowertrainFormAsset } from '../form/state';
import type { PowertrainCatalogComponent } from '../types';
import { generateClasses, generateManufacturers, generateModels, generateSubclasses, modelOf } from './catalogue';
import { cataloguePickers, isPickerDisabled } from './pickers';

const model = (text: string, ...mount_points: string[]): PowertrainCatalogComponent => {
  const [kind = '', subclass = '', manufacturer = '', name = ''] = text.split('/');
  return { class: kind, subclass, manufacturer, model: name, mount_points };
};

const catalogue = [
  model('Pump/Screw/Aquaris/S1', 'Inlet'),
  model('Pump/Centrifugal/Aquaris/C5'),
  model('Compressor/Screw/Northwind/K8'),
  model('Pump/Screw/Aquaris/S1', 'Outlet'),
];

const chosen = (text: string, more: Partial<PowertrainFormAsset> = {}): PowertrainFormAsset => {
  const [kind, subclass, manufacturer, name] = text.split('/');
  const field = (value?: string) => ({ value });
  return {
    ...emptyComponent,
    class: field(kind),
    subclass: field(subclass),
    manufacturer: field(manufacturer),
    model: field(name),
    ...more,
  };
};

it('classes that share a subclass share its makers', () => {
  expect(generateClasses(catalogue)).toEqual(['Pump', 'Compressor']);
  expect(generateSubclasses('Pump', catalogue)).toEqual(['Screw', 'Centrifugal']);
  expect(generateManufacturers('Screw', catalogue)).toEqual(['Aquaris', 'Northwind']);
  expect(generateModels('Screw', 'Northwind', catalogue)).toEqual(['K8']);
});

it('of two models alike the first one counts, and an unknown one is none', () => {
  expect(modelOf(chosen('Pump/Screw/Aquaris/S1'), catalogue)?.mount_points).toEqual(['Inlet']);
  expect(modelOf(chosen('Pump/Screw/Aquaris'), catalogue)).toBeUndefined();
});

const admin = { mode: 'edit', isSuperAdmin: true };
const user = { mode: 'edit', isSuperAdmin: false };
const anybody = { mode: 'add', isSuperAdmin: false };

it.each([
  ['nothing chosen yet', chosen(''), anybody, ['class']],
  ['a class', chosen('Pump'), anybody, ['class', 'subclass']],
  ['all chosen', chosen('Pump/Screw/Aquaris/S1'), anybody, ['class', 'subclass', 'manufacturer', 'model']],
  ['a saved component', chosen('Pump/Screw/Aquaris/S1'), admin, ['manufacturer', 'model']],
  [
    'a component added to a saved powertrain',
    chosen('Pump/Screw', { isNew: true }),
    admin,
    ['class', 'subclass', 'manufacturer'],
  ],
  ['a saved component and an ordinary user', chosen('Pump/Screw/Aquaris/S1'), user, []],
])('%s: what can be chosen', (_, asset, editor, open) => {
  expect(cataloguePickers.filter(picker => !isPickerDisabled(picker, asset, editor)).map(({ key }) => key)).toEqual(
    open,
  );
});
