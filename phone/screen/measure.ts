// How wide and high text is on a phone, by the metrics of the app's own faces.
import { fontOf } from './fonts';
import { breakLines, type Piece } from './lines';
import { styleOf } from './spans';
import type { Span, TextStyle } from './views';

const widths = new Map<string, number>();
const widthOf = (text: string, { fontFamily, fontSize = 14, letterSpacing = 0 }: TextStyle) => {
  const key = `${fontFamily}|${text}`;
  const width = widths.get(key) ?? fontOf(fontFamily).getAdvanceWidth(text, 100) / 100;
  widths.set(key, width);
  return width * fontSize + letterSpacing * Array.from(text).length;
};

export const lineHeightOf = ({ fontFamily, fontSize = 14, lineHeight }: TextStyle): number => {
  const { ascender, descender, unitsPerEm } = fontOf(fontFamily);
  return lineHeight ?? (fontSize * (ascender - descender)) / unitsPerEm;
};
/** What Android adds above the first line and below the last for the tallest glyphs. */
const fontPadding = ({ fontFamily, fontSize = 14, lineHeight, includeFontPadding }: TextStyle) => {
  if (lineHeight || includeFontPadding === false) return 0;
  const { ascender, descender, unitsPerEm, tables } = fontOf(fontFamily);
  const { yMax, yMin } = tables.head as { yMax: number; yMin: number };
  return (fontSize * (Math.max(0, yMax - ascender) + Math.max(0, descender - yMin))) / unitsPerEm;
};

const piecesOf = (span: Span): Piece[] => {
  if (span.text === undefined) return [span];
  const height = lineHeightOf(span.style);
  const words = span.text.match(/\n|[^\s-]+-?|-|[^\S\n]+/g) ?? [];
  return words.map(word => ({ word, height, width: word === '\n' ? 0 : widthOf(word, span.style) }));
};

export const makeTextMeasure = (isAndroid: boolean) => {
  const paddingOf = (spans: Span[] = []) => (isAndroid ? fontPadding(styleOf(spans)) : 0);
  const measure = (spans: Span[], room: number, numberOfLines = 0) => {
    const found = breakLines(spans.flatMap(piecesOf), room);
    const lines = found.length > 0 ? found : [{ width: 0, height: lineHeightOf(styleOf(spans)) }];
    const shown = numberOfLines > 0 ? lines.slice(0, numberOfLines) : lines;
    return {
      width: Math.min(room, Math.max(...shown.map(({ width }) => width))),
      height: shown.reduce((sum, { height }) => sum + height, 0) + paddingOf(spans),
    };
  };
  return { measure, paddingOf };
};

export type TextMeasure = ReturnType<typeof makeTextMeasure>;
