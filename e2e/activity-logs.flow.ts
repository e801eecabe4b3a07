import type { Page } from 'playwright-core';
import { ActivityLogsTestIDs as Ids } from '@/features/activity-logs/testIds';
import { control, eventually, expectNoText, expectText, flow, shown, type World } from './harness';
import { assetCard, openGroups } from './harness/assets';
import { moveFingers } from './harness/fingers';
import { openMenu, sidebar } from './harness/menu';
import { switchOrganisation } from './harness/organisations';

const openLogs = async (page: Page) => {
  await openMenu(page);
  await sidebar(page, 'ACTIVITY_LOGS_ITEM').click();
};

/** The times of the entries on screen, from the top down, as texts that sort like the times do. */
const times = async (page: Page) => {
  const seen = await page.getByText(/^\d{1,2} [A-Z][a-z]{2} \d\d \d\d:\d\d$/).evaluateAll(elements =>
    elements
      .filter(element => element.checkVisibility())
      .map(element => ({ top: element.getBoundingClientRect().top, text: element.textContent ?? '' }))
      .filter(({ top }) => top > 0 && top < innerHeight),
  );
  return seen.sort((a, b) => a.top - b.top).map(({ text }) => new Date(text).toISOString());
};

const inOrder = async (page: Page, order: 'newest first' | 'oldest first') => {
  const sort = (found: string[]) => {
    const ascending = [...found].sort();
    return order === 'oldest first' ? ascending : ascending.reverse();
  };
  return eventually(`entries with the ${order}`, async () => {
    const found = await times(page);
    return found.length > 3 && found[0] !== found.at(-1) && found.join() === sort(found).join() ? found : undefined;
  });
};

const pagesAsked = async (cloud: World['cloud']) =>
  (await cloud.requests('GET', 'activity_logs')).map(({ path }) => Number(/\?page=(\d+)/.exec(path)?.[1]));

/** Turns the wheel until the last entry of all pages stands on screen, and tells its time. */
const readToTheEnd = async (page: Page, cloud: World['cloud']) => {
  await page.mouse.move(200, 500);
  let last = '';
  await eventually('the end of the third page', async () => {
    const before = last;
    await page.mouse.wheel(0, 1500);
    await page.waitForTimeout(100);
    last = (await times(page)).at(-1) ?? '';
    return (
      (await pagesAsked(cloud)).includes(3) &&
      before !== '' &&
      before === last &&
      !(await page.getByText('Fetching more activity logs').isVisible())
    );
  });
  return last;
};

flow(
  'the log of the last day is read to its end, reversed, opened and searched',
  async ({ openSignedIn, cloud, picture }) => {
    const page = await openSignedIn('admin@acme.test');
    await openLogs(page);
    await inOrder(page, 'newest first');
    await picture(page, 'logs');

    const oldest = await readToTheEnd(page, cloud);
    await picture(page, 'logs-end');
    if ((await pagesAsked(cloud)).includes(4)) throw new Error('Asked for a page after the last');

    await control(page, Ids.BTN_SORT).click();
    const [first] = await inOrder(page, 'oldest first');
    if (first !== oldest)
      throw new Error(`The list ended with ${oldest}, but begins with ${first} after it was reversed`);

    const descriptions = page.getByText('Description: ');
    await page.getByText('Name: ').filter({ visible: true }).nth(0).click();
    await descriptions.waitFor();
    await picture(page, 'logs-open');
    await page.getByText('Name: ').filter({ visible: true }).nth(2).click();
    await eventually('only the second entry stays open', async () => (await descriptions.count()) === 1);

    const before = (await pagesAsked(cloud)).length;
    await control(page, Ids.SELECT_DATE_TIME).click();
    await page.getByTestId(`${Ids.DATE_TIME_PICKER}/BTN_SAVE`).click();
    await eventually('the chosen range is asked for', async () => (await pagesAsked(cloud)).length > before);
    await inOrder(page, 'oldest first');
    await descriptions.waitFor();

    await control(page, Ids.BTN_SEARCH).click();
    await control(page, Ids.SEARCH_BAR).fill('FIRMWARE 2.4');
    await expectNoText(page, 'Device Settings');
    await expectText(page, 'Firmware');
    await picture(page, 'logs-search');
    await control(page, Ids.SEARCH_BAR).fill('nowhere to be found');
    await expectText(page, 'No logs found for the searched text');
    await picture(page, 'logs-search-nothing');
    await control(page, `${Ids.SEARCH_BAR}/BTN_CLEAR_SEARCH`).click();
    await expectText(page, 'Device Settings');
  },
);

flow('after a switch the log is that of the other organisation, for the same time', async ({ openSignedIn, cloud }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await openLogs(page);
  await inOrder(page, 'newest first');
  await control(page, Ids.SELECT_DATE_TIME).click();
  await page.getByTestId(`${Ids.DATE_TIME_PICKER}/BTN_SAVE`).click();
  const rangesOf = async (slug: string) =>
    (await cloud.requests('GET', `orgs/${slug}/activity_logs`)).map(({ path }) => /start=.*/.exec(path)?.[0]);
  await eventually('the chosen range', async () => (await rangesOf('acme')).length > 1);
  await switchOrganisation(page, 'ACME', 'beta');
  const [range] = await eventually("Beta's log", async () =>
    (await rangesOf('beta')).length > 0 ? rangesOf('beta') : undefined,
  );
  if (range !== (await rangesOf('acme')).at(-1)) throw new Error(`Another range was asked for: ${range}`);
  await inOrder(page, 'newest first');
});

flow(
  'a log that could not be read comes with a pull on the list or a press on Retry',
  async ({ openSignedIn, cloud, picture }) => {
    const page = await openSignedIn('admin@acme.test');
    await cloud.fault({ path: 'activity_logs', status: 500 });
    await openLogs(page);
    await expectText(page, 'Error fetching activity logs');
    await picture(page, 'logs-failed');
    await cloud.clearFaults();
    await moveFingers(page, [
      { x: 200, y: 300 },
      { x: 200, y: 450 },
    ]);
    await inOrder(page, 'newest first');
    await expectNoText(page, 'Error fetching activity logs');

    await cloud.fault({ path: 'activity_logs', status: 500 });
    await control(page, Ids.BTN_SORT).click();
    await expectText(page, 'Error fetching activity logs');
    await cloud.clearFaults();
    await shown(page, 'Retry').click();
    await inOrder(page, 'oldest first');
  },
);

const openSensorLog = async (page: Page) => {
  await openGroups(page, 'Rolling Mill');
  await assetCard(page, 'Rolling Mill Drive End').click();
  await page.getByTestId('FEATURES/DEVICE/DEVICE_DETAILS/TAB/DEVICELOGS').click();
};

flow("a sensor's own log stands among its details", async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test');
  await openSensorLog(page);
  await eventually('its log', async () => (await times(page)).length > 0);
  const names = await page.getByText('Name: ').locator('xpath=following-sibling::*').allTextContents();
  if (names.some(name => name !== 'Rolling Mill Drive End'))
    throw new Error(`Entries of other sensors: ${names.join()}`);
  const asked = (await cloud.requests('GET', 'activity_logs')).at(-1)?.path;
  if (!/resource_type=Device&resource_id=\d+$/.test(asked ?? '')) throw new Error(`Asked for other logs: ${asked}`);
  await picture(page, 'logs-sensor');

  const before = (await pagesAsked(cloud)).length;
  const entries = await times(page);
  await page.getByTestId('FEATURES/DEVICE/DEVICE_DETAILS/TAB/DEVICESETTINGS').click();
  await eventually('another tab', async () => (await times(page)).length === 0);
  await page.getByTestId('FEATURES/DEVICE/DEVICE_DETAILS/TAB/DEVICELOGS').click();
  await eventually('the same entries', async () => (await times(page)).join() === entries.join());
  if ((await pagesAsked(cloud)).length > before) throw new Error('A tab that was kept asked again');
});

flow('who may not read logs is told so', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('user@acme.test', { size: 'tablet' });
  await openSensorLog(page);
  await expectText(page, 'You are not authorized to perform this operation');
  await picture(page, 'logs-refused');
  if ((await sidebar(page, 'ACTIVITY_LOGS_ITEM').count()) > 0) throw new Error('The sidebar offers the logs');
  if ((await cloud.requests('GET', 'activity_logs')).length > 0) throw new Error('The logs were asked for');
});
