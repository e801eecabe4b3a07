import type { Route } from 'playwright-core';
import { SidebarScreenTestIDs as Menu } from '@/app/navigation/sidebar/testIds';
import { eventually, expectText, flow, shown } from './harness';
import { assetCard, Ids as Assets } from './harness/assets';
import { confirmChoice, openSwitchSheet, orgButton, sheetRow, switchOrganisation } from './harness/organisations';
import { loginField, signIn } from './harness/signIn';

flow(
  'an administrator switches to a sub-organisation and finds it again after a reload',
  async ({ openSignedIn, cloud, picture }) => {
    const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
    await openSwitchSheet(page, 'ACME');
    await sheetRow(page, 'acme/EXPAND_COLLAPSE_ARROW').click();
    await sheetRow(page, 'plant_2/acme').click();
    await expectText(page, 'Acme → Plant 2');
    await picture(page, 'organisation-sheet');
    await confirmChoice(page);
    await expectText(page, 'Organization switched');
    await eventually(
      'the report of the switch',
      async () => (await cloud.requests('POST', 'plant_2/mark_last_switch_to')).length === 1,
    );
    await page.reload();
    await expectText(page, 'Parent org: Acme');
    await openSwitchSheet(page, 'PLANT_2');
    await expectText(page, 'Acme → Plant 2');
    await sheetRow(page, 'plant_1/acme').waitFor();
  },
);

flow('who has several organisations but never chose one can choose', async ({ openSignedIn, picture }) => {
  const page = await openSignedIn('super@staff.test', { size: 'tablet' });
  await expectText(page, 'Select an organization from the menu');
  await openSwitchSheet(page, 'SELECT_ORG');
  await expectText(page, 'No org selected');
  await picture(page, 'organisation-first-choice');
  await sheetRow(page, 'beta').click();
  await confirmChoice(page);
  await orgButton(page, 'BETA').waitFor();
});

flow('who asks for the organisations before they are there gets them as soon as they are', async ({ open, cloud }) => {
  await cloud.fault({ method: 'GET', path: 'orgs$', delayMs: 4000 });
  const page = await open({ size: 'tablet' });
  await signIn(page, 'super@staff.test');
  // Sent as an event, since the spinner already covers the button: a quick user could press before that.
  await page.getByTestId(/BTN_ORG_COMPONENT\/(LOADING|SELECT_ORG)$/).dispatchEvent('click');
  if (await sheetRow(page, 'beta').isVisible()) throw new Error('They were there already');
  await sheetRow(page, 'beta').waitFor();
});

flow(
  'every call reaches its own service with a token, and a refused list leaves the session alone',
  async ({ openSignedIn, cloud }) => {
    const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
    await orgButton(page, 'ACME').waitFor();
    const calls = await eventually('the first loads', async () => {
      const requests = await cloud.requests('GET', 'orgs/acme');
      return requests.some(({ path }) => path.includes('devices')) ? requests : undefined;
    });
    const lost = calls.filter(({ hasBearer, status }) => !hasBearer || status >= 400);
    if (lost.length > 0) throw new Error(`Calls without a token or refused: ${JSON.stringify(lost)}`);

    await cloud.fault({ method: 'GET', path: 'orgs$', status: 500 });
    await page.reload();
    await expectText(page, 'Internal Server Error');
    await cloud.clearFaults();
    await orgButton(page, 'ERROR').click();
    await orgButton(page, 'ACME').waitFor();
  },
);

flow('who belongs to no organisation reads what to do and logs out', async ({ openSignedIn, picture }) => {
  const page = await openSignedIn('nobody@acme.test');
  await expectText(page, 'You are currently not a part of any organization');
  await picture(page, 'organisation-none');
  // What lay below it, the back key would bring up.
  await page.getByTestId(Assets.BTN_SIDEBAR_MENU).waitFor({ state: 'detached' });
  await page.getByTestId('FEATURES/ORGANISATION/NO_ORG/BTN_OK').click();
  await loginField(page, 'INPUT_EMAIL').waitFor();
});

flow('the menu follows what a sub-organisation has', async ({ openSignedIn }) => {
  const page = await openSignedIn('super@staff.test', { size: 'tablet' });
  await expectText(page, 'Select an organization from the menu');
  await switchOrganisation(page, 'SELECT_ORG', 'acme');
  await page.getByTestId(Menu.GEN_AI_BOT_ITEM).waitFor();
  await switchOrganisation(page, 'ACME', 'acme/EXPAND_COLLAPSE_ARROW', 'plant_2/acme');
  await expectText(page, 'Parent org: Acme');
  await page.getByTestId(Menu.GEN_AI_BOT_ITEM).waitFor({ state: 'detached' });
  await page.getByTestId(Menu.ACTIVITY_LOGS_ITEM).waitFor();
});

flow('what arrives late for an organisation that was left never shows', async ({ openSignedIn, cloud }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await assetCard(page, 'Rolling Mill').waitFor();
  // Held back here and not by the cloud: what the browser hasn't sent by the time the user turns back never gets there.
  const reads = ['users/self', 'devices', 'device_groups'];
  const held: Route[] = [];
  await page.route(new RegExp(`orgs/beta/(${reads.join('|')})`), route => void held.push(route));
  // Switches by links, because they don't have to wait for the spinner as presses do.
  const follow = (slug: string) => cloud.openLink(cloud.portalLink(`${slug}/app/alarms?alarm_type=ASSET`));
  await follow('beta');
  await eventually('the requests for Beta', async () =>
    reads.every(read => held.some(route => route.request().url().includes(read))),
  );
  await follow('acme');
  await orgButton(page, 'ACME').waitFor();
  await page.getByTestId(Menu.DEVICE_ITEM).click();
  await assetCard(page, 'Rolling Mill').waitFor();
  for (const route of held) await route.fulfill({ response: await route.fetch() });
  await page.waitForTimeout(500);
  // Looked at once: a list that is read again later would take the wrong rows away.
  if (await assetCard(page, 'Paper Machine').isVisible()) throw new Error("Beta's assets stand in Acme");
  await expectText(page, 'Org. role: Admin');
});

flow('who could not be told their rights asks again', async ({ openSignedIn, cloud }) => {
  await cloud.fault({ method: 'GET', path: 'users/self', status: 500 });
  const page = await openSignedIn('admin@acme.test');
  await shown(page, 'Retry').waitFor();
  await cloud.clearFaults();
  await shown(page, 'Retry').click();
  await assetCard(page, 'Rolling Mill').waitFor();
});
