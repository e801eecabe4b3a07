import type { Page } from 'playwright-core';
import { control, eventually, expectNoText, expectText, flow, longPress, phoneRecords, type World } from './harness';
import { assetCard, assetCards, Ids, openGroups, selectAsset } from './harness/assets';
import { moveFingers } from './harness/fingers';
import { sidebar } from './harness/menu';

/** Waits until the list begins with these cards, in this order. */
const expectCards = async (page: Page, ...names: string[]) => {
  const isShown = async () => (await assetCards(page)).slice(0, names.length).join() === names.join();
  await eventually(`the cards ${names.join(', ')}`, isShown);
};

const search = async (page: Page, text: string) => {
  await control(page, Ids.BTN_DEVICE_SEARCH).click();
  await control(page, Ids.DEVICE_SEARCH_BAR).fill(text);
};

const push = (cloud: World['cloud'], data: object) =>
  cloud.post('push', {
    slug: 'acme',
    mode: 'foreground',
    notification: { title: 'Provisioning', body: 'Pump' },
    data: { feature: 'Device', ...data },
  });

flow(
  'the top level shows while the list of all sensors is still on its way, and its groups stay',
  async ({ openSignedIn, cloud }) => {
    await cloud.fault({ path: 'orgs/acme/devices$', delayMs: 10_000 });
    const page = await openSignedIn();
    const wholeListAnswered = async () => (await cloud.requests('GET', /orgs\/acme\/devices$/)).length > 0;
    await assetCard(page, 'Rolling Mill').waitFor();
    await assetCard(page, 'Spare Sensor 15').waitFor({ timeout: 6000 });
    if (await wholeListAnswered()) throw new Error('The list of all sensors was there already');

    await openGroups(page, 'Rolling Mill');
    await expectCards(page, 'FINISHING_STAND', 'REHEAT_FURNACE');
    await assetCard(page, 'Rolling Mill Drive End').waitFor({ timeout: 6000 });
    await eventually('the whole list', wholeListAnswered);
    await page.waitForTimeout(1000);
    await assetCard(page, 'Finishing Stand').waitFor();
    await assetCard(page, 'Rolling Mill Drive End').waitFor();
  },
);

flow('search, breadcrumbs, a pull on the list, and a push', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn();
  await assetCard(page, 'Water Works').waitFor();
  await search(page, 'feed pump 3');
  await expectCards(page, 'FEED_PUMP_3', 'FEED_PUMP_3_DRIVE_END');
  await picture(page, 'assets-search');
  await assetCard(page, 'Feed Pump 3').click();
  await control(page, Ids.BTN_DEVICE_SEARCH).waitFor();
  await expectCards(page, 'FEED_PUMP_3_DRIVE_END', 'FEED_PUMP_3_INLET');

  await control(page, `${Ids.BREADCRUMBS}/WATER_WORKS`).click();
  await expectCards(page, 'COOLING_TOWERS', 'PUMP_HOUSE');
  await search(page, 'rolling');
  await expectText(page, 'No Assets');
  await control(page, `${Ids.DEVICE_SEARCH_BAR}/BTN_CLEAR_SEARCH`).click();
  await expectCards(page, 'COOLING_TOWERS', 'PUMP_HOUSE');
  await control(page, `${Ids.BREADCRUMBS}/ASSETS`).click();
  await expectCards(page, 'COMPRESSOR_STATION', 'ROLLING_MILL');

  await cloud.delete('requests');
  await cloud.fault({ path: 'orgs/acme/devices$', delayMs: 700 });
  await moveFingers(page, [
    { x: 200, y: 300 },
    { x: 200, y: 450 },
  ]);
  await page.getByTestId('REFRESHING').waitFor();
  await page.getByTestId('REFRESHING').waitFor({ state: 'detached' });
  await eventually('the sensors and both group lists, read anew', async () => {
    const asked = await cloud.requests('GET', /orgs\/acme\/device(s$|_groups)/);
    return new Set(asked.map(({ path }) => path)).size === 3;
  });

  await push(cloud, { details: 'PROV-FAILED', resource_id: 15 });
  await assetCard(page, 'Spare Sensor 15').getByText('Provisioning Failed').waitFor();
  await assetCard(page, 'Spare Sensor 15').click();
  await eventually('the scan for a new unit', async () => !(await assetCard(page, 'Spare Sensor 15').isVisible()));
});

flow(
  'the back key and the menu lead up through the tree; a return to the app reads the level anew',
  async ({ openSignedIn, cloud }) => {
    const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
    const goBack = () => page.evaluate('phoneBack()');
    await openGroups(page, 'Water Works', 'Pump House');
    await selectAsset(page, 'Feed Pumps');
    await goBack();
    await expectNoText(page, 'Feed Pumps is selected');
    await search(page, 'pump');
    await goBack();
    await control(page, Ids.BTN_DEVICE_SEARCH).waitFor();
    await goBack();
    await expectCards(page, 'COOLING_TOWERS', 'PUMP_HOUSE');
    await goBack();
    await expectCards(page, 'COMPRESSOR_STATION', 'ROLLING_MILL');
    if ((await phoneRecords(page, 'backKey')).length > 0) throw new Error('The app closed before the top was reached');
    await goBack();
    if ((await phoneRecords(page, 'backKey')).length !== 1) throw new Error('Back from the top closes the app');

    await openGroups(page, 'Water Works', 'Pump House');
    await sidebar(page, 'DEVICE_ITEM').click();
    await expectCards(page, 'COMPRESSOR_STATION', 'ROLLING_MILL');

    await openGroups(page, 'Test Bench');
    const readings = async () => (await cloud.requests('GET', /devices\?fq_dg_path=15$/)).length;
    await eventually('the level after the step', async () => (await readings()) > 0);
    const before = await readings();
    await page.evaluate(() => {
      for (const state of ['hidden', 'visible']) {
        Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
        document.dispatchEvent(new Event('visibilitychange'));
      }
    });
    await eventually('the level after the return', async () => (await readings()) > before);
  },
);

flow(
  'the picture of a machine shows its sensors; the critical one blinks',
  async ({ openSignedIn, cloud, picture }) => {
    const page = await openSignedIn();
    await openGroups(page, 'Water Works', 'Cooling Towers');
    const markers = page.getByTestId(/^ASSET_IMAGE\/MARKER\//);
    await eventually('a marker for each of the four sensors', async () => (await markers.count()) === 4);
    const fills = () =>
      markers.locator('path').evaluateAll(paths => paths.map(path => (path.getAttribute('fill') ?? '').toLowerCase()));
    const seen = new Set<string>();
    await eventually('both colours of the blink', async () => {
      for (const fill of await fills()) seen.add(fill);
      return seen.has('#dc0000') && seen.has('#ee7258');
    });
    await picture(page, 'assets-machine');

    await longPress(markers.first());
    await expectText(page, 'Anomaly:');
    await page.getByText('Ok', { exact: true }).click();
    await expectNoText(page, 'Anomaly:');

    await cloud.fault({ path: 'image.jpg', status: 404 });
    await control(page, `${Ids.BREADCRUMBS}/WATER_WORKS`).click();
    await openGroups(page, 'Cooling Towers');
    await expectText(page, 'No asset image found');
  },
);

flow('a viewer changes nothing and attaches nothing', async ({ openSignedIn, picture }) => {
  const page = await openSignedIn('user@acme.test', { size: 'tablet' });
  await openGroups(page, 'Water Works');
  const sensor = assetCard(page, 'Water Works Drive End');
  await sensor.getByText('Never Provisioned').waitFor();
  await longPress(sensor);
  await sensor.click();
  await expectText(page, 'You are not authorized to attach or re-provision a device');
  await picture(page, 'assets-viewer');
  for (const id of [Ids.BTN_CANCEL_EDIT, Ids.DEVICE_LIST_FAB, Ids.SESNOR_MENU]) {
    if ((await page.getByTestId(id).count()) > 0) throw new Error(`Offered to a viewer: ${id}`);
  }
});
