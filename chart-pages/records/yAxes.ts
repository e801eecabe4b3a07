import type { Options, Room } from '../charts/plan';
import type { Point } from '../charts/thinning';
import { shortNumber, unitSign } from '../format/numbers';
import { ink } from '../styles/palette';
import type { AxisRecord } from '@/components/webview/contracts/chartOptions';
import { titleOf } from './axes';

export interface AxisUse {
  record: AxisRecord;
  colours: string[];
  lines: (readonly Point[])[];
  hasBars: boolean;
}

let compact: Intl.NumberFormat | undefined;
export const axisNumber = (value: number): string => {
  if (Math.abs(value) >= 100_000) {
    // Few axes come here, and making it would delay every first chart.
    compact ??= new Intl.NumberFormat('en', { notation: 'compact', maximumFractionDigits: 1 });
    return compact.format(value);
  }
  return shortNumber(value);
};

const hasNegative = (lines: readonly (readonly Point[])[]): boolean =>
  lines.some(line => line.some(point => point[1] < 0));

// 0 is the usual start of an axis. With negative readings it is ignored, or they would be cut off.
const lowerEnd = ({ record, lines }: AxisUse) =>
  record.min === 0 && hasNegative(lines) ? undefined : (record.min ?? undefined);

const ticks = ({ tickInterval, min, max }: AxisRecord) => {
  if (!tickInterval || tickInterval <= 0) return undefined;
  const span = (max ?? Number.NaN) - (min ?? 0);
  return span / tickInterval > 20 ? undefined : tickInterval;
};

const besideEachOther = 52;

/** One axis per use: the first of each side is written out, further ones only where the chart is wide enough. */
export const yAxisOptions = (uses: readonly AxisUse[], room: Room): Options[] => {
  const taken = { left: 0, right: 0 };
  const inUse = uses.filter(use => use.lines.length > 0).length;
  return uses.map(use => {
    const { record } = use;
    const position = record.opposite ? 'right' : 'left';
    const isShown = use.lines.length > 0 && record.visible !== false && (taken[position] === 0 || room.width > 640);
    const offset = taken[position] * besideEachOther;
    const isFirst = taken.left + taken.right === 0;
    if (isShown) taken[position] += 1;
    const colour = inUse > 1 && use.colours.length === 1 ? use.colours[0] : ink.quiet;
    return {
      type: 'value',
      show: isShown,
      position,
      offset,
      name: unitSign(titleOf(record)),
      nameLocation: 'end',
      nameGap: 10,
      nameTextStyle: { color: colour, fontSize: 11, align: position },
      nameTruncate: { maxWidth: room.width / 2 - 24 },
      min: lowerEnd(use),
      max: record.max ?? undefined,
      interval: ticks(record),
      scale: !use.hasBars,
      splitNumber: Math.max(2, Math.min(5, Math.round(room.height / 90))),
      axisLine: { show: false },
      axisTick: { show: false },
      axisLabel: { color: colour, fontSize: 11, formatter: axisNumber },
      splitLine: {
        show: isFirst && record.gridLineWidth !== 0,
        lineStyle: { color: ink.grid, width: Math.min(record.gridLineWidth ?? 1, 2) },
      },
    };
  });
};
