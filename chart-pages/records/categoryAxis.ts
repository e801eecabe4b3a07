// An axis with names instead of a scale.
import type { AxisRecord } from '@/components/webview/contracts/chartOptions';
import type { Options, Room } from '../charts/plan';
import { fitted, labelWidth } from '../charts/textWidth';
import { labelLook, sharedAxis } from './xAxis';

/** Short names and dates stay on one line. */
const leastWidth = 64;
const mostWidth = 88;
const lineHeight = 14;
const mostLines = 3;

/** Breaks a name between its words, so that more names find room beside each other. */
const inLines = (name: string, most: number): string => {
  const lines: string[] = [];
  for (const word of name.split(' ')) {
    const longer = `${lines.at(-1) ?? ''} ${word}`;
    if (lines.length > 0 && labelWidth(longer) <= most) lines[lines.length - 1] = longer;
    else lines.push(fitted(word, mostWidth));
  }
  return lines.length > mostLines ? `${lines.slice(0, mostLines).join('\n')}\u2026` : lines.join('\n');
};

/** Of more names than this only a few are shown. */
const mostNames = 200;
const widestWord = (names: readonly string[]) =>
  Math.max(0, ...names.slice(0, mostNames).flatMap(name => name.split(' ').map(labelWidth)));

const share = 0.7;

/** Names side by side: each has its share of the width. */
const besideEachOther = (names: readonly string[], { width }: Room) => {
  const most = Math.min(mostWidth, Math.max(leastWidth, (width * share) / names.length, widestWord(names)));
  return (name: string) => inLines(name, most);
};

/** Names below each other: where these stand close, each has a single line. */
const belowEachOther = (names: readonly string[], { width, height }: Room) =>
  (height * share) / names.length < 2 * lineHeight
    ? (name: string) => fitted(name, width * 0.36)
    : (name: string) => inLines(name, Math.max(mostWidth, width * 0.2));

export const categoryAxis = (
  record: AxisRecord,
  names: readonly string[],
  room: Room,
  isSideways: boolean,
): Options => ({
  ...sharedAxis(record),
  type: 'category',
  data: names,
  axisLabel: { ...labelLook, lineHeight, formatter: (isSideways ? belowEachOther : besideEachOther)(names, room) },
});
