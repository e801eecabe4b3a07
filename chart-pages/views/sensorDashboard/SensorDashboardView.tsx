/** @jsxImportSource preact */
import type { ComponentType } from 'preact';
import type { PageLink } from '../../link/pageEnd';
import { useEvents } from '../../link/useEvents';
import { Safe } from '../../ui/Safe';
import { Awaited } from '../../ui/states';
import { AlarmsWidget } from './AlarmsWidget';
import { ImageWidget } from './ImageWidget';
import { ListWidget } from './ListWidget';
import { ReadingWidget } from './ReadingWidget';
import { answerOf, initialSensorDashboard, reduceSensorDashboard, type WidgetRecord } from './state';
import { widgetName } from './widgetNames';
import { textOf } from '../../format/text';

export interface SensorWidgetProps {
  widget: WidgetRecord;
  answer: WidgetRecord | undefined;
  tell: (type: string, data: unknown) => void;
}

const kinds: Record<string, ComponentType<SensorWidgetProps>> = {
  DEVICE_ALARMS: AlarmsWidget,
  SNS_LIST: ListWidget,
  IMAGE_WIDGET: ImageWidget,
};

export const SensorDashboardView = ({ link }: { link: PageLink }) => {
  const [{ widgets, answers, hasWidgets }] = useEvents(link, reduceSensorDashboard, initialSensorDashboard);
  if (!hasWidgets) return <Awaited text="No widgets to show yet" />;
  const tell = (type: string, data: unknown) => link.call('setSensorDashboardData', { type, data });
  return (
    <main class="board sensors">
      {widgets.map((widget, index) => {
        const View = kinds[String(widget.widget_type)] ?? ReadingWidget;
        const answer = answerOf(widget, answers);
        return (
          // As high while it waits as with its content: most hold a chart, alarms a few rows.
          <section
            class={View === AlarmsWidget ? 'card short' : 'card'}
            key={textOf(widget.widget_uuid ?? index)}
            aria-label={widgetName(widget)}
          >
            <header>
              <h2>{widgetName(widget)}</h2>
            </header>
            <Safe subject={answer}>
              <View widget={widget} answer={answer} tell={tell} />
            </Safe>
          </section>
        );
      })}
    </main>
  );
};
