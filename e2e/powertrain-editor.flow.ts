import type { Page } from 'playwright-core';
import { PowertrainTestIDs as Editor } from '@/features/device/powertrain/testIds';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { atRest, control, expectNoText, expectText, flow } from './harness';
import { assetCard, Ids, openGroups, selectAsset } from './harness/assets';
import { switchOrganisation } from './harness/organisations';
import { websockets } from './harness/websockets';

const card = (place: number) => `${Editor.COMPONENT_FORM}/${place}`;

/** Opens a field's sheet, takes one option and closes it. */
const choose = async (page: Page, field: string, sheet: string, key: string, option: string) => {
  await control(page, field).click();
  const row = `${Editor.BOTTOM_SHEET}/${key}/RADIO_BUTTON/${option}`;
  await (await atRest(control(page, convertToUpperCaseAndReplace(row)))).click();
  const done = control(page, convertToUpperCaseAndReplace(`${Editor.BOTTOM_SHEET}/${sheet}/Done`));
  await done.click();
  await done.waitFor({ state: 'hidden' });
};

const fillComponent = async (page: Page, place: number, name: string, model: string[]) => {
  await control(page, card(place)).click();
  await (await atRest(control(page, `${card(place)}/INPUT_NAME`))).fill(name);
  await control(page, `${card(place)}/INPUT_SR_NUM`).fill(`S-${place}`);
  const [kind = '', subclass = '', maker = '', type = ''] = model;
  await choose(page, `${card(place)}/CLASS`, 'Class', 'class', kind);
  await choose(page, `${card(place)}/SUB_CLASS`, 'Sub Class', 'subclass', subclass);
  await choose(page, `${card(place)}/MANUFACTURER`, 'Manufacturer', 'manufacturer', maker);
  await choose(page, `${card(place)}/MODEL`, 'Model', 'model', type);
};

const chooseFile = async (page: Page, text: string, name = 'bands.csv', mimeType = 'text/csv') => {
  const chooser = page.waitForEvent('filechooser');
  await control(page, Editor.IMPORT_NARROWBANDS).click();
  await (await chooser).setFiles({ name, mimeType, buffer: Buffer.from(text) });
};

const save = (page: Page) => control(page, Editor.BTN_SAVE).click();

flow(
  'a powertrain of three components is made with narrowbands from a file, and a second browser sees it',
  async ({ openSignedIn, cloud, picture }) => {
    const page = await openSignedIn();
    const other = await openSignedIn('installer@acme.test', { size: 'tablet' });
    await Promise.all([openGroups(page, 'Test Bench'), openGroups(other, 'Test Bench')]);
    await websockets(cloud, 'device', 2);
    await control(page, Ids.DEVICE_LIST_FAB).click();
    await control(page, `${Ids.DEVICE_LIST_FAB}/POWERTRAIN`).click();
    await control(page, Editor.INPUT_PT_NAME).waitFor();
    await picture(page, 'powertrain-new');

    await save(page);
    await expectText(page, 'Enter Name');
    await expectText(page, 'Enter RPM Min');
    await picture(page, 'powertrain-missing');

    await control(page, Editor.INPUT_PT_NAME).fill('Saw');
    await control(page, Editor.INPUT_PT_RANGE_MIN).fill('500');
    await control(page, Editor.INPUT_PT_RANGE_MAX).fill('900');
    for (let added = 0; added < 2; added += 1) await control(page, Editor.ADD_COMPONENT).click();
    await fillComponent(page, 1, 'Saw Motor', ['Motor', 'Induction', 'Northwind', 'N100']);
    await fillComponent(page, 2, 'Saw Gearbox', ['Gearbox', 'Helical', 'Tandemo', 'H3']);
    await fillComponent(page, 3, 'Saw Blade', ['Roller', 'Table', 'Tandemo', 'R1']);
    await picture(page, 'powertrain-components');

    await chooseFile(page, 'Name,Min,Max,X/Hz,Path\n1X,low,1.1,X,Saw Motor');
    await expectText(page, 'All NBs should have +ve min & max values');
    await expectText(page, 'Select File');
    await chooseFile(page, 'Name,Min,Max,X/Hz,Path\n1X,0.9,1.1,X,Saw Motor\nMesh,480,520,Hz,Saw Gearbox');
    await expectText(page, 'Path: Saw Gearbox');
    await picture(page, 'powertrain-narrowbands');

    await save(page);
    await expectText(page, 'Powertrain will be created shortly!');
    await expectText(page, 'Success: Powertrain');
    await Promise.all([assetCard(page, 'Saw').waitFor(), assetCard(other, 'Saw').waitFor()]);
    await openGroups(other, 'Saw', 'Saw Gearbox');
    await assetCard(other, 'Saw Gearbox Input Shaft').waitFor();
    const [order] = await cloud.requests('POST', 'powertrain');
    const { manual_nbs: bands } = order!.body as { manual_nbs: unknown[] };
    if (bands.length !== 2) throw new Error(`${bands.length} narrowbands were sent`);
  },
);

flow(
  'a saved powertrain is unchanged until something is changed, and then only that is sent',
  async ({ openSignedIn, cloud, picture }) => {
    const page = await openSignedIn('super@staff.test', { size: 'tablet' });
    await switchOrganisation(page, 'SELECT_ORG', 'acme');
    await openGroups(page, 'Compressor Station');
    await websockets(cloud, 'device', 1);
    await selectAsset(page, 'Compressor Train');
    await control(page, Ids.BTN_EDIT_GROUP).click();
    await control(page, Editor.INPUT_PT_NAME).waitFor();
    await save(page);
    await expectText(page, 'Powertrain is unchanged.');
    await picture(page, 'powertrain-edit');

    await control(page, card(1)).click();
    await choose(page, `${card(1)}/MANUFACTURER`, 'Manufacturer', 'manufacturer', 'Voltara');
    await choose(page, `${card(1)}/MODEL`, 'Model', 'model', 'V4');
    await expectText(page, 'Mountpoints Non-drive End, Inlet are not yet associated');
    for (const [heir, current] of [
      ['Fan End', 'Non-drive End'],
      ['Housing', 'Inlet'],
    ]) {
      await control(page, `${card(1)}/MOUNT_POINTS/${heir}`).click();
      await choose(page, `${card(1)}/MOUNT_POINTS/${heir}/MAP`, 'Mountpoints Map', 'mountpoints_map', current!);
    }
    await expectNoText(page, /not yet/);
    await picture(page, 'powertrain-mapping');

    await control(page, `${Editor.BTN_PT_RADIO}/DEVICE_DATAPOINT`).click();
    await control(page, Editor.SELECT_DEVICE).click();
    await control(page, `${Editor.SELECT_DEVICE}/1`).click();
    await control(page, Editor.SELECT_DATAPOINT).click();
    await control(page, `${Editor.SELECT_DATAPOINT}/101`).click();
    await expectText(page, 'Axial 25600');
    await picture(page, 'powertrain-speed');

    await save(page);
    await expectText(page, 'Success: Powertrain');
    await expectNoText(page, 'Edit Powertrain');
    const [edit] = await cloud.requests('PATCH', 'powertrain');
    const { powertrain } = edit!.body as { powertrain: { assets: object[] } };
    const { assets, ...changes } = powertrain;
    const changed = JSON.stringify([changes, assets[0], Object.keys(assets[1]!)]);
    const expected = JSON.stringify([
      { override_cpm: true, cpm_device_id: 1, cpm_global_dpid: 101 },
      {
        id: 17,
        asset_seq_id: 1,
        component_class: 'Motor',
        component_subclass: 'Induction',
        manufacturer: 'Voltara',
        model: 'V4',
        mount_pt_mapping: { 'Drive End': 'Drive End', 'Non-drive End': 'Fan End', Inlet: 'Housing' },
      },
      ['id', 'asset_seq_id'],
    ]);
    if (changed !== expected) throw new Error(`Sent: ${changed}`);
  },
);

flow('a copy keeps all but the names, and can be deleted', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await openGroups(page, 'Compressor Station');
  await websockets(cloud, 'device', 1);
  await selectAsset(page, 'Compressor Train');
  await control(page, Ids.BTN_COPY_PT).click();
  await control(page, Editor.INPUT_PT_NAME).fill('Compressor Twin');
  await save(page);
  await picture(page, 'powertrain-copy');
  for (const place of [1, 2, 3]) {
    await control(page, card(place)).click();
    await (await atRest(control(page, `${card(place)}/INPUT_NAME`))).fill(`Twin ${place}`);
  }
  await control(page, Editor.ADDITIONAL_SETTINGS).click();
  await expectText(page, '08:00, 16:00');
  await picture(page, 'powertrain-settings');
  await save(page);
  await expectText(page, 'Success: Powertrain');
  await selectAsset(page, 'Compressor Twin');
  await control(page, Ids.BTN_DELETE_GROUP).click();
  await control(page, Ids.BTN_DELETE).click();
  await expectText(page, 'Compressor Twin was deleted');
  await assetCard(page, 'Compressor Twin').waitFor({ state: 'detached' });
});

flow('who is no super admin changes only names of a saved powertrain', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn();
  await openGroups(page, 'Test Bench');
  await websockets(cloud, 'device', 1);
  await selectAsset(page, 'Roller Train');
  await control(page, Ids.BTN_EDIT_GROUP).click();
  await control(page, card(1)).click();
  for (const id of [Editor.INPUT_PT_RANGE_MIN, `${card(1)}/INPUT_SR_NUM`])
    if (await control(page, id).isEditable()) throw new Error(`Can be changed: ${id}`);
  if (await control(page, `${card(1)}/MODEL`).isEnabled()) throw new Error('The model can be changed');
  for (const id of [Editor.ADD_COMPONENT, Editor.IMPORT_NARROWBANDS, Editor.ADDITIONAL_SETTINGS]) {
    if (await page.getByTestId(id).count()) throw new Error(`Is there: ${id}`);
  }
  await expectText(page, 'Rolling Mill Drive End');
  await picture(page, 'powertrain-names-only');
  await control(page, `${card(1)}/INPUT_NAME`).fill('Table Roller');
  await save(page);
  await expectText(page, 'Success: Powertrain');
  await openGroups(page, 'Roller Train');
  await assetCard(page, 'Table Roller').waitFor();
});
