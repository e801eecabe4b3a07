/*
 * Makes the text of the box that appears where a chart is touched. Both makers first take the
 * record and its lines, then return the formatter that the chart calls with what was touched. One
 * gathers a row from each series that has a reading at the place, the other describes a single
 * point. Series and lines are matched by their index, so both lists must keep the same order.
 */
import { aimedAt, readingsAround } from '../charts/aim';
import { nearestTo } from '../charts/thinning';
import { tipBox, type TipRow } from '../charts/tip';
import { readingText } from '../format/numbers';
import type { RecordLines } from './recordLines';
import { colourOf } from './seriesLook';
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { axesOf, titleOf } from './axes';

interface TouchedAxis {
  /** The name itself where the axis has names. */
  axisValue: number | string;
  /**
   * Only used where the axis has names: there it is the place in each line, too.
   */
  dataIndex: number;
}

/** What the box under the finger says: the place, then each series' reading there, from the full data. */
export const axisTip =
  ({ series = [], tooltip, xAxis = {} }: ChartOptions, read: RecordLines, perPixel: number) =>
  (touched: TouchedAxis[]) => {
    const [first] = touched;
    if (!first) return '';
    const { lines, names, placeText } = read;
    const x = Number(first.axisValue);
    // With names the index is the place, and x, which may be NaN, plays no part. On a time axis
    // the touched time itself is kept; on other scales the place is first settled from the lines
    // and the width of a pixel.
    const place = names ? first.dataIndex : read.isTime ? x : aimedAt(lines, x, perPixel);
    const points = read.isTime ? readingsAround(lines, place) : lines.map(line => nearestTo(line, place));
    const rows = series.flatMap((entry, index): TipRow[] => {
      const point = names ? lines[index]?.[place] : points[index];
      // A series without a point here gets no row, but the colours of the others still go by their
      // index in the record.
      if (!point) return [];
      // The unit of the series goes before the one for the whole chart.
      const unit = entry.custom?.datapoint?.unit ?? tooltip?.datapointUnit ?? '';
      return [
        {
          colour: colourOf(entry, index),
          name: entry.name ?? '',
          value: readingText(point[1], unit, tooltip?.valueDecimals),
        },
      ];
    });
    const title = names || read.isTime ? '' : titleOf(xAxis);
    return tipBox(`${title} ${placeText(place)}`.trim(), rows);
  };

interface TouchedPoint {
  seriesIndex: number;
  dataIndex: number;
}

/** For scatter charts, where many points can share a place: the box only describes the touched one. */
export const pointTip =
  (record: ChartOptions, { lines, placeText }: RecordLines) =>
  ({ seriesIndex, dataIndex }: TouchedPoint) => {
    const entry = record.series?.[seriesIndex] ?? {};
    const [x, y] = lines[seriesIndex]?.[dataIndex] ?? [];
    // No such point in the lines: an empty text instead of a box with blanks.
    if (x === undefined) return '';
    const yTitle = titleOf(axesOf(record.yAxis)[entry.yAxis ?? 0] ?? {});
    return tipBox(entry.name ?? '', [
      { name: titleOf(record.xAxis ?? {}) || 'x', value: placeText(x) },
      { name: yTitle || 'y', value: readingText(y, '', record.tooltip?.valueDecimals) },
    ]);
  };
