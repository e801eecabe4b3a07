/*
 * Drives the sheets, dates and choices pages of the showroom as a user would, and checks what they
 * show afterwards. Each flow opens its own page with openShowroom and reaches controls through
 * part, which puts SHOWROOM/ before their test ids. Closing is checked by waiting until a row or
 * sentence has left the page, since a sheet on its way out can still be found. Two flows also read
 * what the simulated phone has recorded or answers: its haptics and its back key.
 */
import type { Page } from 'playwright-core';
import { atRest, eventually, expectText, flow, phoneRecords } from './harness';

const part = (page: Page, name: string) => page.getByTestId(`SHOWROOM/${name}`);
const haptics = async (page: Page) => (await phoneRecords(page, 'haptics')).map(({ args }) => args[0]);

/**
 * inputValue waits for the input but not for its content, so eventually has to repeat the
 * comparison.
 */
const expectValue = (page: Page, name: string, value: string) =>
  eventually(`${name} shows ${value}`, async () => (await part(page, name).inputValue()) === value);

flow('a list sheet is searched, two rows are ticked, and it closes', async ({ openShowroom, picture }) => {
  for (const size of ['phone', 'tablet'] as const) {
    const page = await openShowroom('sheets', { size });
    await part(page, 'FIELD_PEOPLE').click();
    await part(page, 'PEOPLE').fill('CARLA');
    // Ada leaving the list shows that the search has taken effect; the rows are pressed only after
    // that.
    await part(page, 'PERSON/Ada 1').waitFor({ state: 'detached' });
    await part(page, 'PERSON/Carla 3').click();
    await part(page, 'PERSON/Carla 9').click();
    await picture(page, `sheet-list-${size}`);
    await page.getByText('Done', { exact: true }).click();
    await part(page, 'PERSON/Carla 3').waitFor({ state: 'detached' });
    await expectText(page, 'Carla 3, Carla 9');
    const felt = await haptics(page);
    // The whole list is compared, so an extra or a missing pulse fails too. The same three are
    // expected at both sizes, so records must not carry over from one page to the next.
    if (felt.join() !== 'tap,light,light') throw new Error(`Felt: ${felt.join()}`);
  }
});

flow('a sheet that asks for a decision closes only by its own buttons', async ({ openShowroom }) => {
  const page = await openShowroom('sheets');
  await part(page, 'BTN_DECIDE').click();
  await expectText(page, 'Only Done and Cancel close this sheet.');
  await page.mouse.click(200, 20);
  // A sheet that had wrongly begun to close would still show its sentence for a moment. Half a
  // second lets it leave before the text is looked for again.
  await page.waitForTimeout(500);
  await expectText(page, 'Only Done and Cancel close this sheet.');
  await part(page, 'CANCEL_BOTTOMSHEET').click();
  await page.getByText('Only Done and Cancel').waitFor({ state: 'detached' });
  await part(page, 'FIELD_UNIT').click();
  await part(page, 'UNIT/mm/s').click();
  // The row itself is labelled with the unit, so the sheet has to be gone before the text can
  // prove anything about the field.
  await part(page, 'UNIT/mm/s').waitFor({ state: 'detached' });
  await expectText(page, 'mm/s');
});

flow('places of a large tree are searched and ticked inside a sheet', async ({ openShowroom, picture }) => {
  const page = await openShowroom('sheets');
  await part(page, 'BTN_TREE_SHEET').click();
  await expectText(page, '101 of 10,110 ticked');
  await part(page, 'TREE').fill('sensor 3.3.3.');
  await expectText(page, 'Sensor 3.3.3.1');
  await part(page, 'TREE/BTN_SELECT_ALL').click();
  // Ten more than before: the nine sensors, and the line above them, which is now fully ticked.
  await expectText(page, '111 of 10,110 ticked');
  await picture(page, 'sheet-tree-phone');
  await part(page, 'TREE/BTN_CLOSE').click();
  // Clearing the search shows the whole tree again, from the top.
  await page.getByRole('checkbox', { name: 'Plant 1', exact: true }).click();
  // The press adds 910 to the 111 from before, and the count is written without a comma here,
  // unlike the total. The exact name matters: a loose match would also accept a name such as Plant
  // 10.
  await expectText(page, '1021 of 10,110 ticked');
});

flow('a To that would lie before From becomes From plus one minute', async ({ openShowroom, picture }) => {
  for (const size of ['phone', 'tablet'] as const) {
    const page = await openShowroom('dates', { size });
    await part(page, 'RANGE').click();
    await part(page, 'DATES/BTN_TOGGLE/TO').click();
    await page.getByLabel('10 Dec 2026').click();
    await picture(page, `dates-${size}`);
    await part(page, 'DATES/BTN_SAVE').click();
    await expectText(page, '10 Dec | 9:05 AM -');
    // The tenth is picked for To while From stands at 9:05 AM on that same day. The expected
    // result is 9:06 AM, with From unchanged.
    await expectText(page, '10 Dec 26 | 9:06 AM');
  }
});

flow('a time that is turned and saved at once is the one that counts', async ({ openShowroom }) => {
  const page = await openShowroom('dates');
  await part(page, 'RANGE').click();
  const wheels = await atRest(part(page, 'DATES/TIME_PICKER'));
  // The mouse wheel scrolls what lies under the pointer, so the pointer has to be over the hours
  // first.
  await wheels.hover({ position: { x: 60, y: 40 } });
  // A busy browser would press before it has turned anything.
  await wheels.evaluate(element =>
    element.addEventListener('scroll', () => element.setAttribute('data-turned', ''), { capture: true, once: true }),
  );
  // Scroll events of an inner element do not bubble, which is why the listener above captures
  // them. It must be in place before this turn, or the first event could be missed.
  await page.mouse.wheel(0, 120);
  await eventually('a turning wheel', () => wheels.evaluate(element => element.hasAttribute('data-turned')));
  await part(page, 'DATES/BTN_SAVE').click();
  // Turning by 120 pixels takes the hour from 9 to 12, three values on, while the minutes stay at
  // 05. Save was pressed as soon as the wheel began to move, so the value it is heading for has to
  // count.
  await expectText(page, '10 Dec | 12:05 PM -');
});

flow('a wheel turns to a pressed value and comes to rest on a scrolled one', async ({ openShowroom }) => {
  const page = await openShowroom('choices');
  await part(page, 'HOUR').getByText('9', { exact: true }).click();
  await expectText(page, "9 o'clock");
  // Wait until the wheel has come to rest: a browser ignores scrolling during the animation.
  await page.waitForTimeout(400);
  await part(page, 'HOUR').hover();
  await page.mouse.wheel(0, 130);
  // Two or three values past 9 are both accepted, because 130 pixels need not end exactly on a
  // value.
  await expectText(page, /1[12] o'clock/);
});

flow('a count from 0 to 9999 makes 9999 of 12345', async ({ openShowroom }) => {
  const page = await openShowroom('choices');
  // End puts the caret behind what the field already holds, and the digits then arrive one key at
  // a time as from a keyboard.
  await part(page, 'COUNT').press('End');
  await part(page, 'COUNT').pressSequentially('12345');
  await expectValue(page, 'COUNT', '9999');
  await expectText(page, 'Reported: 9999');
});

flow(
  'a double press opens a sheet, and one that is left on its way up frees the back key',
  async ({ openShowroom }) => {
    const page = await openShowroom('sheets');
    const field = part(page, 'FIELD_UNIT');
    const choice = part(page, 'UNIT/mm/s');
    const pressBackKey = () => page.evaluate(() => (globalThis as unknown as { phoneBack: () => boolean }).phoneBack());
    await field.dblclick({ delay: 20 });
    // Gives both presses time to take effect, so that a second sheet or a closing one would get in
    // the way of the choice below.
    await page.waitForTimeout(1000);
    await choice.click();
    await choice.waitFor({ state: 'detached' });
    await field.click();
    // After 150 milliseconds the sheet is meant to be still rising when the back key arrives.
    await page.waitForTimeout(150);
    await pressBackKey();
    // Each try presses the key again; false means that nothing took it. The sheet must then open
    // and work once more.
    await eventually('nobody holds the back key', async () => !(await pressBackKey()));
    await field.click();
    await choice.click();
  },
);
