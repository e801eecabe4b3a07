/** What parts a number's decimals where this phone is at home. Users change that while the app runs. */
export const readDecimalMark = (): string => new Intl.NumberFormat().format(1.5).charAt(1);
