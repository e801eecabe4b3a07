import { nearestTo } from '../charts/thinning';
import { tipBox, type TipRow } from '../charts/tip';
import { readingText } from '../format/numbers';
import type { RecordLines } from './recordLines';
import { colourOf } from './seriesLook';
import { axesOf, type ChartRecord, titleOf } from './types';

interface TouchedAxis {
  /** The name itself where the axis has names. */
  axisValue: number | string;
  dataIndex: number;
}

/** What the box under the finger says: the place, then each series' reading there, from the full data. */
export const axisTip = ({ series = [], tooltip }: ChartRecord, { lines, names, placeText }: RecordLines) => (touched: TouchedAxis[]) => {
  const [first] = touched;
  if (!first) return '';
  const place = names ? first.dataIndex : Number(first.axisValue);
  const rows = series.flatMap((entry, index): TipRow[] => {
    const line = lines[index] ?? [];
    const point = names ? line[place] : nearestTo(line, place);
    if (!point) return [];
    const unit = entry.custom?.datapoint?.unit ?? tooltip?.datapointUnit ?? '';
    return [{ colour: colourOf(entry, index), name: entry.name ?? '', value: readingText(point[1], unit, tooltip?.valueDecimals) }];
  });
  return tipBox(placeText(place), rows);
};

interface TouchedPoint {
  seriesIndex: number;
  dataIndex: number;
}

/** Single points have many neighbours at the same place: the box speaks of the touched one alone. */
export const pointTip = (record: ChartRecord, { lines, placeText }: RecordLines) => ({ seriesIndex, dataIndex }: TouchedPoint) => {
  const entry = record.series?.[seriesIndex] ?? {};
  const [x, y] = lines[seriesIndex]?.[dataIndex] ?? [];
  if (x === undefined) return '';
  const yTitle = titleOf(axesOf(record.yAxis)[entry.yAxis ?? 0] ?? {});
  return tipBox(entry.name ?? '', [
    { name: titleOf(record.xAxis ?? {}) || 'x', value: placeText(x) },
    { name: yTitle || 'y', value: readingText(y, '', record.tooltip?.valueDecimals) },
  ]);
};
