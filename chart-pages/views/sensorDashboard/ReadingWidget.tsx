/** @jsxImportSource preact */
import { useMemo } from 'preact/hooks';
import { isRecord } from '@/core/utils/records';
import { readingText } from '../../format/numbers';
import { fullTime } from '../../format/time';
import { type Reading, readReadings } from '../../records/readings';
import { BatteryGauge } from '../../ui/BatteryGauge';
import { PlayButton, usePlayback } from '../../ui/PlayButton';
import { Awaited, Message } from '../../ui/states';
import { ReadingsChart } from '../deviceData/ReadingsChart';
import type { SensorWidgetProps } from './SensorDashboardView';
import { configOf, widgetName } from './widgetNames';
import { textOf } from '../../format/text';

// Readings come as a list, or as a record that holds one list for each datapoint.
const readingsOf = (data: unknown): Reading[] =>
  readReadings(isRecord(data) && !('value' in data) ? Object.values(data).find(Array.isArray) : data);

const mostSteps = 60;

const signalWord = (decibels: number) =>
  decibels >= -10 ? 'Excellent' : decibels >= -15 ? 'Good' : decibels >= -20 ? 'Fair' : 'Poor';

export const ReadingWidget = ({ widget, answer, tell }: SensorWidgetProps) => {
  const readings = useMemo(() => readingsOf(answer?.data), [answer]);
  const steps = Math.min(readings.length, mostSteps);
  const { place, toggle } = usePlayback(steps);
  const shown =
    place === null ? readings.at(-1) : readings[Math.round((place / Math.max(1, steps - 1)) * (readings.length - 1))];
  if (!answer) return <Awaited />;
  if (!shown) return <Message text="No readings in this time range" />;

  const unit = textOf(configOf(widget).units);
  const card = { name: widgetName(widget), unit, isText: false };
  const value = Number(shown.value);
  return (
    <div class="fill">
      <div class="bar">
        <span class="grow">
          {widget.widget_type === 'SNS_BAT_ACCUM' && unit === '%' ? (
            <BatteryGauge level={value / 100} />
          ) : (
            <b class="large">{readingText(shown.value, unit)}</b>
          )}
          {widget.widget_type === 'SNS_RSRQ' && <span class="quiet"> {signalWord(value)}</span>}
          <span class="quiet small block">{fullTime(shown.timeMs)}</span>
        </span>
        {readings.length > 1 && (
          <PlayButton
            isPlaying={place !== null}
            onPress={() => {
              tell({ type: 'type.sensorDashboardPlayBtnPressHaptics', data: {} });
              toggle();
            }}
          />
        )}
      </div>
      {readings.length > 1 && <ReadingsChart card={card} readings={readings} />}
    </div>
  );
};
