import type { Page } from 'playwright-core';

/** A part of the form in which a password is set, for a reset as for an invitation; of several forms the one on top. */
export const passwordForm = (page: Page, name: string) =>
  page.getByTestId(`FEATURES/AUTH/RESET_PASSWORD_FORM/${name}`).last();

export const typeNewPassword = async (page: Page, password: string) => {
  await passwordForm(page, 'INPUT_PASSWORD').fill(password);
  await passwordForm(page, 'INPUT_RETYPE_PASSWORD').fill(password);
};
