// Picks the translation for a record's kind.
import type { MakePlan } from '../charts/plan';
import { cartesianPlan } from './cartesian';
import { gaugePlan } from './gauge';
import { piePlan } from './pie';
import { solidGaugePlan } from './solidGauge';
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';

export const makeChart = (record: ChartOptions): MakePlan => {
  switch (record.chart?.type) {
    case 'pie':
      return room => piePlan(record, room);
    case 'gauge':
      return room => gaugePlan(record, room);
    case 'solidgauge':
      return room => solidGaugePlan(record, room);
    default:
      return cartesianPlan(record);
  }
};
