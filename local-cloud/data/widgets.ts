// The charts that each sensor's page shows in the portal.
import { invalid } from '../core/errors';
import { isRecord, list, numbers } from '../core/fields';
import { inWorld } from '../core/world';

type Widget = { settings: { datapoint_ids: number[]; [other: string]: unknown } };

const widgets = inWorld(() => new Map<number, Widget[]>());

export const widgetsOf = (sensorId: number): Widget[] => widgets().get(sensorId) ?? [];

function toWidget(value: unknown): Widget {
  if (!isRecord(value) || !isRecord(value.settings)) throw invalid('A widget needs settings');
  return { settings: { ...value.settings, datapoint_ids: numbers(value.settings, 'datapoint_ids') } };
}

/** Two phones may ask for the same chart at once: both are told of the one that stands. */
export function addWidgets(sensorId: number, body: unknown): Widget[] {
  const known = widgetsOf(sensorId);
  const answer = list(body, 'widgets')
    .map(toWidget)
    .map(widget => {
      const isCovered = ({ settings }: Widget) =>
        widget.settings.datapoint_ids.every(dpid => settings.datapoint_ids.includes(dpid));
      return known.find(isCovered) ?? widget;
    });
  widgets().set(sensorId, [...new Set([...known, ...answer])]);
  return answer;
}
