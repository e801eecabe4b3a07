// Messages that the app shows above its screens.
import { expectNoText, expectText, flow } from './harness';

flow('a dialog longer than the screen scrolls and keeps its button in reach', async ({ openShowroom, picture }) => {
  for (const size of ['phone', 'tablet'] as const) {
    const page = await openShowroom('feedback', { size });
    await page.getByTestId('SHOWROOM/DIALOG/RULES').click();
    await expectText(page, /Keep the sensor away/);
    await picture(page, `dialog-long-${size}`);
    const button = await page.getByText('Agreed', { exact: true }).boundingBox();
    const height = page.viewportSize()?.height ?? 0;
    if (!button || button.y + button.height > height) throw new Error(`The button lies at ${button?.y} of ${height}`);
    await page.getByText('Agreed', { exact: true }).click();
    await expectNoText(page, /Keep the sensor away/);
  }
});
