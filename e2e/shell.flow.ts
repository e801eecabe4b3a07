/*
 * Walks through the frame around the screens: sidebar, drawer, organisation sheet, offline screen
 * and back key. The flows sign in with different roles, switch the network through cloud.setOnline
 * and watch what appears or goes away. Where something must be absent, a neighbouring element is
 * awaited first, because count looks once and does not wait. Animated sheets are left to come to
 * rest before they are measured or sent back.
 */
import type { Page } from 'playwright-core';
import { atRest, control, eventually, expectNoText, expectText, flow, phoneRecords, shown } from './harness';
import { Ids } from './harness/assets';
import { openMenu, sidebar } from './harness/menu';

const offlineButton = (page: Page, name: string) => page.getByTestId(`FEATURES/COMMON/NO_INTERNET_SCREEN/BTN_${name}`);
const noInternet = /No internet connection/;

flow(
  'without network an installer finds the field work, and then the same organisation again',
  async ({ openSignedIn, cloud, picture }) => {
    const page = await openSignedIn('installer@acme.test', { size: 'tablet' });
    await sidebar(page, 'BTN_ORG_COMPONENT/ACME').waitFor();
    // The first load has to be under way before the network goes, and these requests show that the
    // app has got as far as the devices.
    await eventually(
      'the devices of the organisation',
      async () => (await cloud.requests('GET', 'orgs/acme/devices')).length > 0,
    );

    // The sheet is left open on purpose, so that the offline screen has to cope with something
    // that already lies over the app.
    await sidebar(page, 'BTN_ORG_COMPONENT/ACME').click();
    await expectText(page, 'Switch Organization');
    await cloud.setOnline(false);
    await expectText(page, noInternet);
    for (const name of ['VIEW_LIVE', 'RETAKE_PHOTOS', 'BLE_BATTERY_REPLACE', 'REBOOT_DEVICE'])
      await offlineButton(page, name).waitFor();
    await offlineButton(page, 'VIEW_TEST_MODE').click();
    await expectText(page, 'About Test Mode');
    await picture(page, 'shell-test-mode');
    await page.getByText('Cancel', { exact: true }).click();
    await expectNoText(page, 'About Test Mode');
    await expectText(page, noInternet);

    await offlineButton(page, 'VIEW_LIVE').click();
    await expectNoText(page, noInternet);
    // A sheet counts as gone in two cases: it has no box, where 9999 stands in for its position,
    // or its title lies below 800. A title at 300 is still in view, so the wait goes on.
    await eventually(
      'the sheet to be gone',
      async () => ((await page.getByText('Switch Organization').boundingBox())?.y ?? 9999) > 800,
    );
    await shown(page, 'LIVE').waitFor();
    // The first visible button of the live view has to lead back to the offline screen, as the
    // network is still away.
    await page.getByRole('button').filter({ visible: true }).first().click();
    await expectText(page, noInternet);

    // Empties the record of requests. Otherwise those made before the network went would satisfy
    // the last check at once.
    await cloud.delete('requests');
    await cloud.setOnline(true);
    await expectNoText(page, noInternet);
    await sidebar(page, 'BTN_ORG_COMPONENT/ACME').waitFor();
    await eventually('the devices anew', async () => (await cloud.requests('GET', 'orgs/acme/devices')).length > 0);
  },
);

flow(
  'who may only look sees fewer places, and without network only the live view',
  async ({ openSignedIn, cloud, picture }) => {
    const page = await openSignedIn('user@acme.test', { size: 'tablet' });
    await sidebar(page, 'DEVICE_ITEM').waitFor();
    // The device entry has been awaited above, so the sidebar is drawn by the time this single
    // look is taken.
    if (await sidebar(page, 'ORGANIZATION_ITEM').count())
      throw new Error('A plain user is offered the settings of the organisation');
    await cloud.setOnline(false);
    await offlineButton(page, 'VIEW_LIVE').waitFor();
    // Leaves time for a button that might be drawn late, since the count below is taken just once.
    await page.waitForTimeout(500);
    if (await offlineButton(page, 'REBOOT_DEVICE').count())
      throw new Error('A plain user is offered to reboot a sensor');
    await picture(page, 'shell-offline-user');
  },
);

flow('the sidebar opens the group of the place where the user is', async ({ openSignedIn, picture }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await sidebar(page, 'ALARMS_ITEM').getByRole('button').first().click();
  await sidebar(page, 'ALARMS_ITEM/SENSOR').click();
  await picture(page, 'shell-alarms');
  await sidebar(page, 'DEVICE_ITEM').click();
  // The group is closed when none of its buttons reports itself as expanded; this reads the same
  // state that a screen reader is told.
  await eventually(
    'the closed group',
    async () => (await sidebar(page, 'ALARMS_ITEM').getByRole('button', { expanded: true }).count()) === 0,
  );
  await sidebar(page, 'BTN_COLLAPSE').click();
  // Folding moves the button to the left edge, so an x below 10 means done. A missing box counts
  // as 100, that is, as not yet folded.
  await eventually(
    'the folded drawer',
    async () => ((await sidebar(page, 'BTN_COLLAPSE').boundingBox())?.x ?? 100) < 10,
  );
  await picture(page, 'shell-folded');
});

flow('a sheet closed by its button rises to the same place after a spinner', async ({ openSignedIn, cloud }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  const openSheet = async () => {
    await sidebar(page, 'BTN_ORG_COMPONENT/ACME').click();
    // The title is measured only after it has come to rest; on the way up its y would differ from
    // run to run.
    return (await (await atRest(shown(page, 'Switch Organization'))).boundingBox())?.y;
  };
  const place = await openSheet();
  await shown(page, 'Dismiss').click();
  await page.getByText('Switch Organization').waitFor({ state: 'detached' });
  // Going offline and back makes the app load again, which brings up the spinner that the sheet
  // must not be disturbed by.
  await cloud.setOnline(false);
  await expectText(page, noInternet);
  await cloud.setOnline(true);
  await expectText(page, 'Rolling Mill');
  // Whatever modal layer is still up would catch the press that opens the sheet, so it must have
  // left the page first.
  await page.locator('[aria-modal="true"]').waitFor({ state: 'detached' });
  const next = await openSheet();
  // The two heights must be equal to the pixel, as no tolerance is given.
  if (next !== place) throw new Error(`The sheet rose to ${next} instead of ${place}`);
});

flow('the drawer of a phone closes at every choice, also at the place where the user is', async ({ openSignedIn }) => {
  const page = await openSignedIn('admin@acme.test');
  const assets = sidebar(page, 'DEVICE_ITEM');
  await expectText(page, 'Rolling Mill');
  // Out of reach for the Tab key and for readers of the screen too.
  await assets.waitFor({ state: 'hidden' });
  await openMenu(page);
  // The assets are already on the screen, so this press changes no place and still has to close
  // the drawer.
  await (await atRest(assets)).click();
  await assets.waitFor({ state: 'hidden' });
});

flow('the back key closes what lies over the assets, and not the app', async ({ openSignedIn }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  const goBack = () => page.evaluate(() => (window as unknown as { phoneBack: () => boolean }).phoneBack());
  await expectText(page, 'Rolling Mill');
  await control(page, Ids.DEVICE_LIST_FAB).click();
  // The menu must have finished opening, so that the back key meets something that can be closed.
  await atRest(control(page, `${Ids.DEVICE_LIST_FAB}/GROUP`));
  await goBack();
  await control(page, `${Ids.DEVICE_LIST_FAB}/GROUP`).waitFor({ state: 'hidden' });
  await sidebar(page, 'BTN_ORG_COMPONENT/ACME').click();
  await atRest(shown(page, 'Switch Organization'));
  await goBack();
  await page.getByText('Switch Organization').waitFor({ state: 'detached' });
  // Both presses were used up by the menu and the sheet. A record here would mean that one of them
  // went through to the phone.
  if ((await phoneRecords(page, 'backKey')).length > 0) throw new Error('The app was closed');
});
