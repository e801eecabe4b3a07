/** @jsxImportSource preact */
import { BatteryGauge } from '../../../ui/BatteryGauge';
import type { WidgetProps } from '../Widget';

export const BatteryWidget = ({ record }: WidgetProps) => <BatteryGauge level={record.chart?.level} />;
