export type Rgb = readonly [red: number, green: number, blue: number];

/** Of a colour like "#2e639e"; null for any other spelling. */
export const rgbOf = (colour: string): Rgb | null => {
  const [, red, green, blue] = /^#([\da-f]{2})([\da-f]{2})([\da-f]{2})/i.exec(colour) ?? [];
  return red && green && blue
    ? [Number.parseInt(red, 16), Number.parseInt(green, 16), Number.parseInt(blue, 16)]
    : null;
};

/** Each channel on its way to another colour's: 0 leaves it, 1 is the other. */
export const mixed = (from: Rgb, to: Rgb, share: number): Rgb => {
  const channel = (place: 0 | 1 | 2) => Math.round(from[place] + (to[place] - from[place]) * share);
  return [channel(0), channel(1), channel(2)];
};

export const toCss = (rgb: Rgb): string => `rgb(${rgb.join(',')})`;

/** Whether dark letters can be read better on it than white ones. */
export const isLight = (colour: string): boolean => {
  const [red, green, blue] = rgbOf(colour) ?? [0, 0, 0];
  return red * 0.299 + green * 0.587 + blue * 0.114 > 170;
};
