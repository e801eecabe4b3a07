/** Phones leave a touch to the view on which it began, whatever comes up meanwhile. */
export const afterPress = (show: () => void): (() => void) => {
  show();
  return () => {};
};
