// An axis with names instead of a scale.
import type { AxisRecord } from '@/components/webview/contracts/chartOptions';
import type { Options, Room } from '../charts/plan';
import { textWidth } from '../charts/textWidth';
import { fontFamily } from '../styles/palette';
import { labelLook, sharedAxis } from './xAxis';

const mostLetters = 40;
/** Short names and dates stay on one line. */
const leastWidth = 64;
const mostWidth = 88;
const widthOf = (text: string) => textWidth(text, `11px ${fontFamily}`);

const shortened = (name: string) => (name.length > mostLetters ? `${name.slice(0, mostLetters - 1)}\u2026` : name);

/** Breaks a name between its words, so that more names find room beside each other. */
export const inLines = (name: string, most: number): string => {
  const lines: string[] = [];
  for (const word of shortened(name).split(' ')) {
    const longer = lines.length > 0 ? `${lines.at(-1)} ${word}` : word;
    if (lines.length > 0 && widthOf(longer) <= most) lines[lines.length - 1] = longer;
    else lines.push(word);
  }
  return lines.join('\n');
};

const widestWord = (names: readonly string[]) => Math.max(0, ...names.flatMap(name => name.split(' ').map(widthOf)));

/** Names below each other have room enough; side by side each has its share of the width. */
export const categoryAxis = (
  record: AxisRecord,
  names: readonly string[],
  { width }: Room,
  isSideways: boolean,
): Options => {
  const share = (width * 0.7) / Math.max(1, names.length);
  const widest = widestWord(names);
  const most = isSideways ? mostWidth : Math.min(mostWidth, Math.max(leastWidth, share, widest));
  return {
    ...sharedAxis(record),
    type: 'category',
    data: names,
    axisLabel: {
      ...labelLook,
      lineHeight: 14,
      // With a width of their own, labels would push each other away as if they filled it.
      ...(widest > mostWidth && { width: mostWidth, overflow: 'break' }),
      formatter: (name: string) => inLines(name, most),
    },
  };
};
