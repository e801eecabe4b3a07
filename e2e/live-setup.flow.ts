// How a sensor is prepared for live mode when not everything goes well.
import { closeToast, eventually, expectNoText, expectText, flow } from './harness';
import { outwait } from './harness/live';
import { sensorOf } from './harness/radio';
import { storeText } from './harness/store';

flow('a sensor that is silent or confused while it is prepared can be tried again', async world => {
  const { openSignedIn, cloud, picture } = world;
  const page = await openSignedIn('admin@acme.test');
  const sensor = sensorOf(cloud, 'provisioned');
  await sensor.fault({ kind: 'silent', request: 'm2d_dev_info', times: 8 });
  await sensor.fault({ kind: 'without field', request: 'm2d_profile_get', value: 'profile' });
  await expectText(page, 'Compressor Station');
  await page.getByText('LIVE', { exact: true }).click();
  await expectText(page, 'Press the Blue Button');
  await page.clock.install();
  await sensor.pressButton();
  // The message must come for both attempts, not only for the first.
  for (const sent of [4, 8]) {
    for (let times = sent - 3; times <= sent; times += 1) {
      await eventually('the question', async () => (await sensor.asked('m2d_dev_info')) === times);
      await outwait(page, 5000);
    }
    await expectText(page, "No response received for 'Device Info' command.");
    await closeToast(page, 'No response received');
  }
  await expectText(page, /the key `profile` is missing/);
  await picture(page, 'live-no-profile');
  // The app drops the link and connects the sensor again by itself.
  await expectText(page, 'Select Sensor');
});

flow(
  'a new sensor that stays away after its first profile is no longer waited for',
  async ({ openSignedIn, cloud }) => {
    const page = await openSignedIn('admin@acme.test');
    const sensor = sensorOf(cloud, 'new-cellular');
    await sensor.fault({ kind: 'stay away after restart' });
    await expectText(page, 'Compressor Station');
    await page.getByText('LIVE', { exact: true }).click();
    await expectText(page, 'Press the Blue Button');
    await page.clock.install();
    await sensor.pressButton();
    await eventually('the restart', async () => (await sensor.read()).log.some(({ text }) => text === 'restarts'));
    // The app begins to wait when it notices the lost link. No screen shows that, so look into the store.
    await eventually('the lost link', async () => (await storeText(page)).includes('"connectionManager":{"state":0}'));
    await page.clock.fastForward(20_000);
    await expectText(page, 'Device discovery timed-out');
    await expectNoText(page, 'Preparing the device for LIVE mode');
    await sensor.pressButton();
    await expectText(page, 'Device not provisioned');
  },
);
