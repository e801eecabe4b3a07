/*
 * Breaks one of the app's workflows on purpose and checks that the app recovers without a reload.
 * An action that throws when read is dispatched, the error toast is awaited, and then the
 * organisation list, the websockets, the push registration and the switch of organisation must all
 * work again.
 */
import type { Page } from 'playwright-core';
import { OrgListActions } from '@/features/organisation/orgList/actions';
import { closeToast, eventually, expectText, flow } from './harness';
import { assetCard } from './harness/assets';
import { orgButton, switchOrganisation } from './harness/organisations';
import { dispatchTo, exposeStore, type StorePage } from './harness/store';
import { websockets } from './harness/websockets';

/** Sends an action that fails when its worker reads it; no screen can send one. */
const dispatchBroken = async (page: Page, type: string) => {
  // Has to come first, since the code below finds the store on the window.
  await exposeStore(page);
  await page.evaluate(actionType => {
    // Built inside the page because a getter would not survive the transfer from the test; only
    // the type is passed over. Creating and dispatching the object is harmless until something
    // reads slug.
    const broken = {
      type: actionType,
      get slug(): never {
        throw new Error('Broken on purpose');
      },
    };
    (window as unknown as StorePage).appStore.dispatch(broken);
  }, type);
};

flow('a workflow that breaks takes nothing with it for long', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await assetCard(page, 'Rolling Mill').waitFor();
  await websockets(cloud, 'device');
  const registrations = () => cloud.requests('POST', 'notif_token');
  await eventually('the registration for pushes', async () => (await registrations()).length === 1);
  await dispatchBroken(page, 'FEATURES/DEVICE/REFRESH_ASSET_LIST');
  await expectText(page, 'Unexpected error occurred');
  await expectText(page, 'Please try again');
  await picture(page, 'restart-toast');
  await closeToast(page, 'Please try again');
  // Taken after the failure, so that only an answer to an action sent from here on can raise the
  // count.
  const answered = (await cloud.requests('GET', /orgs$/)).length;
  await eventually('workflows that listen again', async () => {
    // Sent anew on each try: an action dispatched before the workflows listen again would simply
    // be lost, and waiting for its request would not help.
    await dispatchTo(page, OrgListActions.fetchOrgList());
    return (await cloud.requests('GET', /orgs$/)).length > answered;
  });
  await websockets(cloud, 'device');
  await eventually(
    'another one, since the first is no longer looked after',
    async () => (await registrations()).length === 2,
  );
  // Ends with a whole journey through the restarted workflows, from the tap to the request that
  // reports the switch.
  await switchOrganisation(page, 'ACME', 'beta');
  await eventually(
    'the report of the switch',
    async () => (await cloud.requests('POST', 'beta/mark_last_switch_to')).length === 1,
  );
  await orgButton(page, 'BETA').waitFor();
});
