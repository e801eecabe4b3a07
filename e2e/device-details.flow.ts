import type { Page } from 'playwright-core';
import { showProgressFor } from '@/core/feedback/progress';
import { DeviceDetailsTestIDs as Ids } from '@/features/device/device-details/testIds';
import { control, eventually, expectNoText, expectText, flow, type World } from './harness';
import { assetCard, openGroups } from './harness/assets';
import { dispatchTo } from './harness/store';
import { websockets } from './harness/websockets';

type TabId = 'SENSORDASHBOARD' | 'DEVICEDATA' | 'DEVICESETTINGS' | 'DEVICELOGS' | 'DEVICELOCATION';

const openTab = (page: Page, tab: TabId) => control(page, `${Ids.TAB}/${tab}`).click();
const settings = (page: Page, id: string) => control(page, `${Ids.SETTINGS}/${id}`);

const openSensor = async (page: Page, ...path: string[]) => {
  await openGroups(page, ...path.slice(0, -1));
  await assetCard(page, path.at(-1)!).click();
};

const sentTo = async (cloud: World['cloud'], method: string, path: string | RegExp) =>
  (await cloud.requests(method, path)).map(({ body }) => body);

flow('a renamed sensor is called so above its settings and in the list', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn();
  await openSensor(page, 'Rolling Mill', 'Rolling Mill Drive End');
  await websockets(cloud, 'device', 1);
  await openTab(page, 'DEVICESETTINGS');
  await expectText(page, 'Rolling Mill Drive End');
  await picture(page, 'details-settings');
  await settings(page, 'GENERAL_SETTINGS').click();
  const name = settings(page, 'GENERAL_SETTINGS/INPUT_DEVICE_NAME');
  await name.fill('Pump 3.1');
  await settings(page, 'GENERAL_SETTINGS/INPUT_DEVICE_NAME/BTN_DONE').click();
  await expectText(page, 'Enter a valid device name');
  await picture(page, 'details-general');
  await name.fill('Roll Gap, left');
  await settings(page, 'GENERAL_SETTINGS/INPUT_DEVICE_NAME/BTN_DONE').click();
  await expectText(page, 'Device Details Updated Successfully!');
  await expectText(page, 'Roll Gap, left');
  await control(page, Ids.BTN_BACK).click();
  await assetCard(page, 'Roll Gap, left').waitFor();
});

flow('a moved marker is kept once it is confirmed', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn();
  await openSensor(page, 'Rolling Mill', 'Rolling Mill Drive End');
  await openTab(page, 'DEVICELOCATION');
  await expectText(page, 'Long press and drag the marker to enable location editing.');
  await picture(page, 'details-location');
  const marker = page.getByTestId('MAP/MARKER');
  const drag = async (right: number, down: number) => {
    const box = (await marker.boundingBox())!;
    await page.mouse.move(box.x + 22, box.y + 22);
    await page.mouse.down();
    await page.mouse.move(box.x + 22 + right, box.y + 22 + down, { steps: 5 });
    await page.mouse.up();
  };
  const button = (id: string) => control(page, `FEATURES/DEVICE/DEVICE_DETAILS/COMPONENTS/LOCATION/${id}`);
  await drag(80, 40);
  await button('BTN_CANCEL').click();
  await expectText(page, 'Long press and drag the marker to enable location editing.');
  await drag(60, 0);
  await picture(page, 'details-location-moved');
  await button('BTN_CONFIRM').click();
  await expectText(page, 'Device Details Updated Successfully!');
  const [sent, ...others] = (await sentTo(cloud, 'PUT', /devices\/1$/)) as {
    location: { lat: number; long: number };
  }[];
  if (!sent || others.length > 0) throw new Error('One new place was to be sent');
  await eventually('the place in the record read anew', async () => {
    const asked = await cloud.requests('GET', /devices\/1$/);
    return asked.length > 1;
  });
});

flow('a sensor is rebooted, and both of its SIM cards can be read', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('installer@acme.test', { size: 'tablet' });
  await openSensor(page, 'Rolling Mill', 'Finishing Stand', 'Finishing Stand Drive End');
  await openTab(page, 'DEVICESETTINGS');
  await settings(page, 'BTN_REBOOT').click();
  await expectText(page, 'Device reboot command sent');
  const orders = await sentTo(cloud, 'POST', 'devices/2/actions');
  if (JSON.stringify(orders) !== '[{"payload":{"set_device_state":"reboot"}}]') throw new Error(JSON.stringify(orders));
  await settings(page, 'NETWORK_SETTINGS').click();
  const provider = page.getByTestId('NETWORK_SETTINGS/Network Provider');
  await eventually('the first card', async () => (await provider.inputValue()) === 'North Mobile');
  await page.getByText('SIM 2', { exact: true }).first().click();
  await eventually('the second card', async () => (await provider.inputValue()) === 'South Mobile');
  await picture(page, 'details-network');
});

flow('a tab that is pressed just as the spinner comes up opens all the same', async ({ openSignedIn }) => {
  const page = await openSignedIn();
  await openSensor(page, 'Rolling Mill', 'Rolling Mill Drive End');
  const tab = control(page, `${Ids.TAB}/DEVICELOGS`);
  const spinner = page.locator('[aria-modal="true"]');
  await tab.click({ trial: true });
  await spinner.waitFor({ state: 'detached' });
  const { x, y } = (await tab.boundingBox())!;
  await page.mouse.move(x + 20, y + 20);
  await page.mouse.down();
  await dispatchTo(page, showProgressFor('LATE'));
  await page.waitForTimeout(300);
  await page.mouse.up();
  await spinner.waitFor();
  await page.locator(`[data-testid="${Ids.TAB}/DEVICELOGS"][aria-selected="true"]`).waitFor();
});

flow('a link from one sensor to another shows only the other', async ({ openSignedIn, cloud }) => {
  const page = await openSignedIn();
  await openSensor(page, 'Rolling Mill', 'Rolling Mill Drive End');
  await openTab(page, 'DEVICESETTINGS');
  await expectText(page, 'Rolling Mill Drive End');
  await eventually('its profile', async () => (await cloud.requests('GET', 'device_profiles')).length === 1);
  await cloud.openLink(cloud.portalLink('acme/devices/2/settings'));
  await expectText(page, 'Finishing Stand Drive End');
  await expectNoText(page, 'Rolling Mill Drive End');
  await eventually(
    'the profile of the other',
    async () => (await cloud.requests('GET', 'device_profiles')).length === 2,
  );
  await control(page, Ids.BTN_BACK).click();
  await assetCard(page, 'Finishing Stand Drive End').click();
  await cloud.openLink(cloud.portalLink('beta/devices/20002/settings'));
  await expectText(page, 'Paper Machine');
});

flow('who only looks on finds every field locked', async ({ openSignedIn, picture }) => {
  const page = await openSignedIn('user@acme.test');
  await openSensor(page, 'Rolling Mill', 'Rolling Mill Drive End');
  await openTab(page, 'DEVICESETTINGS');
  await settings(page, 'GENERAL_SETTINGS').click();
  for (const field of ['NAME', 'DESCRIPTION']) {
    const input = settings(page, `GENERAL_SETTINGS/INPUT_DEVICE_${field}`);
    if (await input.isEditable()) throw new Error(`A viewer may change the ${field}`);
  }
  if ((await settings(page, 'BTN_REBOOT').count()) > 0) throw new Error('A viewer may reboot the sensor');
  await picture(page, 'details-viewer');
});

flow(
  'a sensor closes with its organisation; one with outside data has no dashboard',
  async ({ openSignedIn, cloud }) => {
    const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
    await assetCard(page, 'Spare Sensor 60').click();
    const tab = (id: TabId) => control(page, `${Ids.TAB}/${id}`);
    await page.locator(`[data-testid="${Ids.TAB}/DEVICEDATA"][aria-selected="true"]`).waitFor();
    if (await tab('SENSORDASHBOARD').isEnabled()) throw new Error('Its dashboard can be opened');
    await openTab(page, 'DEVICESETTINGS');
    await settings(page, 'DEVICE_SETTINGS').click();
    await expectText(page, 'Structureborne Microphone');
    await cloud.openLink(cloud.portalLink('beta/app/alarms?alarm_type=SENSOR'));
    await expectText(page, 'Alarms');
    await page.getByTestId(`${Ids.TAB}/DEVICEDATA`).waitFor({ state: 'detached' });
    const foreign = await cloud.requests('GET', /orgs\/beta\/(devices|device_profiles)\/[\w-]+$/);
    if (foreign.length > 0)
      throw new Error(`Asked of the other organisation: ${foreign.map(({ path }) => path).join()}`);
  },
);
