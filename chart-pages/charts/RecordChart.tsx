/** @jsxImportSource preact */
import { useMemo } from 'preact/hooks';
import { makeChart } from '../records/makeChart';
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import './allKinds';
import { Chart } from './Chart';

/** Draws an option record of any kind that the charting library knows. */
export const RecordChart = ({ record }: { record: ChartOptions }) => {
  const makePlan = useMemo(() => makeChart(record), [record]);
  return <Chart makePlan={makePlan} label={record.chartTitle} resetText={record.rangeSelector?.buttons?.[0]?.text} />;
};
