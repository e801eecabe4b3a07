// What sensors measure: datapoints, readings, topics of live values, charts of the portal.
import { sensorOf } from '../assets/data';
import type { Device } from '../assets/records';
import { updateDevice } from '../assets/edits';
import { serviceLink } from '../core/address';
import { invalid, notFound } from '../core/errors';
import { isRecord, number } from '../core/fields';
import { sendMail } from '../core/mails';
import { type Call, route, type Route } from '../core/route';
import { inWorld } from '../core/world';
import { placeOf } from '../organisation/find';
import { batteriesToReplace } from '../dashboards/fleetHealth';
import { type Datapoint, datapointById, datapointsOf } from '../plant/datapoints';
import { allDatapointsOf } from '../plant/narrowbands';
import { isJustReplaced, noteReplacement } from './batteries';
import { keepPublishing, topicOf } from './live';
import { type Period, type Point, readingsOf } from './readings';
import { addWidgets, widgetsOf } from './widgets';

const view = { right: 'view_data device' };
/**
 * `as const` keeps the literal text as the type, from which `Call` knows the names of the
 * parameters.
 */
const devicePath = 'orgs/:slug/devices/:id' as const;
const mostDevices = 30;
const dayMs = 86_400_000;

/**
 * A missing parameter gives an empty list and empty parts are dropped: "3,,7" becomes [3, 7].
 */
const idsIn = (query: URLSearchParams, name: string) => query.get(name)?.split(',').filter(Boolean).map(Number) ?? [];

/**
 * Undefined means that the parameter is absent, so callers can put their own default in its place.
 * Text that isn't a finite number is refused.
 */
const timeIn = (query: URLSearchParams, name: string): number | undefined => {
  const value = query.get(name);
  if (value === null) return undefined;
  const time = Number(value);
  if (!Number.isFinite(time)) throw invalid(`${name} must be a time in milliseconds`);
  return time;
};

/**
 * An absent `start` or `end` stays undefined, and `readingsOf` then takes 0 and Infinity.
 * `mostPoints` is what applies when the query names no `maxPoints`; it doesn't cap a larger one.
 */
const periodIn = (query: URLSearchParams, mostPoints: number): Period => ({
  start: timeIn(query, 'start'),
  end: timeIn(query, 'end'),
  maxPoints: Number(query.get('maxPoints') ?? mostPoints),
});

const isForAnalysis = (query: URLSearchParams) => query.get('vibration_analysis') === 'true';

/** Vibration analysis asks only for what comes as a waveform. */
function listedDatapoints(slug: string, id: string | number, query: URLSearchParams): Datapoint[] {
  const sensor = sensorOf(slug, id);
  // Only datapoints with an `odr` are kept for analysis, and they come from `datapointsOf`. The
  // other case uses the longer way through `allDatapointsOf`.
  return isForAnalysis(query) ? datapointsOf(sensor).filter(({ odr }) => odr !== undefined) : allDatapointsOf(sensor);
}

/**
 * Filters the sensor's own datapoints instead of looking up each id. Ids that the sensor doesn't
 * have are therefore dropped without an error, repeated ones count once, and the order is that of
 * the sensor.
 */
const askedDatapoints = (sensor: Device, query: URLSearchParams): Datapoint[] => {
  const asked = new Set(idsIn(query, 'dpids'));
  return allDatapointsOf(sensor).filter(({ dpid }) => asked.has(dpid));
};

/**
 * Numeric dpids become text keys here, as in any object, so the answer doesn't keep the order of
 * the list.
 */
const byDatapoint = <T>(datapoints: Datapoint[], value: (datapoint: Datapoint) => T): Record<string, T> =>
  Object.fromEntries(datapoints.map(datapoint => [datapoint.dpid, value(datapoint)]));

type DeviceCall = Call<typeof devicePath>;

/**
 * Answers with two things for each datapoint: points spread over the period, and the latest
 * reading, which ignores the period.
 */
function sampledReadings({ params, query }: DeviceCall) {
  const sensor = sensorOf(params.slug, params.id);
  const datapoints = askedDatapoints(sensor, query);
  const asked = periodIn(query, 5000);
  // Without a start, the period is the day before its end, or before now. Thinning needs this:
  // from time 0 on, the points would be spread over decades and hardly any would fall on recent
  // days.
  const period = { ...asked, start: asked.start ?? (asked.end ?? Date.now()) - dayMs };
  // Undefined where `readingsOf` has nothing to give, as for a sensor that was never heard of.
  const latest = (datapoint: Datapoint): Point | undefined => readingsOf(sensor, datapoint, { maxPoints: 1 })[0];
  return {
    data: byDatapoint(datapoints, datapoint => readingsOf(sensor, datapoint, period, true)),
    recent: byDatapoint(datapoints, latest),
  };
}

/**
 * Needs no default for the start, unlike `sampledReadings`: it counts back step by step from the
 * end and stops at `maxPoints`.
 */
function newestReadings({ params, query }: DeviceCall) {
  const sensor = sensorOf(params.slug, params.id);
  const period = periodIn(query, 1000);
  return { data: byDatapoint(askedDatapoints(sensor, query), datapoint => readingsOf(sensor, datapoint, period)) };
}

/**
 * The key is the dpid as text, just as it stands in the path. Looking it up with a number would
 * find nothing.
 */
const chartConfigs = inWorld(() => new Map<string, unknown>());

/**
 * Three export routes share this, so it relies only on the slug and the sensor's id, which all
 * their paths have. Each address in the comma-separated `email` gets its own mail; without that
 * parameter none is sent.
 */
function exportData({ params, query }: Pick<DeviceCall, 'params' | 'query'>) {
  const { name } = sensorOf(params.slug, params.id);
  const recipients = query.get('email')?.split(',') ?? [];
  for (const recipient of recipients) sendMail(recipient, `Data of ${name}`, [serviceLink('control/')]);
  return { message: 'The export is being prepared' };
}

/**
 * Gives a list of one or none, so that `flatMap` in the route can leave out sensors without a
 * battery counter and those just replaced.
 */
function batteryStatusOf(sensor: Device) {
  const counter = datapointsOf(sensor).find(({ datapoint_type }) => datapoint_type === 'SNS_BAT_ACCUM');
  if (!counter || isJustReplaced(sensor)) return [];
  return [{ device_id: sensor.id, bat_accu_dpid: counter.dpid, batt_remaining: sensor.batt_remaining }];
}

export const routes: Route[] = [
  route(
    'device',
    'GET',
    'orgs/:slug/devices/datapoints',
    ({ params, query }) => {
      const ids = idsIn(query, 'device_ids');
      // Analysis may ask for 60 devices at once, anything else for 30. The check comes before any
      // sensor is looked up.
      const most = isForAnalysis(query) ? 2 * mostDevices : mostDevices;
      if (ids.length > most) throw invalid(`At most ${most} devices at once`);
      return { datapoints: ids.map(id => ({ device_id: id, datapoints: listedDatapoints(params.slug, id, query) })) };
    },
    view,
  ),

  route(
    'device',
    'GET',
    `${devicePath}/datapoints`,
    ({ params, query }) => listedDatapoints(params.slug, params.id, query),
    view,
  ),
  route(
    'device',
    'GET',
    `${devicePath}/widgets`,
    ({ params }) => ({ widget: widgetsOf(sensorOf(params.slug, params.id).id) }),
    view,
  ),
  route(
    'device',
    'PUT',
    `${devicePath}/widgets`,
    ({ params, body }) => ({ widgets: addWidgets(sensorOf(params.slug, params.id).id, body) }),
    view,
  ),
  route('device', 'GET', `${devicePath}/datapoints/historical_data`, sampledReadings, view),
  route('device', 'GET', `${devicePath}/datapoints/historical_data_without_sampling`, newestReadings, view),
  route(
    'device',
    'GET',
    `${devicePath}/mqtt-stream`,
    ({ params, query }) => {
      // May be called with every request, as only the first call starts the timer.
      keepPublishing();
      const sensor = sensorOf(params.slug, params.id);
      const live = askedDatapoints(sensor, query).filter(({ is_live }) => is_live);
      // The topic carries the slug of the organisation that `placeOf` finds, since
      // `publishReading` looks the sensor up by that part. Datapoints that aren't live get no
      // topic.
      return byDatapoint(live, ({ dpid }) => topicOf(placeOf(params.slug).organisation.slug, sensor.id, dpid));
    },
    view,
  ),

  route('device', 'GET', `${devicePath}/datapoints/:dpid/close-topics`, () => ({ message: 'Closed' }), view),
  route(
    'device',
    'GET',
    `${devicePath}/datapoints/:dpid/historical_data`,
    ({ params, query }) => {
      const sensor = sensorOf(params.slug, params.id);
      const datapoint = datapointsOf(sensor).find(({ dpid }) => dpid === Number(params.dpid));
      // An unknown datapoint is an error here, because the path names a single one. The routes
      // that take `dpids` just leave it out.
      if (!datapoint) throw notFound(`Datapoint ${params.dpid}`);
      return { data: readingsOf(sensor, datapoint, periodIn(query, 5000), true) };
    },
    view,
  ),
  route(
    'device',
    'GET',
    `${devicePath}/datapoints/:dpid/graph_config`,
    ({ params }) => {
      const config = chartConfigs().get(params.dpid);
      if (!config) throw notFound(`A chart for datapoint ${params.dpid}`);
      return { dpid: Number(params.dpid), config };
    },
    view,
  ),
  route(
    'device',
    'POST',
    `${devicePath}/datapoints/:dpid/graph_config`,
    ({ params, body }) => {
      // A body without `config` stores undefined, which the GET route then treats like a chart
      // that was never saved.
      const config = isRecord(body) ? body.config : undefined;
      chartConfigs().set(params.dpid, config);
      return { dpid: Number(params.dpid), config };
    },
    { right: 'update device' },
  ),
  route(
    'device',
    'GET',
    'orgs/:slug/battery_status',
    ({ params, query }) => {
      // Two questions share this route. With ids it reports on those sensors; without, it looks
      // through the whole place for batteries below a threshold of days, 365 unless the query says
      // otherwise.
      const ids = idsIn(query, 'device_ids');
      if (ids.length > 0) return ids.flatMap(id => batteryStatusOf(sensorOf(params.slug, id)));
      return batteriesToReplace(params.slug, Number(query.get('days_left_min_threshold') ?? 365));
    },
    view,
  ),
  route(
    'device',
    'PATCH',
    `${devicePath}/derived_datapoints/:dpid`,
    ({ params, body }) => {
      const sensor = sensorOf(params.slug, params.id);
      const { kind } = datapointById(Number(params.dpid));
      // The kind is checked first, so `reset_value` is read only for a battery counter.
      if (kind?.type !== 'SNS_BAT_ACCUM' || number(body, 'reset_value') !== 0)
        throw invalid('Only the counter of a battery can be set back, and only to 0');
      // Must come before the update, as it notes the old fill level. For a battery at 40 percent,
      // a reading at the moment counting began is 60 percent of 19,000, so 11,400 mAh. Noted after
      // the update, the level could be 100 and that reading would drop to 0.
      noteReplacement(sensor);
      updateDevice(placeOf(params.slug).organisation, sensor, { batt_remaining: 100 });
      return { message: 'Done' };
    },
    { right: 'update device' },
  ),

  route('device', 'GET', `${devicePath}/export`, exportData, view),
  route('device', 'GET', `${devicePath}/datapoints/:dpid/export`, exportData, view),
  route('device', 'GET', `${devicePath}/events/export`, exportData, view),
];
