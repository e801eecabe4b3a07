/*
 * Checks the notes of an alarm through the screens and through what reaches the test cloud. One
 * flow lets the sending of a note fail, sends it again, adds a picture and counts what is visible
 * in the end. The other opens the notes of an alarm in the history, which can only be read. Both
 * take the first card of the list and get its name from the test id of its menu button.
 */
import type { Page } from 'playwright-core';
import { control, eventually, expectNoText, expectText, flow, shown } from './harness';
import { alarmCards, chooseOfAlarm, openAlarms } from './harness/alarms';

const chat = (name: string) => `FEATURES/CHAT/${name}`;

/** The smallest PNG there is. */
const pixel = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
);

/**
 * The test id ends in the alarm's name followed by MENU, so the second part from the end is the
 * name: "X/PUMP_IS_HOT/MENU" gives "PUMP_IS_HOT".
 */
const nameOfFirst = async (page: Page) => {
  const text = await alarmCards(page).first().locator('[data-testid$="/MENU"]').first().getAttribute('data-testid');
  return text!.split('/').at(-2)!;
};

flow(
  'a note that could not be sent stands in the input again, and in the end everything is there once',
  async world => {
    const { openSignedIn, cloud, picture } = world;
    const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
    await openAlarms(page);
    await chooseOfAlarm(page, await nameOfFirst(page), 'Alarm Notes');
    await expectText(page, /System created alarm|Add your notes here/);

    // The fault stays until clearFaults, so repeated attempts meet it as well.
    await cloud.fault({ method: 'POST', path: 'alarm_notes', status: 500 });
    const input = control(page, chat('TEXT_INPUT'));
    await input.fill('Bearing is warm');
    await control(page, chat('BTN_SEND')).click();
    await expectText(page, /Error while sending the alarm note/);
    await eventually('the text in the input', async () => (await input.inputValue()) === 'Bearing is warm');
    const tries = await cloud.requests('POST', 'alarm_notes');
    // One press must lead to exactly four requests, the first and three repeats. They are counted
    // after the error message has appeared.
    if (tries.length !== 4) throw new Error(`${tries.length} tries`);
    await picture(page, 'notes-unsent');

    await cloud.clearFaults();
    await control(page, chat('BTN_SEND')).click();
    await eventually('an empty input', async () => (await input.inputValue()) === '');
    await shown(page, 'Bearing is warm').waitFor();

    await page.getByTestId(chat('BTN_ATTACH')).click();
    // The wait for the chooser starts before the click, or the event could pass unnoticed.
    const [chooser] = await Promise.all([
      page.waitForEvent('filechooser'),
      page.getByTestId(chat('BTN_ATTACH/Gallery')).click(),
    ]);
    await chooser.setFiles({ name: 'pump.png', mimeType: 'image/png', buffer: pixel });
    await expectText(page, 'Image from Gallery');
    await control(page, chat('BTN_SEND')).click();
    await eventually('the uploaded picture', async () => {
      const files = await cloud.get<{ key: string; size: number }[]>('files');
      return files.some(({ key, size }) => key.startsWith('alarm_notes/') && size === pixel.length);
    });
    await control(page, chat('IMAGE')).waitFor();
    // A second copy could turn up late. Polling would stop at the first "1,1" and miss it, so the
    // counts are taken once, after a pause.
    await page.waitForTimeout(1000);
    const counts = [
      await page.getByText('Bearing is warm').filter({ visible: true }).count(),
      await page.getByTestId(chat('IMAGE')).filter({ visible: true }).count(),
    ];
    if (counts.join() !== '1,1') throw new Error(`Texts and pictures: ${counts.join()}`);
    await picture(page, 'notes-sent');
    await control(page, chat('IMAGE')).click();
    await expectText(page, /From - Ada/);
  },
);

flow('a solved alarm shows what was said and why it was closed, but takes no more notes', async world => {
  const { openSignedIn, picture } = world;
  const page = await openSignedIn('installer@acme.test', { size: 'tablet' });
  await openAlarms(page);
  await control(page, 'FEATURES/ALARMS/SCREENS/ALARMS_SCREEN/BTN_ALARMS_TOGGLE_CYCLE_TOGGLE').click();
  // Shows that the list has switched; otherwise the name below could be read from a card of the
  // list before.
  await expectNoText(page, 'Moderate');
  await chooseOfAlarm(page, await nameOfFirst(page), 'Alarm Notes');
  await expectText(page, 'Can you have a look at it today?');
  await expectText(page, 'Work order.pdf');
  await expectText(page, 'Historical alarms notes cannot be edited.');
  await picture(page, 'notes-historical');
});
