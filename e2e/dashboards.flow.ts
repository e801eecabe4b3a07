import type { FrameLocator, Locator, Page } from 'playwright-core';
import { DashboardScreenTestIDs as Ids } from '@/features/dashboard/testIds';
import { atRest, control, eventually, expectText, flow, uncovered, type World } from './harness';
import { alarmCards } from './harness/alarms';
import { openMenu, sidebar } from './harness/menu';

const chartPage = (page: Page): FrameLocator => page.locator('iframe').filter({ visible: true }).first().contentFrame();

const widget = (page: Page, title: string) => chartPage(page).getByRole('region', { name: title, exact: true });

/** Widgets are drawn once they come into view. */
const showWidget = async (page: Page, title: string) => {
  await widget(page, title).scrollIntoViewIfNeeded();
  return widget(page, title);
};

const pressWithin = async (page: Page, button: Locator) => {
  await button.waitFor();
  await uncovered(page);
  await button.click();
};

const openDashboard = async (page: Page, name: string) => {
  await openMenu(page);
  const entry = sidebar(page, `DASHBOARD_LIST/${name}`);
  // The group is built anew, and folded, when its list arrives: a press before would be lost.
  await entry.waitFor({ state: 'attached' });
  await sidebar(page, 'DASHBOARD_LIST').getByRole('button').first().click();
  await entry.click();
};

const openLink = (cloud: World['cloud']) => cloud.openLink(cloud.portalLink('acme/app/custom-dashboard'));

const turn = async (page: Page, width: number, height: number) => {
  await control(page, Ids.BTN_CHART_ROTATE).click();
  await page.setViewportSize({ width, height });
  await atRest(control(page, Ids.BTN_NEXT_WIDGET));
};

flow(
  'the default dashboard from a link: events, batteries, a phone on its side',
  async ({ openSignedIn, cloud, picture }) => {
    const page = await openSignedIn('admin@acme.test');
    await openMenu(page);
    await openLink(cloud);
    await widget(page, 'Plant health').locator('canvas').first().waitFor();
    await (await showWidget(page, 'Energy cost')).getByText('Invalid selection of Measures').waitFor();
    await widget(page, 'Open alarms').getByText(/^\d+$/).waitFor();
    await picture(page, 'dashboard-default');

    const events = async () => (await cloud.requests('GET', 'event_data')).length;
    await eventually('spectra of the last events', async () => (await events()) === 20);
    await pressWithin(
      page,
      (await showWidget(page, 'Spectra of the last events')).getByRole('button', { name: 'Events' }),
    );
    await page.getByTestId('FEATURES/DASHBOARD/WATERFALL_EVENTS/BTN_CLEAR_ALL').click();
    const boxes = page.getByRole('checkbox').filter({ visible: true });
    for (const place of [0, 1, 2]) await boxes.nth(place).click();
    await picture(page, 'dashboard-events');
    await page.getByText('Done').click();
    await eventually('the three chosen spectra', async () => (await events()) === 23);

    const batteries = (await showWidget(page, 'Batteries to replace')).getByRole('listitem');
    await batteries.first().waitFor();
    const before = await batteries.count();
    await batteries.first().getByRole('button').click();
    await page.getByText('Yes', { exact: true }).click();
    await expectText(page, 'Battery status updated successfully');
    await eventually('one battery less', async () => (await batteries.count()) === before - 1);
    await widget(page, 'Batteries to replace').getByRole('button', { name: 'Export list' }).click();
    await expectText(page, 'Report saved successfully');
    await picture(page, 'dashboard-batteries');

    await chartPage(page).getByRole('region').last().scrollIntoViewIfNeeded();
    await turn(page, 915, 412);
    const shown = async () => chartPage(page).getByRole('region').first().getAttribute('aria-label');
    const first = await shown();
    if (first === 'Plant health') throw new Error('The turned phone went back to the first widget');
    await control(page, Ids.BTN_NEXT_WIDGET).click();
    await eventually('the next widget', async () => (await shown()) !== first);
    await picture(page, 'dashboard-landscape');
    await control(page, Ids.BTN_PREVIOUS_WIDGET).click();
    await eventually('the first widget again', async () => (await shown()) === first);
  },
);

flow('another dashboard becomes the default and opens from the link', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test');
  await openDashboard(page, 'VIEW_ALL');
  await expectText(page, 'Select Dashboard');
  await picture(page, 'dashboard-list');
  const card = page.locator(`[data-testid^="${Ids.SELECT_DASHBOARD_CARD}/"]`).filter({ hasText: 'Machine Health' });
  await card.locator('[data-testid$="/BTN_DEFAULT"]').click();
  await page.getByText('Apply', { exact: true }).click();
  await expectText(page, 'User dashboard set default successfully');
  await page.reload();
  await openMenu(page);
  await openLink(cloud);
  await widget(page, 'Plant health by week').locator('canvas').first().waitFor();
  await pressWithin(page, (await showWidget(page, 'Machines with alarms')).getByRole('button').first());
  await expectText(page, 'Alarms');
});

flow('figures follow the cloud, a failed one can be asked for again, and a link ends where it leads', async world => {
  const { openSignedIn, cloud, picture } = world;
  await cloud.fault({ path: 'asset_health', status: 503, body: {} });
  const page = await openSignedIn('admin@acme.test');
  await openDashboard(page, 'PLANT_OVERVIEW');
  await widget(page, 'Plant health').getByText('This could not be loaded.').waitFor();
  await picture(page, 'dashboard-failed-widget');
  await cloud.clearFaults();
  await pressWithin(page, widget(page, 'Plant health').getByRole('button', { name: 'Retry' }));
  await widget(page, 'Plant health').locator('canvas').first().waitFor();

  const openAlarms = async () => Number(await widget(page, 'Open alarms').getByText(/^\d+$/).innerText());
  const before = await openAlarms();
  await cloud.post('alarms', { device_id: 3, name: 'New noise', slug: 'acme' });
  await control(page, Ids.BTN_SIDEBAR_MENU).click();
  await sidebar(page, 'DASHBOARD_LIST/PLANT_OVERVIEW').click();
  await eventually('one alarm more', async () => (await openAlarms()) === before + 1);

  await cloud.openLink(cloud.portalLink('beta/app/alarms?alarm_type=SENSOR'));
  const readOf = async (what: string) => (await cloud.requests('GET', `orgs/beta/${what}`)).length > 0;
  await eventually('its dashboards', async () => (await readOf('org_features')) && (await readOf('dashboard/')));
  await alarmCards(page).first().waitFor();
});

for (const size of ['phone', 'tablet'] as const) {
  flow(`every kind of widget draws on a ${size}`, async ({ openSignedIn, picture }) => {
    const page = await openSignedIn('admin@acme.test', { size });
    await openDashboard(page, 'EVERY_KIND');
    const widgets = chartPage(page).getByRole('region');
    if (size === 'tablet') {
      await control(page, Ids.BTN_NEXT_WIDGET).waitFor();
      for (let place = 0; place < 5; place += 1) {
        await picture(page, `widgets-tablet-${place}`);
        const before = await widgets.first().getAttribute('aria-label');
        await control(page, Ids.BTN_NEXT_WIDGET).click();
        await eventually('the next widgets', async () => (await widgets.first().getAttribute('aria-label')) !== before);
      }
      return;
    }
    await eventually('all widgets', async () => (await widgets.count()) === 26);
    await (await showWidget(page, 'Unknown drawing')).getByText('Chart unavailable at the moment').waitFor();
    await (await showWidget(page, 'Alarms nobody has')).getByText('No data found').waitFor();
    for (const title of ['Surface temperatures', 'Alarms by week', 'Vibration energy by machine']) {
      await (await showWidget(page, title)).locator('canvas').first().waitFor();
    }
  });
}

/** Finds a critical alarm by its colour, since the whole map is one picture. */
const redPlace = (map: Locator) =>
  map
    .locator('canvas')
    .first()
    .evaluate(element => {
      const { width, height, clientWidth } = element as HTMLCanvasElement;
      const pixels = (element as HTMLCanvasElement).getContext('2d')!.getImageData(0, 0, width, height).data;
      for (let place = 0; place < pixels.length; place += 4) {
        if (pixels[place]! < pixels[place + 1]! + 120 || pixels[place]! < pixels[place + 2]! + 120) continue;
        const scale = clientWidth / width;
        const [x, y] = [(place / 4) % width, Math.floor(place / 4 / width)];
        // This is the topmost pixel of the bubble, so touch a little below it.
        return { x: x * scale, y: y * scale + 4 };
      }
      return null;
    });

flow('a place on the map tells about its alarm and leads there', async ({ openSignedIn, picture }) => {
  const page = await openSignedIn('admin@acme.test');
  await openDashboard(page, 'SITES');
  const map = widget(page, 'Alarms on the map');
  await pressWithin(page, map.getByRole('button', { name: 'About the bubbles' }));
  await expectText(page, 'About Bubble Marker');
  await page.getByText('Ok', { exact: true }).click();

  await map
    .locator('canvas')
    .first()
    .hover({ position: await eventually('a red bubble', () => redPlace(map)) });
  await page.mouse.down();
  await expectText(page, 'Go to alarm');
  await page.mouse.up();
  await picture(page, 'dashboard-map-alarm');
  await page.getByText('Go to alarm').click();
  await expectText(page, 'Asset Alarms');
  await alarmCards(page).first().waitFor();
  await picture(page, 'dashboard-map-alarms');
});
