import type { Page } from 'playwright-core';
import { Ids } from './assets';
import { control, pressUntil } from './page';

export const sidebar = (page: Page, name: string) => page.getByTestId(`SRC/CONFIG/SIDEBAR/${name}`);

/** The sidebar stands open on a tablet; on a phone a button of the first screen brings it. */
export const openMenu = async (page: Page) => {
  await control(page, Ids.BTN_DEVICE_SEARCH).waitFor();
  const button = page.getByTestId(Ids.BTN_SIDEBAR_MENU);
  if (!(await button.isVisible())) return;
  // Press again if necessary: right after the start, the app's spinner may cover the button.
  await pressUntil(
    'the open menu',
    () => button.click(),
    () => sidebar(page, 'LOG_OUT_ITEM').isVisible(),
  );
};
