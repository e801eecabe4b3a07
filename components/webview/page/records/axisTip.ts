import { nearestTo } from '../charts/thinning';
import { tipBox, type TipRow } from '../charts/tip';
import { readingText } from '../format/numbers';
import type { RecordLines } from './recordLines';
import { colourOf } from './seriesLook';
import type { ChartRecord } from './types';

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
