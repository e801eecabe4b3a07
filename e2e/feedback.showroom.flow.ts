// Messages that the app shows above its screens.
import { expectNoText, expectText, flow } from './harness';

flow('a dialog longer than the screen scrolls and keeps its button in reach', async ({ openShowroom, picture }) => {
  for (const size of ['phone', 'tablet'] as const) {
    const page = await openShowroom('feedback', { size });
    await page.getByTestId('SHOWROOM/DIALOG/RULES').click();
    await expectText(page, /Keep the sensor away/);
    await picture(page, `dialog-long-${size}`);
    const button = page.getByRole('button', { name: 'Agreed' });
    const { y = 0, height = 0 } = (await button.boundingBox()) ?? {};
    const screen = page.viewportSize()?.height ?? 0;
    if (height === 0 || y + height > screen) throw new Error(`The button lies at ${y} of ${screen}`);
    await button.click();
    await expectNoText(page, /Keep the sensor away/);
  }
});

flow('a message can be read and closed while a dialog is open', async ({ openShowroom }) => {
  const page = await openShowroom('feedback');
  await page.getByTestId('SHOWROOM/TOAST/error').click();
  await page.getByTestId('SHOWROOM/DIALOG/QUESTION').click();
  await page.getByTestId('TOAST/BTN_CLOSE').click();
  await expectNoText(page, /Failed to move the group/);
  await expectText(page, 'Its sensors move to the group above.');
});
