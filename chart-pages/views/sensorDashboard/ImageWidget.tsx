/** @jsxImportSource preact */
import { isRecord } from '@/core/utils/records';
import { Message } from '../../ui/states';
import type { SensorWidgetProps } from './SensorDashboardView';
import { configOf, widgetName } from './widgetNames';
import { textOf } from '../../format/text';

export const ImageWidget = ({ widget, answer }: SensorWidgetProps) => {
  const data = isRecord(answer?.data) ? answer.data : {};
  const config = configOf(widget);
  const address = textOf(data.url ?? config.image_url ?? config.url);
  if (!/^(https?:|data:image\/)/.test(address)) return <Message text="No image" />;
  return <img class="picture" src={address} alt={widgetName(widget)} />;
};
