import { setPlatformAPI } from 'echarts/core';

/** Its width tells the library how high the lines of a font are. */
const squareLetter = '\u56fd';
let pen: CanvasRenderingContext2D | null | undefined;
let penFont = '';

/**
 * The library measures a Chinese letter in each font. The page's font has none, so the phone would look through all of
 * its fonts while the first chart waits. Such letters are as wide as their font is high.
 */
export const measureTextsFaster = (): void =>
  setPlatformAPI({
    measureText: (text, font = '12px sans-serif') => {
      if (text === squareLetter) return { width: Number.parseFloat(/[\d.]+(?=px)/.exec(font)?.[0] ?? '12') };
      pen ??= document.createElement('canvas').getContext('2d');
      if (!pen) return { width: 0 };
      // Setting a font means reading it anew.
      if (penFont !== font) pen.font = penFont = font;
      return pen.measureText(text);
    },
  });
