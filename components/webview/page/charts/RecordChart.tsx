/** @jsxImportSource preact */
import { useCallback, useMemo, useRef } from 'preact/hooks';
import { makeChart } from '../records/makeChart';
import type { ChartRecord } from '../records/types';
import { Chart } from './Chart';
import type { ChartBox } from './chartBox';

/** Draws an option record of any kind that the charting library knows. */
export const RecordChart = ({ record }: { record: ChartRecord }) => {
  const boxRef = useRef<ChartBox | null>(null);
  const onReady = useCallback((ready: ChartBox) => {
    boxRef.current = ready;
  }, []);
  const makePlan = useMemo(() => makeChart(record, () => boxRef.current?.shownSpan() ?? 0), [record]);
  return <Chart makePlan={makePlan} label={record.chartTitle} resetText={record.rangeSelector?.buttons?.[0]?.text} onReady={onReady} />;
};
