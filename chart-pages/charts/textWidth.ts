// How wide a text is where it is drawn.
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

/** In CSS pixels. Where nothing is drawn, a guess does. */
export const textWidth = (text: string, font: string): number =>
  typeof document === 'undefined' ? text.length * sizeOfFont(font) * 0.56 : measuredText(text, font).width;
