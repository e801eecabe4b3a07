// The kit's own parts, as a finger meets them.
import { atRest, eventually, expectNoText, expectText, flow, phoneRecords, shown } from '@/e2e/harness';
import { holdFinger } from '@/e2e/harness/fingers';

flow('a form tells a wrong e-mail and takes the right one', async ({ openShowroom }) => {
  const page = await openShowroom('inputs');
  await page.getByTestId('SHOWROOM/EMAIL').fill('nobody');
  await page.getByTestId('SHOWROOM/PASSWORD').fill('secret-1');
  await page.getByTestId('SHOWROOM/REPEATED').fill('secret-2');
  await page.getByTestId('SHOWROOM/BTN_SUBMIT').click();
  await expectText(page, 'Enter a valid email');
  await expectText(page, 'Passwords must match');

  await page.getByTestId('SHOWROOM/EMAIL').fill(' ada@acme.test ');
  await page.getByTestId('SHOWROOM/REPEATED').fill('secret-1');
  await page.getByTestId('SHOWROOM/BTN_SUBMIT').click();
  await expectText(page, 'Sent for ada@acme.test');
  await expectNoText(page, 'Enter a valid email');
});

flow('a name edited in place is saved or put back', async ({ openShowroom }) => {
  const page = await openShowroom('inputs');
  const name = page.getByTestId('SHOWROOM/NAME');
  await name.click();
  await name.fill('Pump 13');
  await page.getByTestId('SHOWROOM/NAME/BTN_DONE').click();
  await expectText(page, 'Saved name: Pump 13');
  await name.click();
  await name.fill('Nonsense');
  await page.getByTestId('SHOWROOM/NAME/BTN_CANCEL').click();
  await eventually('the saved name in the field', async () => (await name.inputValue()) === 'Pump 13');
});

flow('boxes are ticked up to the limit', async ({ openShowroom }) => {
  const page = await openShowroom('checkboxes');
  for (const pump of [3, 4, 5, 6]) await page.getByText(`Pump ${pump}`, { exact: true }).click();
  await expectText(page, '5 of 5 checked');
  await page.getByText('Pump 2', { exact: true }).click();
  await page.getByText('Pump 6', { exact: true }).click();
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 2000);
  await atRest(shown(page, 'Pump 40'));
  await page.getByTestId('SHOWROOM/SEARCH').fill('PUMP');
  await eventually(
    'the first match in view',
    async () => ((await page.getByText('Pump 1', { exact: true }).boundingBox())?.y ?? 0) > 150,
  );
  await page.getByTestId('SHOWROOM/SEARCH').fill('PUMP 1');
  await expectNoText(page, 'Pump 6');
  await expectText(page, '5 of 5 checked');
  await page.getByTestId('SHOWROOM/BTN_CLEAR').click();
  await expectText(page, '0 of 5 checked');
});

flow('five thousand cards scroll by, and the one found opens', async ({ openShowroom }) => {
  const page = await openShowroom('list');
  await expectText(page, 'Sensor 1');
  await page.mouse.move(200, 500);
  await eventually('the five-thousandth card', async () => {
    await page.mouse.wheel(0, 20_000);
    return (await page.getByText(/^Sensor [5-9]\d{3}$/).count()) > 0;
  });
  // A press may land in the gap between two cards, so scroll a little and press again.
  await eventually('a card opened by a press', async () => {
    await page.mouse.click(200, 500);
    await page.mouse.wheel(0, 20);
    return (await page.getByText(/^Opened Sensor [5-9]\d{3}$/).count()) > 0;
  });
});

flow('a hold shows a bubble, a press does not', async ({ openShowroom }) => {
  const page = await openShowroom('small');
  const anchor = await shown(page, /^Sensor 12/).boundingBox();
  if (!anchor) throw new Error('The anchor is not on the page');
  await page.mouse.move(anchor.x + 20, anchor.y + anchor.height / 2);
  await page.mouse.down();
  await expectText(page, 'Last reading 4 minutes ago');
  await page.mouse.up();
  await expectNoText(page, 'Last reading 4 minutes ago');
  await page.mouse.down();
  await page.mouse.up();
  await expectText(page, 'Sensor 12, pressed 1 times');
  await expectNoText(page, 'Last reading 4 minutes ago');
});

flow('the settings of a chart slide in, and the chart turns', async ({ openShowroom }) => {
  const page = await openShowroom('charts');
  await page.getByTestId('SHOWROOM/BTN_SETTINGS').click();
  await page.getByTestId('SHOWROOM/LIMIT').fill('500');
  await page.mouse.click(20, 600);
  await page.getByTestId('RIGHT_DRAWER_BACKDROP').waitFor({ state: 'detached' });
  await page.getByTestId('SHOWROOM/BTN_SETTINGS').click();
  await eventually(
    'the drawer kept its content',
    async () => (await page.getByTestId('SHOWROOM/LIMIT').inputValue()) === '500',
  );
  await page.mouse.click(20, 600);
  await page.getByTestId('RIGHT_DRAWER_BACKDROP').waitFor({ state: 'detached' });

  // Holding a button shows its name, but doesn't press it.
  const button = (await page.getByTestId('SHOWROOM/BTN_SETTINGS').boundingBox())!;
  await holdFinger(page, { x: button.x + 10, y: button.y + 10 }, () =>
    page.getByText('Settings', { exact: true }).waitFor(),
  );
  await page.getByText('Settings', { exact: true }).waitFor({ state: 'detached' });
  if ((await page.getByTestId('RIGHT_DRAWER_BACKDROP').count()) > 0) throw new Error('The hold opened the drawer');

  await page.getByTestId('SHOWROOM/BTN_ROTATE').click();
  const turns = await phoneRecords(page, 'orientation');
  if (turns.at(-1)?.args[0] !== 'landscapeLeft')
    throw new Error(`The screen was turned to ${String(turns.at(-1)?.args[0])}`);
});
