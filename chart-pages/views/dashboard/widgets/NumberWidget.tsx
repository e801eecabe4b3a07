/** @jsxImportSource preact */
import { isRecord } from '@/core/utils/records';
import { figureText } from '../../../format/numbers';
import type { WidgetProps } from '../Widget';

const colourText = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

export const NumberWidget = ({ record }: WidgetProps) => {
  const props = isRecord(record.props) ? record.props : {};
  const totals = Array.isArray(record.seriesNamesMap) ? record.seriesNamesMap : [];
  return (
    <div class="totals" style={{ backgroundColor: colourText(props.backgroundColor), color: colourText(props.color) }}>
      {totals.map((total, index) => (
        <strong key={index}>{figureText(total, true)}</strong>
      ))}
    </div>
  );
};
