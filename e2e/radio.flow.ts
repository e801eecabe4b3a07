/*
 * Exercises the Bluetooth test page against simulated sensors and a simulated phone: scanning,
 * permissions, order by signal, connecting, and requests that get no answer. Sensors appear in the
 * list after a button press, and a tap on an entry opens the link. Changes are made on the phone
 * or the sensor and then awaited on the page, so each step needs the result of the one before it.
 */
import type { Page } from 'playwright-core';
import { eventually, expectText, flow, type OpenOptions } from './harness';

import { answerPermission, changePhone, sensorOf } from './harness/radio';

const place = 'bluetooth-test';
const devInfo = 'm2d_dev_info';

/**
 * Exact matching keeps a longer label that merely contains the name from being found.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
/**
 * Finds the entries by the start of their test id, whatever follows it, and leaves out hidden
 * ones, so that counts and order match what the user sees.
 */
const listed = (page: Page) => page.getByTestId(/^FRAMEWORK\/BLE\/TEST\/(iot-|vevuruduzu)/).filter({ visible: true });

flow('the test page follows Bluetooth, location and the permission for it', async ({ open, picture, cloud }) => {
  const page = await open({ place });
  await expectText(page, 'BLE State: PoweredOn');
  await sensorOf(cloud, 'provisioned').pressButton();
  await listed(page).first().waitFor();
  await changePhone(page, { bluetooth: 'PoweredOff' });
  await expectText(page, 'BLE State: PoweredOff');
  await expectText(page, 'No devices found');
  await picture(page, 'radio-off');
  await button(page, 'Turn On BLE').click();
  await expectText(page, 'BLE State: PoweredOn');
  await listed(page).first().waitFor();

  await answerPermission(page, 'location', 'denied');
  await button(page, 'Check Permission').waitFor();
  await expectText(page, 'No devices found');
  await answerPermission(page, 'location', 'granted');
  await changePhone(page, { isLocationOn: false });
  await button(page, 'Turn ON Location').click();
  await listed(page).first().waitFor();
});

flow('sensors stand in the order of their strength and go when they fall silent', async ({ open, cloud, picture }) => {
  const [near, far] = [sensorOf(cloud, 'new-cellular'), sensorOf(cloud, 'new-wifi')];
  await near.change({ rssi: -45 });
  await far.change({ rssi: -80 });
  const page = await open({ place });
  // The weaker sensor is pressed and listed first. Order of discovery would thus put C00 on top,
  // and only sorting by strength (-45 before -80) gives S00 and then C00.
  await far.pressButton();
  await listed(page).first().waitFor();
  await near.pressButton();
  await eventually('both, the near one first', async () => {
    const names = await listed(page).allInnerTexts();
    return names.length === 2 && names[0]!.endsWith('S00') && names[1]!.endsWith('C00');
  });
  await picture(page, 'radio-two-sensors');
  await near.sleep();
  await eventually('one left', async () => (await listed(page).count()) === 1);
  await expectText(page, /C00$/);
});

/**
 * Takes the press as a function so that it happens after the page is open and able to hear it.
 * Callers hand over the bare method, so it must work without its object.
 */
const connectByHand = async (open: (options: OpenOptions) => Promise<Page>, press: () => Promise<unknown>) => {
  const page = await open({ place });
  await press();
  await listed(page).first().click();
  await expectText(page, 'RW Ready');
  return page;
};

flow(
  'after a link that the sensor dropped the app scans again, and a lone sensor connects by itself',
  async ({ open, cloud }) => {
    const sensor = sensorOf(cloud, 'legacy');
    const page = await connectByHand(open, sensor.pressButton);
    await expectText(page, /^Connected to vevuruduzu-/);
    await sensor.drop('Connection lost');
    await expectText(page, 'Disconnected');
    await listed(page).first().waitFor();
    // No entry is tapped after the drop, so this text can only come from a connection that the app
    // made by itself.
    await expectText(page, 'RW Ready');
  },
);

flow('a sensor tells who it is and winks; a silent one is asked four times', async ({ open, cloud, picture }) => {
  const sensor = sensorOf(cloud, 'provisioned');
  const page = await connectByHand(open, sensor.pressButton);
  await button(page, 'Write Data').click();
  await eventually('its light', async () => (await sensor.read()).light === 'winking');
  await picture(page, 'radio-winking');
  // The sensor ends the link itself once it has winked.
  await expectText(page, 'Disconnected');

  // Nine silent answers are more than the four expected sendings, so the sensor cannot start
  // answering before the app gives up.
  await sensor.fault({ kind: 'silent', request: devInfo, times: 9 });
  await listed(page).first().click();
  await expectText(page, 'RW Ready');
  // The sensor's count may include requests from the first link, so only the difference matters: 1
  // before and 5 after would make 4.
  const before = await sensor.asked(devInfo);
  await button(page, 'Write Data').click();
  // The count is final only when the app has given up and the link is closed; read earlier, it
  // might miss a repeat.
  await expectText(page, 'Disconnected');
  const sendings = (await sensor.asked(devInfo)) - before;
  if (sendings !== 4) throw new Error(`The request was sent ${sendings} times`);
});
