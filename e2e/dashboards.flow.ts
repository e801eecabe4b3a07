import type { Page } from 'playwright-core';
import { flow } from './harness';
import { openMenu, sidebar } from './harness/menu';

const openDashboard = async (page: Page, name: string) => {
  await openMenu(page);
  await sidebar(page, 'DASHBOARD_LIST').getByRole('button').first().click();
  await sidebar(page, `DASHBOARD_LIST/${name}`).click();
};

flow('look', async ({ openSignedIn, picture }) => {
  const page = await openSignedIn('admin@acme.test');
  await openDashboard(page, 'EVERY_KIND');
  await page.waitForTimeout(5000);
  await picture(page, 'db-0');
  const frame = page.locator('iframe').filter({ visible: true }).first().contentFrame();
  const sections = frame.locator('main > section');
  const count = await sections.count();
  for (let place = 2, shot = 1; place < count; place += 2, shot += 1) {
    await sections.nth(place).scrollIntoViewIfNeeded();
    await sections.nth(place).evaluate(element => element.scrollIntoView({ block: 'start' }));
    await page.waitForTimeout(700);
    await picture(page, `db-${shot}`);
  }
});
