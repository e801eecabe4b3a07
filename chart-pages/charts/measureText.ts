import { setPlatformAPI } from 'echarts/core';
import { measuredText, sizeOfFont } from './textWidth';

/** Its width tells the library how high the lines of a font are. */
const squareLetter = '\u56fd';

/**
 * The library measures a Chinese letter in each font. The page's font has none, so the phone would look through all of
 * its fonts while the first chart waits. Such letters are as wide as their font is high.
 */
export const measureTextsFaster = (): void =>
  setPlatformAPI({
    measureText: (text, font = '12px sans-serif') =>
      text === squareLetter ? { width: sizeOfFont(font) } : measuredText(text, font),
  });
