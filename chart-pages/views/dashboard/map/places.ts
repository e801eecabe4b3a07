/*
 * Flattens alarm data grouped by severity into one list of places, mildest first, and drops
 * entries without usable coordinates, so that the map views can count on numbers in range.
 */
import { isRecord, recordsIn } from '@/core/utils/records';
import type { MapBubble } from '@/components/webview/contracts/dashboard';
import { severityColours } from '../../../styles/palette';

export interface Place extends MapBubble {
  lat: number;
  long: number;
  radius: number;
  colour: string;
}

// The worst is drawn last, on top.
const order = ['ALERT_NONE', 'ALERT_WARNING', 'ALERT_ERROR', 'ALERT_FATAL'] as const;

/** Devices without a location have no place on a map. */
export const readPlaces = (data: unknown): Place[] => {
  const bySeverity = isRecord(data) && isRecord(data.mapChartAlarmData) ? data.mapChartAlarmData : {};
  return order.flatMap(severity => {
    const entries = bySeverity[severity];
    return recordsIn(entries).flatMap(({ location, alarmInfo }) => {
      // Must come before the conversion: `Number(null)` is 0 and would put the device at 0, 0.
      if (!isRecord(location) || !isRecord(alarmInfo) || location.lat == null || location.long == null) return [];
      const [lat, long] = [Number(location.lat), Number(location.long)];
      // Written as "not within", so that NaN from unreadable text is dropped too; NaN > 90 would
      // be false and let it pass.
      if (!(Math.abs(lat) <= 90) || !(Math.abs(long) <= 180)) return [];
      return [
        {
          lat,
          long,
          radius: Number(alarmInfo.radius) || 16,
          severity,
          colour: severityColours[severity] ?? '#7e8084',
          alarmInfo: alarmInfo as unknown as MapBubble['alarmInfo'],
        },
      ];
    });
  });
};
