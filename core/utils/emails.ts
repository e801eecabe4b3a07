// Addresses as the platform accepts and compares them.

// Only lower case passes: accounts are kept under the address as it was typed.
const emailPattern = /^[a-z0-9][-a-z0-9_.]+@(?:[a-z]|[a-z0-9]?[-a-z0-9]+[a-z0-9])\.[a-z0-9]{2,10}(?:\.[a-z]{2,10})?$/;

/** For new accounts. */
export const isEmailValid = (text: string): boolean => emailPattern.test(text);

/**
 * For signing in: every address that may be invited, and those of older accounts, which the platform took with more dots
 * and in any case.
 */
export const signInEmailPattern = /^[\w.-]+@[\w.-]+\.[A-Za-z0-9_ ]{2,10}$/;

export const isEmailEqual = (a?: string | null, b?: string | null): boolean =>
  Boolean(a) && Boolean(b) && a?.toLowerCase() === b?.toLowerCase();
