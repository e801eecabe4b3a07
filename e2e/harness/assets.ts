// The asset list as flows use it.
import type { Page } from 'playwright-core';
import { DeviceListTestIDs as Ids } from '@/features/device/groups/testIds';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { control, longPress, pressUntil } from './page';

export { DeviceListTestIDs as Ids } from '@/features/device/groups/testIds';

export const assetCard = (page: Page, name: string) =>
  control(page, `${Ids.DEVICE_GRP_CARD}/${convertToUpperCaseAndReplace(name)}`);

/** The names of the cards on screen, from the top down; read at once, because the list may be changing. */
export const assetCards = async (page: Page) => {
  const cards = await page
    .locator(`[data-testid^="${Ids.DEVICE_GRP_CARD}/"]`)
    .evaluateAll(elements =>
      elements
        .filter(element => element.checkVisibility())
        .map(element => ({ top: element.getBoundingClientRect().top, id: element.getAttribute('data-testid') ?? '' })),
    );
  return cards.sort((a, b) => a.top - b.top).map(({ id }) => id.slice(Ids.DEVICE_GRP_CARD.length + 1));
};

/** Opens one group after the other, as a user walks down the tree. */
export const openGroups = async (page: Page, ...names: string[]) => {
  for (const name of names) {
    await assetCard(page, name).click();
    await control(page, convertToUpperCaseAndReplace(`${Ids.BREADCRUMBS}/${name}`)).waitFor();
  }
};

export const selectAsset = async (page: Page, name: string) => {
  // Hold again if necessary: right after the start, the app's spinner may come between the ends of a press.
  await pressUntil(
    `${name} to be selected`,
    () => longPress(assetCard(page, name)),
    () => page.getByText(`${name} is selected`).isVisible(),
  );
};
