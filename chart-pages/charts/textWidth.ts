// How wide a text is where it is drawn.
import { fontFamily } from '../styles/palette';

let pen: CanvasRenderingContext2D | null | undefined;
let penFont = '';

export const sizeOfFont = (font: string): number => Number.parseFloat(/[\d.]+(?=px)/.exec(font)?.[0] ?? '12');

export const measuredText = (text: string, font: string): { width: number } => {
  pen ??= document.createElement('canvas').getContext('2d');
  if (!pen) return { width: 0 };
  // Setting a font means reading it anew.
  if (penFont !== font) pen.font = penFont = font;
  return pen.measureText(text);
};

const labelFont = `11px ${fontFamily}`;

/** Of a name beside a chart, in CSS pixels. Where nothing is drawn, a guess does. */
export const labelWidth = (text: string): number =>
  typeof document === 'undefined' ? text.length * 6.2 : measuredText(text, labelFont).width;

/** Names tell a machine first and what it measures last: what doesn't fit is left out between them. */
export const fitted = (name: string, most: number): string => {
  let shown = name;
  for (let left = name.length - 1; left > 8 && labelWidth(shown) > most; left -= 1)
    shown = `${name.slice(0, Math.ceil(left / 2))}\u2026${name.slice(-Math.floor(left / 2))}`;
  return shown;
};
