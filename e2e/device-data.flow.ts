import type { Page } from 'playwright-core';
import { DeviceDetailsTestIDs as Ids } from '@/features/device/device-details/testIds';
import { control, flow } from './harness';
import { assetCard, openGroups } from './harness/assets';

const charts = (page: Page) => page.locator('iframe').filter({ visible: true }).first().contentFrame();

flow('look', async ({ openSignedIn, picture }) => {
  const page = await openSignedIn('admin@acme.test');
  await openGroups(page, 'Rolling Mill');
  await assetCard(page, 'Rolling Mill Drive End').click();
  await page.waitForTimeout(4000);
  await picture(page, 'dd-dashboard');
  await control(page, `${Ids.TAB}/DEVICEDATA`).click();
  await page.waitForTimeout(3000);
  await picture(page, 'dd-data');
  await charts(page).getByRole('button').first().click();
  await page.waitForTimeout(3000);
  await picture(page, 'dd-open');
  await control(page, `${Ids.DEVICE_DATA}/FILTER`).click();
  await page.waitForTimeout(1000);
  await picture(page, 'dd-groups');
});
