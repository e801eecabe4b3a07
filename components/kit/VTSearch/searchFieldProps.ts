/** What every search field has in common. */
export const searchFieldProps = {
  hideUnderline: true,
  returnKeyType: 'search',
  autoCorrect: false,
  inputMode: 'search',
} as const;
