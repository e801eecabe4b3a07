import { isRecord } from '@/core/utils/records';
import { groupOf } from '../format/words';
import { seriesColour } from '../styles/palette';
import { fillTemplate } from './template';
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';

export interface Slice {
  name: string;
  value: number;
  /** In percent of the whole pie. */
  share: number;
  colour: string;
  /** Empty where the slice is too small for one. */
  label: string;
  isInside: boolean;
}

const defaultPattern = '{point.name}: {point.percentage:.1f} %';

export const readSlices = ({ series = [], plotOptions }: ChartOptions): Slice[] => {
  const items = (series[0]?.data ?? []).filter(isRecord);
  const total = items.reduce((sum, { y }) => sum + (Number(y) || 0), 0);
  const shared = plotOptions?.pie?.dataLabels ?? {};
  return items.map((item, index) => {
    const labels = { ...shared, ...(isRecord(item.dataLabels) ? item.dataLabels : {}) };
    const name = groupOf(item.name);
    const value = Number(item.y) || 0;
    const share = total ? (value / total) * 100 : 0;
    return {
      name,
      value,
      share,
      colour: typeof item.color === 'string' && item.color ? item.color : seriesColour(index),
      label:
        labels.enabled === false
          ? ''
          : fillTemplate(shared.format ?? defaultPattern, {
              'point.name': name,
              'point.y': value,
              'point.percentage': share,
            }),
      isInside: Number(labels.distance ?? 10) < 0,
    };
  });
};
