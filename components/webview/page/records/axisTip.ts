import { nearestTo, type Point } from '../charts/thinning';
import { tipBox, type TipRow } from '../charts/tip';
import { readingText, shortNumber } from '../format/numbers';
import { colourOf } from './seriesLook';
import type { ChartRecord } from './types';

interface TouchedAxis {
  axisValue: number | string;
  dataIndex: number;
}

/** What the box under the finger says: the place, then each series' reading there, from the full data. */
export const axisTip = (record: ChartRecord, lines: readonly (readonly Point[])[], timeText: ((time: number) => string) | null) => (touched: TouchedAxis[]) => {
  const [first] = touched;
  if (!first) return '';
  const { series = [], tooltip } = record;
  const isNamed = typeof first.axisValue === 'string';
  const rows = series.flatMap((entry, index): TipRow[] => {
    const line = lines[index] ?? [];
    const point = typeof first.axisValue === 'number' ? nearestTo(line, first.axisValue) : line[first.dataIndex];
    if (!point) return [];
    const unit = entry.custom?.datapoint?.unit ?? tooltip?.datapointUnit ?? '';
    return [{ colour: colourOf(entry, index), name: entry.name ?? '', value: readingText(point[1], unit, tooltip?.valueDecimals) }];
  });
  const place = isNamed ? String(first.axisValue) : timeText ? timeText(Number(first.axisValue)) : shortNumber(first.axisValue);
  return tipBox(place, rows);
};
