// Colours derived from a text or from another colour.

/** The same text always gets the same entry of the palette. */
export const stringToColor = (text: string, palette: readonly string[]): string => {
  let hash = 5381;
  for (let place = 0; place < text.length; place++) hash = Math.imul(hash, 33) ^ text.charCodeAt(place);
  return palette[Math.abs(hash) % palette.length] ?? '';
};

/** Black or white, whichever reads better on the colour ("#rrggbb"). */
export const getContrastTextColor = (colour: string): string => {
  const digits = colour.replace('#', '');
  const [red = NaN, green = NaN, blue = NaN] = [0, 2, 4].map(
    start => parseInt(digits.slice(start, start + 2), 16) / 255,
  );
  const luma = 0.299 * red + 0.587 * green + 0.114 * blue;
  return luma > 0.54 ? '#000000' : '#FFFFFF';
};
