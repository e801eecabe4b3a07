import type { TAWaterfallEvent, VADatapoint } from '../types';

const eventNames = new Map<string | undefined, string>([
  ['sns_accelerometer', 'accelerometer'],
  ['sns_mic_struct_borne', 'Structure borne'],
]);

/** The events that hold a spectrum of this datapoint; those of a machine that stood still only when asked for. */
export const getFilteredWaterfallEvents = (
  events: readonly TAWaterfallEvent[],
  datapoint: VADatapoint | null,
  waterfallEventSpeed0Enabled: boolean,
): readonly TAWaterfallEvent[] => {
  const eventName = eventNames.get(datapoint?.sensor_type);
  return events.filter(
    ({ event_name, event_speed_hz }) =>
      event_name === eventName && (waterfallEventSpeed0Enabled || Boolean(event_speed_hz)),
  );
};
