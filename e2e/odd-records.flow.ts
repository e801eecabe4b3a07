import { PowertrainTestIDs as Editor } from '@/features/device/powertrain/testIds';
import { atRest, control, expectText, flow } from './harness';
import { alarmCard, openAlarms } from './harness/alarms';
import { assetCards, Ids, openGroups, selectAsset } from './harness/assets';
import { sidebar } from './harness/menu';
import { websockets } from './harness/websockets';

flow('odd records in every list of the cloud are left out, and cost nothing else', async ({ openSignedIn, cloud }) => {
  await cloud.post('odd-records');
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await openGroups(page, 'Compressor Station');
  const cards = await assetCards(page);
  if (new Set(cards).size < cards.length || !cards.includes('COMPRESSOR_TRAIN'))
    throw new Error(`Listed: ${cards.join()}`);
  await websockets(cloud, 'device');
  await selectAsset(page, 'Compressor Train');
  await control(page, Ids.BTN_EDIT_GROUP).click();
  await control(page, `${Editor.COMPONENT_FORM}/3`).waitFor();
  if (await page.getByTestId(`${Editor.COMPONENT_FORM}/4`).count()) throw new Error('An odd component can be edited');
  await page.evaluate('phoneBack()');

  await openAlarms(page);
  await cloud.post('alarms', { device_id: 1, name: 'Odd noise', alarm_type: 'ASSET' });
  await alarmCard(page, 'Odd noise').waitFor();

  await sidebar(page, 'ORGANIZATION_ITEM').getByRole('button').first().click();
  await (await atRest(sidebar(page, 'ORGANIZATION_ITEM/USERS'))).click();
  await expectText(page, 'Ada Admin');
  await page.getByTestId('FEATURES/ORG-SETTINGS/USER-MANAGEMENT/COMPONENTS/USER-LIST/BTN_INVITE_USER').click();
  await (await atRest(page.getByText('No Org Selected'))).click();
  await atRest(page.getByRole('checkbox', { name: 'Plant 1' }));
});
