/*
 * Drives the installation of sensors from the first tap on an asset card to a working device, with
 * a simulated sensor and cloud at the other end. Most flows sign in as the installer, take the
 * photos, set a fault if one is wanted and only then press the sensor's button, because the press
 * starts the set-up. Results are checked on the screen and also behind it: in the sensor's own
 * state, the cloud's recorded requests and the uploaded files. Faults and clock changes therefore
 * have to stand before the step that they are meant to hit.
 */
import type { Page } from 'playwright-core';
import { DeviceDetailsTestIDs as Details } from '@/features/device/device-details/testIds';
import { control, eventually, expectNoText, expectText, flow, shown } from './harness';
import { assetCard, openGroups } from './harness/assets';
import { captureSensor, chooseOrientation } from './harness/fieldJobs';
import { removeButton, uploadedPhotos } from './harness/photos';
import { sensorOf } from './harness/radio';
import { signIn } from './harness/signIn';
import { storeText } from './harness/store';

const cellular = 'Spare Sensor 30';
const wifi = 'Spare Sensor 45';
const network = 'FEATURES/DEVICE/ADD_DEVICE/WIFI';
const hint = 'Press the blue button to start installation';

/**
 * Waits until the card's text holds neither word. The pattern matches parts of words, so "Never
 * Provisioned" keeps it waiting just as a running "Processing" would.
 */
const atWork = (page: Page, name: string) =>
  eventually(`${name} at work`, async () => !/Provision|Process/.test(await assetCard(page, name).innerText()));

flow(
  'an installer attaches a cellular sensor, and every open app sees it',
  async ({ openSignedIn, cloud, picture }) => {
    // This second app is open before the installation begins and is never reloaded or touched by
    // the flow, so a changed card there must come from an update that reached it by itself.
    const other = await openSignedIn('admin@acme.test', { size: 'tablet' });
    await assetCard(other, cellular).getByText('Never Provisioned').waitFor();
    const page = await openSignedIn('installer@acme.test');
    await assetCard(page, cellular).click();
    await expectText(page, 'Attach Device');
    await captureSensor(page, picture);
    await expectText(page, hint);
    await picture(page, 'provisioning-hint');
    // Leaves time for a press while the set-up runs.
    await cloud.fault({ path: 'attach-device', delayMs: 4000, times: 1 });
    // The delay has to be set before this press, otherwise the request could pass at full speed
    // and the running state would be gone before the picture and the press below.
    await sensorOf(cloud, 'new-cellular').pressButton();
    await expectText(page, 'Attaching sensor to cloud endpoint');
    await picture(page, 'provisioning-running');
    // An accidental press on the photos must not disturb the set-up.
    await removeButton(page, 'INSTALL').click({ force: true });
    await expectText(page, /^Sensor provision/);
    await assetCard(page, cellular).waitFor();
    for (const app of [page, other]) await atWork(app, cellular);
    // Uploads may end later than the set-up itself, so the count is awaited and not read once. The
    // count of 3 is exact: a photo lost to the forced press would leave it at 2.
    await eventually('its photos', async () => (await uploadedPhotos(cloud, 30)).length === 3);
  },
);

flow('a link lost before the sensor has its code costs only a second try', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('installer@acme.test');
  const sensor = sensorOf(cloud, 'new-cellular');
  await assetCard(page, cellular).click();
  await captureSensor(page);
  // Cuts the link at the very request that would hand over the configuration, so the sensor is
  // left without it and can be set up again.
  await sensor.fault({ kind: 'drop link', request: 'm2d_prov_cfg' });
  await sensor.pressButton();
  await expectText(page, 'Device Disconnected');
  await expectText(page, /disconnected while attach device was in progress/);
  await picture(page, 'provisioning-failed');
  await shown(page, 'OK').click();
  await expectText(page, hint);
  // The flow presses no button a second time: after OK the app has to find the sensor and finish
  // by itself, which is why this wait gets 40 seconds.
  await expectText(page, /^Sensor provision/, 40_000);
  await atWork(page, cellular);
});

flow(
  'the installer picks the network of a WiFi sensor, and a link waits until it is set up',
  async ({ openSignedIn, cloud, picture }) => {
    const page = await openSignedIn('installer@acme.test');
    await assetCard(page, wifi).click();
    await captureSensor(page);
    await sensorOf(cloud, 'new-wifi').pressButton();
    await control(page, `${network}/NETWORK/Plant floor`).click();
    // The link arrives between the choice of the network and the password, in the middle of the
    // set-up.
    await cloud.openLink(cloud.portalLink('acme/app/alarms?alarm_type=SENSOR'));
    // Proves that the app has taken in the link while the password is still missing. Without this
    // wait the link might arrive only after the join, and the flow would pass without testing any
    // postponement.
    await eventually('the link', async () =>
      (await storeText(page)).includes('"universalLinking":{"status":"SUCCESS"'),
    );
    await control(page, `${network}/INPUT_PASSWORD`).fill('floor-pass');
    await picture(page, 'provisioning-wifi');
    await control(page, `${network}/BTN_JOIN`).click();
    await expectText(page, /^Sensor provision/);
    // Comes after the success text on purpose: the alarms named by the link may open only when the
    // set-up is over.
    await expectText(page, 'Alarms');
    // Asks the sensor and not the screen, since the app could report success without having passed
    // on the network.
    if (!(await sensorOf(cloud, 'new-wifi').read()).hasWifi) throw new Error('The sensor was told no network');
  },
);

flow('a session that ends elsewhere costs no photo of an installation', async ({ openSignedIn, cloud }) => {
  const page = await openSignedIn('installer@acme.test');
  await assetCard(page, cellular).click();
  await captureSensor(page);
  await expectText(page, hint);
  // The tokens run out, and no new ones are given.
  await cloud.fault({ service: 'userpool', path: '', status: 400, body: { __type: 'NotAuthorizedException' } });
  // Moves the page's clock 90 minutes ahead, so that tokens with a shorter life count as expired,
  // while the fault above refuses their renewal.
  await page.clock.setSystemTime(Date.now() + 90 * 60_000);
  // The photos are still waiting when the connection goes, and the app comes back online with a
  // session that it cannot renew.
  await cloud.setOnline(false);
  await page.waitForTimeout(3000);
  await cloud.setOnline(true);
  await expectText(page, 'Your session has ended. Please log in again.', 60_000);
  // Clock and faults are put right before the sign-in, which would otherwise meet the same refusal
  // from the user pool and a time 90 minutes off.
  await page.clock.setSystemTime(Date.now());
  await cloud.clearFaults();
  await signIn(page, 'installer@acme.test');
  // No photo is taken after the new sign-in, so all three must have outlived the ended session.
  await eventually('its photos', async () => (await uploadedPhotos(cloud, 30)).length === 3, 60_000);
});

flow('a new unit takes the place of another on its machine', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('installer@acme.test');
  await openGroups(page, 'Rolling Mill');
  await assetCard(page, 'Rolling Mill Outlet').click();
  await control(page, `${Details.TAB}/DEVICESETTINGS`).click();
  await control(page, `${Details.SETTINGS}/BTN_REPLACE_UNIT`).click();
  // The sensor has photos already, so only the orientation is missing.
  await chooseOrientation(page);
  const sensor = sensorOf(cloud, 'new-cellular');
  await sensor.pressButton();
  await expectText(page, 'Replacing sensor');
  await picture(page, 'provisioning-replace');
  await expectText(page, /^Sensor provision/);
  // The button returns once the app is back on the settings of the same device, which the steps
  // below rely on.
  await control(page, `${Details.SETTINGS}/BTN_REPLACE_UNIT`).waitFor();
  const [request] = await cloud.requests('PUT', 'orgs/plant_1/devices/reprovision');
  const { state } = await sensor.read();
  // Checks both ends: the cloud must have received the reprovision request, and the sensor itself
  // must carry the id of the device whose place it takes. With no request recorded the
  // destructured value is undefined and fails here too.
  if (!request || state.device_id !== 46) throw new Error(`The unit belongs to ${String(state.device_id)}`);
  await control(page, `${Details.SETTINGS}/GENERAL_SETTINGS`).click();
  const serialNumber = control(page, `${Details.SETTINGS}/GENERAL_SETTINGS/INPUT_SR_NUMBER`);
  // Compares the field with the serial number read from the sensor, so a number left over from the
  // replaced unit keeps it waiting and then fails.
  await eventually('its own serial number', async () => (await serialNumber.inputValue()) === state.serial_no);
});

flow('a refused set-up goes to support without any secret', async ({ openSignedIn, cloud }) => {
  const page = await openSignedIn('installer@acme.test');
  await assetCard(page, wifi).click();
  await captureSensor(page);
  const sensor = sensorOf(cloud, 'new-wifi');
  // Here the sensor answers with an error and keeps the link, unlike the dropped link above, so
  // the app shows a refusal that can be sent to support.
  await sensor.fault({ kind: 'error code', request: 'm2d_prov_cfg' });
  await sensor.pressButton();
  await control(page, `${network}/NETWORK/Guests`).click();
  await control(page, `${network}/INPUT_PASSWORD`).fill('guest-pass');
  await control(page, `${network}/BTN_JOIN`).click();
  await expectText(page, 'Provision command failed');
  await shown(page, 'Contact Support').click();
  await expectNoText(page, 'Provision command failed');
  const mails = await page.evaluate(() =>
    (window as unknown as { phoneRecords: { service: string }[] }).phoneRecords.filter(
      ({ service }) => service === 'mail',
    ),
  );
  const mail = JSON.stringify(mails);
  if (!mail.includes('Mobile App Report ID')) throw new Error(`No mail to support: ${mail}`);
  // A missing key gives undefined, which keeps the wait going until the upload has arrived; then
  // the key itself is returned.
  const log = await eventually('the uploaded log', async () => {
    const files = await cloud.get<{ key: string }[]>('files');
    return files.find(({ key }) => key.includes('prov_'))?.key;
  });
  // Encodes each part of the key by itself so that the slashes stay separators: "logs/a b" becomes
  // "logs/a%20b", not "logs%2Fa%20b".
  const content = await (
    await fetch(`${cloud.url}/control/files/${log.split('/').map(encodeURIComponent).join('/')}`)
  ).text();
  // Must come before the search for secrets, because an empty or unrelated log would pass that
  // search without proving anything.
  if (!content.includes('Provision Device Handler')) throw new Error('The log tells nothing of the set-up');
  // Searches log and mail together for the password typed above and for the name of the one-time
  // code field.
  if (/guest-pass|prov_otp/.test(content + mail)) throw new Error('A secret left the phone');
});
