// The dashboard of each type of sensor, and what its widgets show of one sensor.
import type { Device } from '../assets/records';
import { uuidFor } from '../core/ids';
import { readingsOf } from '../data/readings';
import { datapointsOf } from '../plant/datapoints';
import { openAlarmsOf } from './openAlarms';

/**
 * Passed to readingsOf as maxPoints, however long the period is.
 */
const mostReadings = 400;
const dayMs = 86_400_000;

/** Column, row, width and height in a grid of twelve columns. */
const layout: Record<string, [x: number, y: number, width: number, height: number]> = {
  DEVICE_ALARMS: [0, 0, 12, 3],
  SNS_TOTAL_VIBRATION_ENERGY: [0, 3, 12, 4],
  SNS_TEMP_SURFACE: [0, 7, 6, 4],
  SNS_TEMP_ENV: [6, 7, 6, 4],
  SNS_HMD: [0, 11, 6, 4],
  SNS_BAT_ACCUM: [6, 11, 6, 4],
  SNS_RSRQ: [0, 15, 12, 4],
};

const isCellular = (deviceType: string) => deviceType === 'VevurUduzu';

/**
 * The ids depend on the type of sensor and not on the sensor, so all sensors of a type share them
 * and the request for data has to say which one it means. SNS_RSRQ sits in the bottom row, so
 * leaving it out makes no gap.
 */
export const sensorWidgets = (deviceType: string) =>
  Object.entries(layout)
    .filter(([type]) => type !== 'SNS_RSRQ' || isCellular(deviceType))
    .map(([widget_type, position_meta]) => ({
      widget_uuid: uuidFor(`sensor widget ${deviceType} ${widget_type}`),
      widget_type,
      config: { view_config: { position_meta } },
    }));

/**
 * Goes by the latest time of an alarm, so one that began before the start still counts if it was
 * renewed since.
 */
function alarmsOfSensor(slug: string, sensor: Device, start: number) {
  return openAlarmsOf(slug).filter(
    ({ device_ids, alarm_type, latest }) =>
      alarm_type === 'SENSOR' && device_ids.includes(sensor.id) && latest >= start,
  );
}

export function sensorWidgetData(slug: string, sensor: Device, query: URLSearchParams) {
  const start = Number(query.get('start_ts') ?? Date.now() - 7 * dayMs);
  const dpid = query.get('dpid');
  const widget_uuid = query.get('widget_uuid');
  // A request without a datapoint is the one for alarms.
  if (dpid === null) return { widget_uuid, data: alarmsOfSensor(slug, sensor, start) };
  // Searched among the sensor's own datapoints, so the id of another sensor's gives an empty list
  // and no error.
  const datapoint = datapointsOf(sensor).find(own => own.dpid === Number(dpid));
  // Number(null) is 0, so a missing end has to be caught first and left undefined.
  const end = query.has('end_ts') ? Number(query.get('end_ts')) : undefined;
  const data = datapoint ? readingsOf(sensor, datapoint, { start, end, maxPoints: mostReadings }, true) : [];
  return { widget_uuid, data };
}
