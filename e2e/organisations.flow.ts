import type { Page } from 'playwright-core';
import { atRest, eventually, expectText, flow } from './harness';

const button = 'SRC/CONFIG/SIDEBAR/BTN_ORG_COMPONENT';
const sheet = `${button}/ORG_SELECTOR`;

const openSheet = async (page: Page, name: string) => {
  await page.getByTestId(`${button}/${name}`).click();
  await atRest(page.getByTestId(`${sheet}/LIST`));
};
const select = (page: Page) => page.getByTestId(`${sheet}/FOOTER/SELECT_ORG_SUBORG_BTN`).click();

flow('an administrator switches to a sub-organisation and finds it again after a reload', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await openSheet(page, 'ACME');
  await page.getByTestId(`${sheet}/acme/EXPAND_COLLAPSE_ARROW`).click();
  await page.getByTestId(`${sheet}/plant_2/acme`).click();
  await expectText(page, 'Acme → Plant 2');
  await picture(page, 'organisation-sheet');
  await select(page);
  await expectText(page, 'Organization switched');
  await eventually('the report of the switch', async () => (await cloud.requests('POST', 'plant_2/mark_last_switch_to')).length === 1);
  await page.reload();
  await expectText(page, 'Parent org: Acme');
  await openSheet(page, 'PLANT_2');
  await expectText(page, 'Acme → Plant 2');
  await page.getByTestId(`${sheet}/plant_1/acme`).waitFor();
});

flow('who has several organisations but never chose one can choose', async ({ openSignedIn, picture }) => {
  const page = await openSignedIn('super@staff.test', { size: 'tablet' });
  await expectText(page, 'Select an organization from the menu');
  await openSheet(page, 'SELECT_ORG');
  await expectText(page, 'No org selected');
  await picture(page, 'organisation-first-choice');
  await page.getByTestId(`${sheet}/beta`).click();
  await select(page);
  await page.getByTestId(`${button}/BETA`).waitFor();
});

flow('every call reaches its own service with a token, and a refused list leaves the session alone', async ({ openSignedIn, cloud }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await page.getByTestId(`${button}/ACME`).waitFor();
  const calls = await eventually('the first loads', async () => {
    const requests = await cloud.requests('GET', 'orgs/acme');
    return requests.some(({ path }) => path.includes('devices')) ? requests : undefined;
  });
  const lost = calls.filter(({ hasBearer, status }) => !hasBearer || status >= 400);
  if (lost.length > 0) throw new Error(`Calls without a token or refused: ${JSON.stringify(lost)}`);

  await cloud.fault({ method: 'GET', path: 'orgs$', status: 500 });
  await page.reload();
  await expectText(page, 'Internal Server Error');
  await page.getByTestId(`${button}/ERROR`).waitFor();
  await cloud.clearFaults();
  await page.reload();
  await page.getByTestId(`${button}/ACME`).waitFor();
});

flow('who belongs to no organisation reads what to do and logs out', async ({ openSignedIn, picture }) => {
  const page = await openSignedIn('nobody@acme.test');
  await expectText(page, 'You are currently not a part of any organization');
  await picture(page, 'organisation-none');
  await page.getByTestId('FEATURES/ORGANISATION/NO_ORG/BTN_OK').click();
  await page.getByTestId('FEATURES/AUTH/LOGIN/INPUT_EMAIL').waitFor();
});
