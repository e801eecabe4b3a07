/** @jsxImportSource preact */
import { useMemo } from 'preact/hooks';
import { RecordChart } from '../../../charts/RecordChart';
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { Message } from '../../../ui/states';
import type { WidgetProps } from '../Widget';

const leastHeight = 132;

export const StackLineWidget = ({ record }: WidgetProps) => {
  const own = record.stack_line_settings_array;
  // Their x axes call themselves plain numbers, but show times.
  const charts = useMemo(
    () =>
      Array.isArray(own)
        ? (own as ChartOptions[]).map(chart => ({ ...chart, chart: { ...chart.chart, type: 'stack_line' } }))
        : [],
    [own],
  );
  if (charts.length === 0) return <Message text="No data found" />;
  return (
    <div class="stack">
      {charts.map((chart, index) => (
        <figure key={index} style={{ flexBasis: `${Math.max(leastHeight, Number(chart.chart.height) || 0)}px` }}>
          <figcaption class="quiet small">{chart.title?.text || chart.series?.[0]?.name}</figcaption>
          <RecordChart record={chart} />
        </figure>
      ))}
    </div>
  );
};
