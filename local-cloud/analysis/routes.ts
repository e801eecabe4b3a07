// What the vibration analysis asks of three services.
import type { Device } from '../assets/records';
import { sensorOf } from '../assets/data';
import { invalid, notFound, Refusal } from '../core/errors';
import { filledText, isRecord, list, number, numberOr, numbers } from '../core/fields';
import { type Call, route, type Route } from '../core/route';
import { inWorld } from '../core/world';
import { type Datapoint, datapointsOf } from '../plant/datapoints';
import { faultOf } from '../plant/faults';
import { bandsOf, peakOf } from './bands';
import { spectrumOf, waveformOf } from './charts';
import { correctSpeed, eventsBetween, isBroken, isEmpty, isSound, lacksAnOrbit, speedOf } from './events';
import { directionOf, eventTimeMs, soundOf, tonesOf, trueSpeedHz } from './machine';
import { orbitsOf } from './orbits';
import { isFromPhone, phoneTonesOf, takePhoneReading } from './phoneReadings';
import { units } from './units';

/**
 * Handed to `route` as the right that most calls below need; the unit calls and the phone upload
 * are set up without it.
 */
const view = { right: 'view_data device' };
const devicePath = 'orgs/:slug/devices/:id' as const;
type DeviceCall = Call<typeof devicePath>;

/**
 * Keyed by email alone, without the organisation, so a choice made in one organisation holds for
 * the same user in all others.
 */
const unitOfUser = inWorld(() => new Map<string, string>());
const ownUnit = (email: string) => unitOfUser().get(email) ?? units[0]!;

/**
 * A unit in the query goes before the user's stored one. Unknown names must be refused here,
 * because `inUnit` treats each unit without a gravity factor as acceleration and would return G
 * values under a wrong name.
 */
const unitIn = ({ query, caller }: Pick<DeviceCall, 'query' | 'caller'>) => {
  const unit = query.get('unit') ?? ownUnit(caller.email);
  if (!units.includes(unit)) throw invalid(`There is no unit ${unit}`);
  return unit;
};

/**
 * A missing parameter is turned into NaN first, since `Number(null)` is 0 and would pass as a real
 * event or time.
 */
const numberIn = (query: URLSearchParams, name: string): number => {
  const value = Number(query.get(name) ?? Number.NaN);
  if (!Number.isFinite(value)) throw invalid(`${name} must be a number`);
  return value;
};

/**
 * Without `dpids` the set is empty, and callers then return no series at all instead of every one.
 * `dpids=3,5` gives the numbers 3 and 5, to match the numeric ids of datapoints.
 */
const dpidsIn = (query: URLSearchParams) => new Set(query.get('dpids')?.split(',').map(Number) ?? []);

/**
 * Undefined means that this datapoint recorded nothing in the event, which `seriesOf` turns into
 * an empty list.
 */
const tonesAt = (sensor: Device, event: number, { dp_name }: Datapoint) => {
  if (isFromPhone(event)) return phoneTonesOf(sensor.id, event, dp_name);
  const direction = directionOf(dp_name);
  // Only one kind of datapoint records in a regular event. With a microphone and event 5 (5 % 4 is
  // 1), `isSound` is true, so an axis gives true === true and is left out. In event 6 the
  // microphone gives false === false and is left out instead.
  if (Boolean(direction) === isSound(sensor, event)) return undefined;
  return direction ? tonesOf(sensor.id, event, direction) : soundOf(sensor.id, event);
};

/**
 * Leaves out the slowest rate, which every profile has switched off, and the microphone in events of the other sensors.
 */
function seriesOf(
  call: DeviceCall,
  draw: (tones: ReturnType<typeof soundOf>, odr: number, event: number) => unknown[],
) {
  const sensor = sensorOf(call.params.slug, call.params.id);
  const event = numberIn(call.query, 'event_id');
  // Comes before any drawing, so that a damaged event fails as a whole, whichever datapoints were
  // asked for.
  if (isBroken(event)) throw new Refusal(500, 'The readings of this event are damaged');
  const asked = dpidsIn(call.query);
  // Datapoints without a rate vanish from the answer here, whereas those that merely have no
  // readings keep their entry below with empty `data`.
  const series = datapointsOf(sensor)
    .filter(({ dpid, odr }) => asked.has(dpid) && odr !== undefined)
    .map(datapoint => {
      // The default of 0 is there for the type only: the filter above has already dropped each
      // datapoint without a rate.
      const { dpid, dp_name, odr = 0 } = datapoint;
      const tones = isEmpty(event) || odr === 400 ? undefined : tonesAt(sensor, event, datapoint);
      return [dpid, { data: tones ? draw(tones, odr, event) : [], raw_dp_name: dp_name }];
    });
  return { device_name: sensor.name, series: Object.fromEntries(series) as Record<string, unknown> };
}

/**
 * Answers with one list of points for each narrowband asked for, oldest first, because
 * `eventsBetween` is sorted. Events of the microphone are taken out beforehand.
 */
function narrowbandData(call: DeviceCall) {
  const sensor = sensorOf(call.params.slug, call.params.id);
  const asked = dpidsIn(call.query);
  const unit = unitIn(call);
  const events = eventsBetween(sensor, numberIn(call.query, 'start'), numberIn(call.query, 'end')).filter(
    event => !isSound(sensor, event),
  );
  const data: Record<string, object[]> = {};
  for (const event of events) {
    for (const band of bandsOf(sensor, event).filter(({ dpid }) => asked.has(dpid))) {
      const value = peakOf(sensor.id, event, band, unit).peak_amplitude;
      // The window comes in milliseconds, but `ts` leaves in microseconds. The speed may be null
      // or 0 here, as `speedOf` reports what the tachometer gave unless somebody corrected it.
      const point = { ts: eventTimeMs(event) * 1000, value, speed_hz: speedOf(sensor.id, event), event_id: event };
      // A list starts with its first point, so a narrowband without any event in the window has no
      // key in `data`.
      (data[band.dpid] ??= []).push(point);
    }
  }
  return { data };
}

/**
 * With an event id, all devices that recorded that event. Without one, only the newest event of each device in the
 * window.
 */
function deviceEvents({ params, body }: Call<'orgs/:slug/device_events'>) {
  // The window also limits a search by event id: an event outside it is found for no device.
  const [start, end] = [number(body, 'start'), number(body, 'end')];
  const wanted = numberOr(body, 'event_id', undefined);
  const dpidsOf = new Map<number, Set<number>>();
  for (const entry of list(body, 'device_dpid_map').filter(isRecord)) {
    const id = number(entry, 'device_id');
    // A device listed twice is merged, not answered twice: dpids [1, 2] and [2, 3] for one id
    // become 1, 2, 3.
    dpidsOf.set(id, new Set([...(dpidsOf.get(id) ?? []), ...numbers(entry, 'dpids')]));
  }
  const events = [...dpidsOf].flatMap(([device_id, dpids]) => {
    const sensor = sensorOf(params.slug, device_id);
    // Sorted oldest first, which lets `at(-1)` pick the newest. Sound events go before that, so if
    // the newest one belongs to the microphone, the one before it is answered.
    const recorded = eventsBetween(sensor, start, end).filter(event => !isSound(sensor, event));
    const event_id = wanted === undefined ? recorded.at(-1) : recorded.find(event => event === wanted);
    // A device with no fitting event is left out, while an unknown device makes `sensorOf` throw
    // and ends the whole call.
    return event_id === undefined ? [] : [{ event_id, device_id, dpids: [...dpids], ts: eventTimeMs(event_id) }];
  });
  return { events };
}

function waterfallEvents({ params, query }: DeviceCall) {
  const sensor = sensorOf(params.slug, params.id);
  const timeZone = query.get('timezone') ?? 'UTC';
  // Unlike the other lists, this one keeps the microphone's events and tells them apart by
  // `event_name`.
  return eventsBetween(sensor, numberIn(query, 'start'), numberIn(query, 'end')).map(event => {
    const time = new Date(eventTimeMs(event));
    return {
      event_id: String(event),
      event_name: isSound(sensor, event) ? 'Structure borne' : 'accelerometer',
      event_speed_hz: speedOf(sensor.id, event),
      event_date: time.toLocaleDateString('en-GB', { timeZone, day: '2-digit', month: 'short', year: 'numeric' }),
      event_time: time.toLocaleTimeString('en-US', { timeZone, hour: '2-digit', minute: '2-digit' }),
    };
  });
}

function orbitPlot({ params, query }: DeviceCall) {
  const sensor = sensorOf(params.slug, params.id);
  const event = numberIn(query, 'event_id');
  const band = bandsOf(sensor, event).find(({ dpid }) => dpid === numberIn(query, 'dpid'));
  if (!band) throw notFound(`Narrowband ${query.get('dpid')}`);
  // Takes the true speed and not `speedOf`, which may be null or 0: the path divides by the speed
  // to get the length of a turn. A corrected speed therefore leaves the orbit as it was.
  const orbits = orbitsOf(sensor.id, event, trueSpeedHz(sensor.id, event), numberIn(query, 'odr'), band);
  // Only the points of one pair of axes are emptied; its phases and the other two orbits stay.
  return lacksAnOrbit(event)
    ? { ...orbits, vertical_axial_orbit_plot: { ...orbits.vertical_axial_orbit_plot, orbit_plot_data: [] } }
    : orbits;
}

/**
 * Every fifth event has no diagnosis. Event 12 gives one with analyst notes, event 13 one with
 * empty notes, event 15 an empty list.
 */
const diagnosisOf = (sensor: Device, event: number) => {
  const { anomaly, diagnosis, recommendation } = faultOf(sensor.id);
  return event % 5 === 0
    ? []
    : [
        {
          anomaly,
          diagnosis: `${sensor.name}: ${diagnosis}`,
          recommendation,
          analyst_notes: event % 2 === 0 ? 'Seen on two axes' : '',
        },
      ];
};

export const routes: Route[] = [
  route('org', 'GET', 'orgs/:slug/users/units', ({ caller }) => ({ units, user_unit: ownUnit(caller.email) })),
  route('org', 'PUT', 'orgs/:slug/users/units', ({ body, caller }) => {
    const unit = filledText(body, 'user_unit');
    // Must be checked before it is stored, as `ownUnit` hands the stored unit on without another
    // look.
    if (!units.includes(unit)) throw invalid(`There is no unit ${unit}`);
    unitOfUser().set(caller.email, unit);
    return { message: 'Done' };
  }),

  route('device', 'POST', 'orgs/:slug/device_events', deviceEvents, view),
  route('device', 'POST', `${devicePath}/mobile_device_data`, ({ params, body }) => {
    takePhoneReading(sensorOf(params.slug, params.id), body);
    return { message: 'Done' };
  }),
  route('device', 'GET', `${devicePath}/events`, waterfallEvents, view),
  route(
    'device',
    'GET',
    `${devicePath}/diagnosis`,
    ({ params, query }) => diagnosisOf(sensorOf(params.slug, params.id), numberIn(query, 'event_id')),
    view,
  ),
  route(
    'device',
    'POST',
    `${devicePath}/narrowband/change_speed`,
    ({ params, body }) => {
      const speed = number(body, 'speed');
      if (speed <= 0) throw invalid('A machine runs at more than 0 Hz');
      // Stored for this sensor and event only. `speedOf` looks here first, so event lists and
      // narrowband points show the new speed, but tones are still worked out from `trueSpeedHz`.
      correctSpeed(sensorOf(params.slug, params.id).id, number(body, 'event_id'), speed);
      return { message: 'Done' };
    },
    view,
  ),

  route(
    'va',
    'GET',
    `${devicePath}/narrowbands`,
    call => {
      const sensor = sensorOf(call.params.slug, call.params.id);
      const event = numberIn(call.query, 'event_id');
      // Peaks come in the user's stored unit; a `unit` in the query has no effect on this call or
      // on the time domain one.
      const unit = ownUnit(call.caller.email);
      return {
        narrowbands: bandsOf(sensor, event).map(band => ({ ...band, ...peakOf(sensor.id, event, band, unit) })),
      };
    },
    view,
  ),
  route('va', 'GET', `${devicePath}/datapoints/narrowband_data`, narrowbandData, view),
  route(
    'va',
    'GET',
    `${devicePath}/event_data`,
    call => {
      const unit = unitIn(call);
      const { device_name, series } = seriesOf(call, (tones, odr) => spectrumOf(tones, odr, unit));
      return { device_name, event_data: series };
    },
    view,
  ),
  route(
    'va',
    'GET',
    `${devicePath}/time_domain_analysis`,
    call => {
      const unit = ownUnit(call.caller.email);
      // A waveform is also given the time of its event, which a spectrum does without.
      const { device_name, series } = seriesOf(call, (tones, odr, event) =>
        waveformOf(tones, odr, unit, eventTimeMs(event)),
      );
      return { device_name, tda: series };
    },
    view,
  ),
  route('va', 'GET', `${devicePath}/datapoints/orbit_plot`, orbitPlot, view),
];
