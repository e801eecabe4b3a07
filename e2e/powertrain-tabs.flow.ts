import type { Page } from 'playwright-core';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { PowertrainsScreenTestIDs as Ids } from '@/features/device/powertrain/overview/testIds';
import { atRest, control, eventually, expectNoText, expectText, flow } from './harness';
import { alarmCard } from './harness/alarms';
import { openMenu, sidebar } from './harness/menu';
import { switchOrganisation } from './harness/organisations';
import { websockets } from './harness/websockets';

const row = (page: Page, name: string) => control(page, `${Ids.TREE_ROW}/${convertToUpperCaseAndReplace(name)}`);
const tab = (page: Page, name: string) => control(page, `${Ids.TAB}/${name}`);
const path = (page: Page, text: string) => page.getByText(text, { exact: true }).waitFor();

const openPowertrains = async (page: Page) => {
  await openMenu(page);
  await (await atRest(sidebar(page, 'POWERTRAINS_ITEM'))).click();
  await row(page, 'Compressor Train').waitFor();
  await path(page, 'Compressor Station > Compressor Train');
};

/**
 * Chooses a powertrain by pressing the badge with its number of sensors. A short press on a badge counts as a press on
 * the row.
 */
const choose = async (page: Page, name: string) => {
  await (await atRest(row(page, name).getByText(/^\d+\/\d+$/))).click();
  await page.getByTestId('RIGHT_DRAWER_BACKDROP').waitFor({ state: 'detached' });
};

const openRowMenu = async (page: Page, name: string) => {
  const menu = `${Ids.TREE_ROW}/${convertToUpperCaseAndReplace(name)}/MENU`;
  await control(page, menu).click();
  return (entry: string) => control(page, `${menu}/${entry}`);
};

flow(
  'the first powertrain is selected; another is found by filter and search, and four tabs tell of it',
  async ({ openSignedIn, cloud, picture }) => {
    const page = await openSignedIn();
    await openPowertrains(page);
    await picture(page, 'powertrains-tree');

    await control(page, 'SEVERITY/ALERT_NONE').click();
    await row(page, 'Compressor Train').waitFor({ state: 'detached' });
    await row(page, 'Air Compressors').waitFor();
    await control(page, 'SEVERITY/ALERT_FATAL').click();
    await control(page, Ids.BTN_SEARCH).click();
    await control(page, Ids.SEARCH_BAR).fill('roller');
    await row(page, 'Compressor Station').waitFor({ state: 'detached' });
    await picture(page, 'powertrains-search');
    await choose(page, 'Roller Train');
    await path(page, 'Test Bench > Roller Train');
    await expectText(page, 'Roller Motor Drive End');
    await expectText(page, /^\d+ %$/);
    await expectNoText(page, 'Compressor Motor Drive End');
    await picture(page, 'powertrains-sensors');

    await tab(page, 'IMAGES').click();
    await expectText(page, /^Roller/);
    await expectText(page, /^1 \/ \d+$/);
    await picture(page, 'powertrains-photos');
    await page.getByText('2D Image').click();
    await page
      .getByTestId(/^ASSET_IMAGE\/MARKER/)
      .first()
      .waitFor();
    await picture(page, 'powertrains-picture');

    await tab(page, 'TRENDS').click();
    const chart = page.frameLocator('iframe');
    await chart.getByText('Roller Motor Drive End - Total Vibration Energy').waitFor();
    await control(page, Ids.TRENDS_DATAPOINT).click();
    await control(page, 'TRENDS_DATAPOINTS/SEARCH').fill('surface');
    await (await atRest(control(page, 'TRENDS_DATAPOINTS/SNS_TEMP_SURFACE'))).click();
    await chart.getByText(/^Roller Motor Drive End - .*Temp/).waitFor();
    await control(page, Ids.TRENDS_DURATION).click();
    await control(page, 'TRENDS_DURATIONS/1 Week').click();
    await eventually('a week of temperatures', async () => {
      const [asked] = (await cloud.requests('GET', 'historical_data')).slice(-1);
      const query = new URLSearchParams(asked?.path.split('?')[1]);
      return Number(query.get('end')) - Number(query.get('start')) === 7 * 86_400_000;
    });
    await expectText(page, '1W');
    await picture(page, 'powertrains-trends');

    await tab(page, 'ALARMS').click();
    await control(page, Ids.BTN_ALARMS_SCREEN).waitFor();
    await picture(page, 'powertrains-alarms');
    if (await page.getByTestId(`${Ids.TAB}/ANOMALY`).count()) throw new Error('An admin sees the anomalies');
  },
);

flow(
  'a super admin has a fifth tab; a powertrain moves to another group, and never goes while sensors are at work',
  async ({ openSignedIn, cloud, picture }) => {
    const tablet = { size: 'tablet' } as const;
    const page = await openSignedIn('super@staff.test', tablet);
    await switchOrganisation(page, 'SELECT_ORG', 'acme');
    const other = await openSignedIn('admin@acme.test', tablet);
    await Promise.all([openPowertrains(page), openPowertrains(other)]);
    await websockets(cloud, 'device', 2);

    const entry = await openRowMenu(page, 'Compressor Train');
    if (await entry('Delete Powertrain').isEnabled()) throw new Error('A powertrain at work may be deleted');
    await entry('Move To').click();
    const target = await atRest(control(page, `${Ids.MOVE_ROW}/TEST_BENCH`));
    if (await control(page, Ids.BTN_MOVE).isEnabled()) throw new Error('It may be moved to nowhere');
    await target.click();
    await picture(page, 'powertrains-move');
    await control(page, Ids.BTN_MOVE).click();
    await path(page, 'Test Bench > Compressor Train');
    await path(other, 'Test Bench > Compressor Train');

    await choose(page, 'Compressor Train');
    await tab(page, 'ANOMALY').click();
    await expectText(page, 'Compressor Motor Drive End: Vibration over baseline');
    await control(page, Ids.ANOMALY_SEARCH).fill('TEMP');
    await expectNoText(page, /Vibration over baseline/);
    await expectText(page, 'Compressor Screw Drive End: Temperature above ambient');
    await picture(page, 'powertrains-anomalies');

    await tab(page, 'ALARMS').click();
    await alarmCard(page, 'High vibration: Compressor Screw Drive End').waitFor();
    await control(page, Ids.BTN_ALARMS_SCREEN).click();
    await expectText(page, 'Asset Alarms');
    await alarmCard(page, 'High vibration: Compressor Screw Drive End').waitFor();
  },
);
