// The organisation button and its switch sheet, as flows use them.
import type { Page } from 'playwright-core';
import { SidebarScreenTestIDs } from '@/app/navigation/sidebar/testIds';
import { atRest, closeToast, pressUntil } from './page';

const button = SidebarScreenTestIDs.BTN_ORG_COMPONENT;
const sheet = `${button}/ORG_SELECTOR`;

/** `name` as the test id has it: "PLANT_2". */
export const orgButton = (page: Page, name: string) => page.getByTestId(`${button}/${name}`);

/** `place` is "beta", "plant_2/acme", or "acme/EXPAND_COLLAPSE_ARROW" for the caret. */
export const sheetRow = (page: Page, place: string) => page.getByTestId(`${sheet}/${place}`);

export const openSwitchSheet = async (page: Page, name: string) => {
  const list = sheetRow(page, 'LIST');
  await pressUntil(
    'the organisations to choose from',
    () => orgButton(page, name).click(),
    () => list.isVisible(),
  );
  await atRest(list);
};

export const confirmChoice = (page: Page) => sheetRow(page, 'FOOTER/SELECT_ORG_SUBORG_BTN').click();

export const switchOrganisation = async (page: Page, from: string, ...places: string[]) => {
  await openSwitchSheet(page, from);
  for (const place of places) await sheetRow(page, place).click();
  await confirmChoice(page);
  await closeToast(page);
};
