import { isRecord } from '@/core/utils/records';
import type { GenericDashboardWidget } from '@/components/webview/contracts/sensorDashboard';
import { textOf } from '../../format/text';

const names: Record<string, string> = {
  DEVICE_ALARMS: 'Sensor alarms',
  SNS_BAT_ACCUM: 'Battery',
  SNS_RSRQ: 'Signal quality',
  SNS_HMD: 'Humidity',
  SNS_TEMP_ENV: 'Case temperature',
  SNS_TEMP_SURFACE: 'Surface temperature',
  SNS_TOTAL_VIBRATION_ENERGY: 'Total vibration energy',
  SNS_LIST: 'Sensors',
  IMAGE_WIDGET: 'Image',
};

export const configOf = ({ config }: GenericDashboardWidget): Record<string, unknown> =>
  isRecord(config) ? config : {};

export const widgetName = (widget: GenericDashboardWidget): string => {
  const { title, name } = configOf(widget);
  return textOf(title ?? name ?? names[widget.widget_type] ?? widget.widget_type);
};
