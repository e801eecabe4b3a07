/** @jsxImportSource preact */
import type { ComponentType } from 'preact';
import type { GenericDashboardWidget, SensorDashboardToApp } from '@/components/webview/contracts/sensorDashboard';
import type { MessageOf } from '@/components/webview/contracts/typing';
import type { PageLink } from '../../link/viewLink';
import { useEvents } from '../../link/useEvents';
import { Safe } from '../../ui/Safe';
import { Awaited, Failure, Message } from '../../ui/states';
import { AlarmsWidget } from './AlarmsWidget';
import { ImageWidget } from './ImageWidget';
import { ListWidget } from './ListWidget';
import { ReadingWidget } from './ReadingWidget';
import { answerOf, initialSensorDashboard, reduceSensorDashboard, type WidgetAnswer } from './state';
import { widgetName } from './widgetNames';

export interface SensorWidgetProps {
  widget: GenericDashboardWidget;
  answer: WidgetAnswer | undefined;
  tell: (message: MessageOf<SensorDashboardToApp>) => void;
}

const kinds: Record<string, ComponentType<SensorWidgetProps>> = {
  DEVICE_ALARMS: AlarmsWidget,
  SNS_LIST: ListWidget,
  IMAGE_WIDGET: ImageWidget,
};

export const SensorDashboardView = ({ link }: { link: PageLink<'sensor_dashboard'> }) => {
  const [{ widgets, answers, failed, unasked }] = useEvents(link, reduceSensorDashboard, initialSensorDashboard);
  if (!widgets) return <Awaited />;
  if (widgets.length === 0) return <Message text="No widgets to show" />;
  const tell: SensorWidgetProps['tell'] = message => link.call('setSensorDashboardData', message);
  return (
    <main class="board sensors">
      {widgets.map((widget, index) => {
        const View = kinds[widget.widget_type] ?? ReadingWidget;
        const answer = answerOf(widget, answers);
        const { widget_uuid: widgetUuid = '' } = widget;
        // The widget itself brings its picture: there is nothing to ask for.
        const isLacking = View !== ImageWidget && unasked.includes(widgetUuid);
        const retry = () => tell({ type: 'type.sensorDashboardRetryWidget', data: { widgetUuid } });
        return (
          // Each card has its final height from the start, so that nothing moves when its data arrive. Lists of alarms
          // are shorter than charts.
          <section
            class={View === AlarmsWidget ? 'card short' : 'card'}
            key={widget.widget_uuid ?? index}
            aria-label={widgetName(widget)}
          >
            <header>
              <h2>{widgetName(widget)}</h2>
            </header>
            <Safe subject={answer}>
              {isLacking ? (
                <Message text="This sensor has no such data" />
              ) : failed.includes(widgetUuid) ? (
                <Failure text="This could not be loaded." onRetry={retry} />
              ) : (
                <View widget={widget} answer={answer} tell={tell} />
              )}
            </Safe>
          </section>
        );
      })}
    </main>
  );
};
