/*
 * Makes events with slowly rising speed and a spectrum for each, computed from that event's speed,
 * so both arrays share one index.
 */
import { type Pair, spectrum } from './signal';

interface SampleEvent {
  event_id: string;
  event_name: string;
  event_speed_hz: number;
  event_date: string;
  event_time: string;
}

const two = (value: number) => String(value).padStart(2, '0');

export const waterfallData = ({ events = 30, points = 4096, seed = 1 } = {}): {
  plotDataArray: Pair[][];
  eventArray: SampleEvent[];
} => {
  // Days count down from 30 to 3 and start again at index 28, which keeps them valid for the
  // month.
  const eventArray = Array.from({ length: events }, (_unused, index) => ({
    event_id: String(7000 + seed * 100 + index),
    event_name: 'accelerometer',
    event_speed_hz: Number((24 + index * 0.12).toFixed(2)),
    event_date: `${two(30 - (index % 28))} Nov 2026`,
    event_time: `${two((index * 5) % 24)}:15:00`,
  }));
  return {
    plotDataArray: eventArray.map(({ event_speed_hz: speed }, index) =>
      spectrum(points, seed * 50 + index, speed, 1600),
    ),
    eventArray,
  };
};
