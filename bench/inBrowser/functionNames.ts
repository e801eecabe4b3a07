/** For a page, before any function of a bench runs in it: compiled functions keep their names by a helper that pages lack. */
export const functionNames = 'globalThis.__name = named => named;';
