import type { Page } from 'playwright-core';
import { PASSWORD } from './page';

const field = (page: Page, name: string) => page.getByTestId(`FEATURES/AUTH/LOGIN/${name}`);

/** The address alone comes first: its domain decides what the next step is. */
export const submitEmail = async (page: Page, account: string) => {
  await field(page, 'INPUT_EMAIL').fill(account);
  await field(page, 'BTN_NEXT').click();
};

export const signIn = async (page: Page, account: string, password = PASSWORD) => {
  await submitEmail(page, account);
  await field(page, 'INPUT_PASSWORD').fill(password);
  await field(page, 'BTN_LOGIN').click();
};
