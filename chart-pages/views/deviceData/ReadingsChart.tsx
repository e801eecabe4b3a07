/** @jsxImportSource preact */
import { useMemo } from 'preact/hooks';
import { RecordChart } from '../../charts/RecordChart';
import { fullTime } from '../../format/time';
import type { Reading } from '../../records/readings';
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { useCalm } from '../../ui/useCalm';
import { Table } from '../../ui/Table';
import type { DatapointCard } from './state';

type Shown = Pick<DatapointCard, 'name' | 'unit' | 'isText'>;

const columns = [
  { key: 'time', title: 'Time' },
  { key: 'value', title: 'Value' },
] as const;

const readingsRecord = ({ name, unit }: Omit<Shown, 'isText'>, readings: readonly Reading[]): ChartOptions => ({
  chartTitle: name,
  chart: { type: 'line' },
  xAxis: { type: 'datetime' },
  yAxis: { title: unit },
  series: [{ name, data: readings.map(({ timeMs, value }) => [timeMs, value]), custom: { datapoint: { unit } } }],
});

/** Words have no curve: they are listed, the latest first. */
export const ReadingsChart = ({
  card,
  readings,
  hasSlider = false,
}: {
  card: Shown;
  readings: readonly Reading[];
  hasSlider?: boolean;
}) => {
  const { name, unit } = card;
  const calm = useCalm(readings, 100);
  const record = useMemo(
    () => ({ ...readingsRecord({ name, unit }, calm), navigator: { enabled: hasSlider } }),
    [name, unit, calm, hasSlider],
  );
  if (!card.isText) return <RecordChart record={record} />;
  return (
    <Table
      label={name}
      columns={columns}
      rows={[...calm].reverse()}
      cell={({ timeMs, value }, { key }) => (key === 'time' ? fullTime(timeMs) : String(value))}
    />
  );
};
