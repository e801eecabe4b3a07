import type { Page } from 'playwright-core';
import { CreateGroupTestIDs } from '@/features/device/groups/testIds';
import { atRest, control, eventually, expectNoText, expectText, flow } from './harness';
import { assetCard, assetCards, Ids, openGroups, selectAsset } from './harness/assets';
import { websockets } from './harness/websockets';

const createGroupHere = async (page: Page, name: string) => {
  await control(page, Ids.DEVICE_LIST_FAB).click();
  await control(page, `${Ids.DEVICE_LIST_FAB}/GROUP`).click();
  const field = control(page, CreateGroupTestIDs.INPUT_CREATE_GROUP);
  await eventually('a field that can be typed into at once', () =>
    field.evaluate(element => element === document.activeElement),
  );
  await page.keyboard.type(name);
  await page.getByText('Save', { exact: true }).click();
  await assetCard(page, name).waitFor();
};

const rename = async (page: Page, name: string) => {
  await control(page, Ids.INPUT_CREATE_GROUP).fill(name);
  await control(page, Ids.BTN_CREATE_GROUP).click();
};

const isGone = (page: Page, name: string) => assetCard(page, name).waitFor({ state: 'detached' });

flow(
  'a group is made, renamed, filled and deleted while a second browser looks on',
  async ({ openSignedIn, cloud, picture }) => {
    const page = await openSignedIn();
    const other = await openSignedIn('installer@acme.test', { size: 'tablet' });
    await Promise.all([openGroups(page, 'Water Works'), openGroups(other, 'Water Works')]);
    await websockets(cloud, 'device', 2);

    await createGroupHere(page, 'Filters');
    await assetCard(other, 'Filters').waitFor();

    await selectAsset(page, 'Filters');
    await picture(page, 'assets-selected');
    await control(page, Ids.BTN_EDIT_GROUP).click();
    await rename(page, 'Pump House');
    await expectText(page, 'Device group name already exists');
    await picture(page, 'assets-name-taken');
    await rename(page, 'Sand Filters');
    await expectNoText(page, 'Edit Group');
    await assetCard(page, 'Sand Filters').waitFor();
    await assetCard(other, 'Sand Filters').waitFor();

    const sensor = 'Water Works Drive End';
    await selectAsset(page, sensor);
    await control(page, Ids.BTN_MOVE_GROUP).click();
    const moveHere = control(page, `${Ids.MOVE_HERE}/MOVE_HERE`);
    if (await moveHere.isEnabled()) throw new Error('A sensor may be moved to where it is');
    await picture(page, 'assets-move');
    await openGroups(page, 'Sand Filters');
    await moveHere.click();
    await assetCard(page, sensor).waitFor();
    await isGone(other, sensor);
    await openGroups(other, 'Sand Filters');
    await assetCard(other, sensor).waitFor();

    await control(page, `${Ids.BREADCRUMBS}/WATER_WORKS`).click();
    await control(other, `${Ids.BREADCRUMBS}/WATER_WORKS`).click();
    await selectAsset(page, 'Sand Filters');
    await control(page, Ids.BTN_DELETE_GROUP).click();
    await page.getByText('Delete', { exact: true }).last().click();
    await Promise.all([isGone(page, 'Sand Filters'), isGone(other, 'Sand Filters')]);
    await Promise.all([assetCard(page, sensor).waitFor(), assetCard(other, sensor).waitFor()]);
    await expectNoText(page, /is selected/);
  },
);

flow('a group goes into another with all that it holds, and never into itself', async ({ openSignedIn, cloud }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await openGroups(page, 'Rolling Mill');
  await websockets(cloud, 'device', 1);
  await selectAsset(page, 'Finishing Stand');
  await control(page, Ids.BTN_MOVE_GROUP).click();
  const moveHere = control(page, `${Ids.MOVE_HERE}/MOVE_HERE`);
  await openGroups(page, 'Finishing Stand', 'Main Drive');
  if (await moveHere.isEnabled()) throw new Error('A group may be moved into itself');
  await control(page, `${Ids.BREADCRUMBS}/ROLLING_MILL`).click();
  await openGroups(page, 'Reheat Furnace');
  await moveHere.click();
  await openGroups(page, 'Finishing Stand', 'Main Drive', 'Gearbox');
  await assetCard(page, 'Gearbox Inlet').waitFor();
});

flow(
  'a group is made at a place picked from the tree, after a name that is taken there',
  async ({ openSignedIn, cloud, picture }) => {
    const page = await openSignedIn();
    await assetCard(page, 'Rolling Mill').waitFor();
    await websockets(cloud, 'device', 1);
    await control(page, Ids.DEVICE_LIST_FAB).click();
    await control(page, `${Ids.DEVICE_LIST_FAB}/GROUP`).click();
    await control(page, CreateGroupTestIDs.INPUT_CREATE_GROUP).fill('Reheat Furnace');
    await control(page, CreateGroupTestIDs.BOTTOMSHEET_FIELD_GROUP_SELECTION).click();
    await (await atRest(page.getByTestId(/^GROUP_SELECTION/).filter({ hasText: 'Rolling Mill' }))).click();
    await page.getByText('Done', { exact: true }).click();
    await expectText(page, 'Note - The group will be created in the selected Plant 1 Sub-Organization.');
    await page.getByText('Save', { exact: true }).click();
    await expectText(page, /already exists/);
    await picture(page, 'assets-create-refused');
    await control(page, CreateGroupTestIDs.INPUT_CREATE_GROUP).fill('Coilers');
    await page.getByText('Save', { exact: true }).click();
    await openGroups(page, 'Rolling Mill', 'Coilers');
  },
);

flow(
  'a sensor without a unit is deleted, and a cancelled move leaves the rows in their order',
  async ({ openSignedIn, cloud }) => {
    const page = await openSignedIn();
    await assetCard(page, 'Water Works').waitFor();
    const before = await assetCards(page);
    await selectAsset(page, 'Water Works');
    await control(page, Ids.BTN_MOVE_GROUP).click();
    await eventually('the place to go to on top', async () => (await assetCards(page))[0] === 'WATER_WORKS');
    await control(page, `${Ids.MOVE_HERE}/CANCEL`).click();
    await eventually('the old order', async () => (await assetCards(page)).join() === before.join());

    await openGroups(page, 'Water Works');
    await websockets(cloud, 'device', 1);
    await selectAsset(page, 'Water Works Drive End');
    await control(page, Ids.BTN_DELETE_GROUP).click();
    await page.getByText('Delete', { exact: true }).last().click();
    await expectText(page, 'Device deleted successfully!');
    await isGone(page, 'Water Works Drive End');
  },
);

flow(
  'a powertrain is copied and deleted as one thing, and nothing is made inside',
  async ({ openSignedIn, cloud, picture }) => {
    const [copying, page] = [await openSignedIn(), await openSignedIn('admin@acme.test', { size: 'tablet' })];
    await Promise.all([openGroups(copying, 'Compressor Station'), openGroups(page, 'Compressor Station')]);
    await websockets(cloud, 'device', 2);
    await selectAsset(copying, 'Compressor Train');
    await picture(copying, 'assets-powertrain');
    await control(copying, Ids.BTN_COPY_PT).click();
    await expectText(copying, 'Add Powertrain');

    await openGroups(page, 'Compressor Train');
    await control(page, Ids.DEVICE_LIST_FAB).click();
    await expectText(page, 'Creating a powertrain or creating a group inside a powertrain is not allowed');
    await control(page, `${Ids.BREADCRUMBS}/COMPRESSOR_STATION`).click();
    await selectAsset(page, 'Compressor Train');
    await control(page, Ids.BTN_DELETE_GROUP).click();
    await control(page, Ids.BTN_DELETE).click();
    await expectText(page, 'Powertrain will be deleted shortly!');
    await expectText(page, 'Compressor Train was deleted');
    await isGone(page, 'Compressor Train');
  },
);

flow('the severity dot says its levels in words and leads to the alarms', async ({ openSignedIn }) => {
  const page = await openSignedIn();
  await openGroups(page, 'Water Works');
  await assetCard(page, 'Cooling Towers').getByTestId('ASSET_SEVERITY').click();
  await page.getByTestId('ASSET_SEVERITY/Sensor Severity -  Critical').waitFor();
  await page.getByTestId('ASSET_SEVERITY/Asset Severity -  Critical').click();
  await expectText(page, 'Asset Alarms');
});
