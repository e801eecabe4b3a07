// The worst alarm of each chosen sensor, with a bubble that grows with its age.
import type { AlarmRecord } from '@/core/records/alarm';
import type { DeviceRecord } from '@/core/records/device';

export interface MapChartQuery {
  /** How sensors are chosen; "auto" is left to the web app. */
  selection?: string;
  auto?: unknown;
  /** Ids, as numbers or as texts. */
  manual?: readonly (number | string)[];
}

type MapSeverity = 'ALERT_FATAL' | 'ALERT_ERROR' | 'ALERT_WARNING' | 'ALERT_NONE';

interface MapEntry {
  location?: { lat?: number | null; long?: number | null };
  alarmInfo: { deviceId: number | string; name?: string; radius: number; age?: string; anomaly?: string | null };
}

export interface MapChartQueryResult {
  mapChartAlarmData: Record<MapSeverity, MapEntry[]>;
  deviceCount: number;
  alarmCount: number;
}

const dayMs = 86_400_000;
const smallest = 16;
const growsUntilDays = 108;
const largest = 116;

const ranks: Partial<Record<string, number>> = { ALERT_WARNING: 0, ALERT_ERROR: 1, ALERT_FATAL: 2 };
/**
 * An unknown severity ranks at -1, as "ALERT_NONE" does, so a warning, error or fatal alarm takes
 * its place.
 */
export const getAlarmSeverityValue = (severity: string): number => ranks[severity] ?? -1;

export const getRadius = (days: number): number => (days <= growsUntilDays ? days + smallest : largest);

const emptyMapResult = (): MapChartQueryResult => ({
  mapChartAlarmData: { ALERT_FATAL: [], ALERT_ERROR: [], ALERT_WARNING: [], ALERT_NONE: [] },
  deviceCount: 0,
  alarmCount: 0,
});

const settled = new Set(['REVIEW', 'FIXED', 'FALSE']);

/** Of two equally bad alarms the older one counts. */
const isWorse = (alarm: AlarmRecord, known: AlarmRecord | undefined) => {
  if (!known) return true;
  const difference = getAlarmSeverityValue(alarm.severity) - getAlarmSeverityValue(known.severity);
  // A smaller `created` is older. With the same severity and the same time, the alarm found first
  // stays.
  return difference > 0 || (difference === 0 && alarm.created < known.created);
};

/**
 * Keeps one alarm for each chosen sensor that has an open one; a sensor without any gets no entry,
 * which later puts it under ALERT_NONE.
 */
const worstBySensor = (alarms: readonly AlarmRecord[], selected: ReadonlySet<number>) => {
  const worst = new Map<number, AlarmRecord>();
  for (const alarm of alarms) {
    if (settled.has(alarm.status)) continue;
    // An alarm can name several sensors, and it competes for each of them separately.
    for (const id of alarm.device_ids)
      if (id !== null && selected.has(id) && isWorse(alarm, worst.get(id))) worst.set(id, alarm);
  }
  return worst;
};

const alarmInfo = ({ created, anomaly }: AlarmRecord, nowMs: number) => {
  // Part of a day is cut off: 3.9 days give 3, and with them the radius 3 + 16 = 19.
  const days = Math.trunc((nowMs - created) / dayMs);
  return { anomaly, age: `${days} day${days > 1 ? 's' : ''} ago`, radius: getRadius(days) };
};

export const formMapChartQueryResult = (
  { manual }: MapChartQuery,
  devices: readonly DeviceRecord[],
  alarms: readonly AlarmRecord[],
  nowMs: number,
): MapChartQueryResult => {
  const result = emptyMapResult();
  // Without devices no sensor would have a name or place, so the result stays empty with both
  // counts at 0.
  if (!manual || devices.length === 0) return result;
  // Several entries may name the same sensor, as a number or a text: the first one counts.
  const selected = new Map([...manual].reverse().map(id => [Number.parseInt(String(id), 10), id]));
  const worst = worstBySensor(alarms, new Set(selected.keys()));
  // A device without a location or a name is left out whole, so its entry below gets neither of
  // them.
  const known = new Map(
    devices.filter(({ id, location, name }) => selected.has(id) && location && name).map(device => [device.id, device]),
  );
  // Entries follow the ids, not the order of choice: 42, 7, 99 become 7, 42, 99.
  for (const [id, written] of [...selected].sort(([a], [b]) => a - b)) {
    const alarm = worst.get(id);
    const { name, location } = known.get(id) ?? {};
    // With an alarm the id goes out as a number, without one as it was written in the query.
    const info = alarm ? { deviceId: id, ...alarmInfo(alarm, nowMs) } : { deviceId: written, radius: smallest };
    const severity = (alarm?.severity ?? 'ALERT_NONE') as MapSeverity;
    // A severity that has no list here is passed over, but its sensor still stays in both counts.
    result.mapChartAlarmData[severity]?.push({ location: location ?? undefined, alarmInfo: { ...info, name } });
  }
  // `alarmCount` is the number of chosen sensors with an open alarm: three alarms of one sensor
  // count as 1.
  return { ...result, deviceCount: selected.size, alarmCount: worst.size };
};

/**
 * Entries under ALERT_NONE count too, so chosen sensors without an alarm are enough for a map.
 */
const hasEntries = ({ mapChartAlarmData }: MapChartQueryResult) =>
  Object.values(mapChartAlarmData).some(entries => entries.length > 0);

/** What keeps the map from being drawn, in the order in which the user can mend it. */
export const mapProblem = (query: MapChartQuery, result: MapChartQueryResult): string | undefined => {
  const { selection, auto, manual } = query;
  if (selection === 'auto')
    return auto
      ? 'Auto selection feature is not yet supported'
      : 'Please configure this widget using the web app to with a Class, SubClass, Manufacturer or Model';
  // An empty list passes here, as only a missing one is falsy, and gets the message about alarms
  // below.
  if (selection && !manual) return 'Please configure this widget using the web app to include at least one device';
  return hasEntries(result) ? undefined : 'There are no Alarms to be displayed for the selected Devices';
};
