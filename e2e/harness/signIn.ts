import type { Page } from 'playwright-core';
import { PASSWORD } from './page';

/** A field or button of the log-in screen: "INPUT_EMAIL", "BTN_NEXT". */
export const loginField = (page: Page, name: string) => page.getByTestId(`FEATURES/AUTH/LOGIN/${name}`);

/** The address alone comes first: its domain decides what the next step is. */
export const submitEmail = async (page: Page, account: string) => {
  await loginField(page, 'INPUT_EMAIL').fill(account);
  await loginField(page, 'BTN_NEXT').click();
};

export const submitPassword = async (page: Page, password = PASSWORD) => {
  await loginField(page, 'INPUT_PASSWORD').fill(password);
  await loginField(page, 'BTN_LOGIN').click();
};

export const signIn = async (page: Page, account: string, password = PASSWORD) => {
  await submitEmail(page, account);
  await submitPassword(page, password);
};
