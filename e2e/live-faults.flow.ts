// What people are told when a sensor beside them doesn't answer as it should. Afterwards they can go on.
import { closeToast, eventually, expectText, flow } from './harness';
import { card, openLive, outwait } from './harness/live';

const reading = 'm2d_sensor_data';
type Case = [fault: { kind: string; request?: string; value?: unknown; times?: number }, card: string, told: RegExp];

const readings: Case[] = [
  [{ kind: 'other reply type' }, 'ACCELEROMETER', /Received invalid data from the device/],
  [{ kind: 'broken JSON' }, 'HUMIDITY', /Received invalid data from the device/],
  [{ kind: 'write fails', request: undefined }, 'HUMIDITY', /Received invalid data from the device/],
  [{ kind: 'error code' }, 'ACCELEROMETER', /Received empty sensor data from the device/],
  [{ kind: 'error code' }, 'HUMIDITY', /Received empty sensor data from the device/],
  [{ kind: 'without field', value: 'data.custom_settings' }, 'ACCELEROMETER', /Received empty sensor data/],
  [{ kind: 'other value', value: { 'data.sample_block': '?' } }, 'ACCELEROMETER', /Failed to process the data/],
  [
    { kind: 'other value', value: { 'data.custom_settings.sampling_freq': 0 }, times: 9 },
    'ACCELEROMETER',
    /Unable to calculate TVE value/,
  ],
  [{ kind: 'silent' }, 'HUMIDITY', /Sensor data request timed out/],
  [{ kind: 'silent' }, 'ACCELEROMETER', /Sensor data request timed out/],
];

flow('a reading that fails says why, and leaves no spinner and no dialog', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test');
  const sensor = await openLive(page, cloud, 'provisioned');
  await page.clock.install();
  for (const [fault, name, told] of readings) {
    const before = await sensor.asked(reading);
    await sensor.fault({ request: reading, times: 1, ...fault });
    await card(page, name).click();
    if (fault.kind === 'silent') {
      await eventually('the question', async () => (await sensor.asked(reading)) > before);
      await outwait(page, 71_000);
    }
    await expectText(page, told);
    if (name === 'ACCELEROMETER') await picture(page, 'live-failed-reading');
    await page.locator('[aria-modal="true"]').waitFor({ state: 'detached' });
    await closeToast(page, told);
  }
});
