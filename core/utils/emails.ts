// Addresses as the platform accepts and compares them.

// Only lower case passes: accounts are kept under the address as it was typed.
const emailPattern = /^[a-z0-9][-a-z0-9_.]+@(?:[a-z]|[a-z0-9]?[-a-z0-9]+[a-z0-9])\.[a-z0-9]{2,10}(?:\.[a-z]{2,10})?$/;

export const isEmailValid = (text: string): boolean => emailPattern.test(text);

export const isEmailEqual = (a?: string | null, b?: string | null): boolean =>
  Boolean(a) && Boolean(b) && a?.toLowerCase() === b?.toLowerCase();
