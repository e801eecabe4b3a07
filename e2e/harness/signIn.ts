import type { Page } from 'playwright-core';
import { PASSWORD } from './page';

export const signIn = async (page: Page, account: string, password = PASSWORD) => {
  await page.getByRole('textbox').first().waitFor();
  const fields = page.getByRole('textbox').filter({ visible: true });
  await fields.nth(0).fill(account);
  await fields.nth(1).fill(password);
  await page.keyboard.press('Enter');
};
