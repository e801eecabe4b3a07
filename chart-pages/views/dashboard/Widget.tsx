/** @jsxImportSource preact */
import type { ComponentType } from 'preact';
import { RecordChart } from '../../charts/RecordChart';
import type { PageLink } from '../../link/viewLink';
import { hasData } from '../../records/hasData';
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { Lazy } from '../../ui/Lazy';
import { Safe } from '../../ui/Safe';
import { Failure, Message, Waiting } from '../../ui/states';
import { BatteryStatusWidget } from './widgets/BatteryStatusWidget';
import { BatteryWidget } from './widgets/BatteryWidget';
import { MapWidget } from './widgets/MapWidget';
import { NumberWidget } from './widgets/NumberWidget';
import { StackLineWidget } from './widgets/StackLineWidget';
import { TableWidget } from './widgets/TableWidget';
import { WaterfallWidget } from './widgets/WaterfallWidget';

export interface WidgetProps {
  record: ChartOptions;
  index: number;
  link: PageLink<'dashboard'>;
  replaced?: ReadonlySet<string>;
}

/** Kinds that are ours; all others are the charting library's. */
const ownKinds: Record<string, ComponentType<WidgetProps>> = {
  number: NumberWidget,
  battery: BatteryWidget,
  table: TableWidget,
  battery_status: BatteryStatusWidget,
  stack_line: StackLineWidget,
  waterfall: WaterfallWidget,
  map: MapWidget,
};

// Most widgets have the height that they had while loading, so that nothing moves when their data arrive.
const heightOf = ({ chart, error }: ChartOptions) => {
  if (error !== undefined || chart?.type === 'number' || chart?.type === 'battery') return 'low';
  // A record without a kind yet counts as usual, and so do tables, maps and the library's charts,
  // so they fill the room that their waiting sign had.
  return chart?.type === 'stack_line' ? 'growing' : 'usual';
};

/**
 * The order decides: an error wins over any chart, then a missing kind means that the data are
 * still awaited, and only then is the kind looked up.
 */
const Body = (props: WidgetProps) => {
  const { record, index, link } = props;
  const retry = () => link.call('retryWidget', { chartOptionIndex: index });
  if (record.error) return <Failure text={record.error} onRetry={record.canRetry ? retry : undefined} />;
  const kind = record.chart?.type;
  if (!kind) return <Waiting />;
  const Own = ownKinds[kind];
  // Our own kinds come before the check for data, so they get an empty record as it is. Only the
  // library's charts are replaced by the message here.
  if (Own) return <Own {...props} />;
  return hasData(record) ? <RecordChart record={record} /> : <Message text="No data found" />;
};

/**
 * Lazy stands outside, so the body isn't built before the card comes near. Safe gets the record as
 * its subject: after a failure the same record keeps the message, and a new one is tried again. A
 * card that stands alone gets no height class.
 */
export const Widget = ({ isAlone, ...props }: WidgetProps & { isAlone: boolean }) => {
  const { record } = props;
  return (
    <section class={isAlone ? 'card' : `card ${heightOf(record)}`} aria-label={record.chartTitle}>
      {record.chartTitle && (
        <header>
          <h2>{record.chartTitle}</h2>
        </header>
      )}
      <Lazy>
        <Safe subject={record}>
          <Body {...props} />
        </Safe>
      </Lazy>
    </section>
  );
};
