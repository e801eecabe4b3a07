/** @jsxImportSource preact */
import { isRecord } from '@/core/utils/records';
import { readingText } from '../../../format/numbers';
import type { WidgetProps } from '../Widget';

const colourText = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

/** In the app's own language, as all its numbers: a phone's would turn its points into commas here and nowhere else. */
const totalText = (total: unknown) =>
  typeof total === 'number' ? total.toLocaleString('en', { maximumFractionDigits: 2 }) : readingText(total);

export const NumberWidget = ({ record }: WidgetProps) => {
  const props = isRecord(record.props) ? record.props : {};
  const totals = Array.isArray(record.seriesNamesMap) ? record.seriesNamesMap : [];
  return (
    <div class="totals" style={{ background: colourText(props.backgroundColor), color: colourText(props.color) }}>
      {totals.map((total, index) => (
        <strong key={index}>{totalText(total)}</strong>
      ))}
    </div>
  );
};
