/** @jsxImportSource preact */
import type { ComponentType } from 'preact';
import { RecordChart } from '../../charts/RecordChart';
import type { PageLink } from '../../link/pageEnd';
import type { ChartRecord } from '../../records/types';
import { Lazy } from '../../ui/Lazy';
import { Message, Waiting } from '../../ui/states';
import { BatteryStatusWidget } from './widgets/BatteryStatusWidget';
import { BatteryWidget } from './widgets/BatteryWidget';
import { MapWidget } from './widgets/MapWidget';
import { NumberWidget } from './widgets/NumberWidget';
import { StackLineWidget } from './widgets/StackLineWidget';
import { TableWidget } from './widgets/TableWidget';
import { WaterfallWidget } from './widgets/WaterfallWidget';

export interface WidgetProps {
  record: ChartRecord;
  index: number;
  link: PageLink;
  replaced?: ReadonlySet<string>;
}

/** Kinds that are ours; all others are the charting library's. */
const ownKinds: Record<string, { View: ComponentType<WidgetProps>; size: string }> = {
  number: { View: NumberWidget, size: 'low' },
  battery: { View: BatteryWidget, size: 'low' },
  table: { View: TableWidget, size: 'list' },
  battery_status: { View: BatteryStatusWidget, size: 'list' },
  stack_line: { View: StackLineWidget, size: 'tall' },
  waterfall: { View: WaterfallWidget, size: 'tall' },
  map: { View: MapWidget, size: 'tall' },
};

const Body = (props: WidgetProps) => {
  const { record } = props;
  // The order of these checks matters. A record with an error shows its text even if its chart
  // type is known, and one with neither is still on its way.
  if (record.error) return <Message text={record.error} isError />;
  const kind = record.chart?.type;
  if (!kind) return <Waiting />;
  const Own = ownKinds[kind]?.View;
  // Our own kinds leave here with all the props, before the test for empty series below, so each
  // of them has to deal with a record without data itself.
  if (Own) return <Own {...props} />;
  // Missing series, or series that all lack points, count as empty: [{ data: [] }, {}] gives the
  // message, while a single point in one series is enough for a chart.
  const isEmpty = !record.series?.some(({ data }) => data && data.length > 0);
  return isEmpty ? <Message text="No data found" /> : <RecordChart record={record} />;
};

/**
 * isAlone is taken out here and so doesn't reach Body or the widgets; it decides nothing but the
 * class of the card.
 */
export const Widget = ({ isAlone, ...props }: WidgetProps & { isAlone: boolean }) => {
  const { record } = props;
  // A record whose type hasn't arrived and a kind of the charting library both get "usual", so a
  // card may change its size once the type is known.
  const size = ownKinds[record.chart?.type ?? '']?.size ?? 'usual';
  return (
    <section class={`card ${isAlone ? 'alone' : size}`} aria-label={record.chartTitle}>
      {record.chartTitle && (
        <header>
          <h2>{record.chartTitle}</h2>
        </header>
      )}
      <Lazy>
        <Body {...props} />
      </Lazy>
    </section>
  );
};
