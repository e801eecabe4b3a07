/*
 * Turns a press on a dashboard table row into navigation to the alarms screen, narrowed to the
 * sensor and severity of that row.
 */
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { OpensScreens } from '@/core/navigation';
import { AlertKey } from '@/core/records/alertKeys';
import type { DeviceRecord } from '@/core/records/device';

export interface TableRedirection {
  redirectionFeature?: string;
  rowData?: { severity?: string; deviceOrGroupData?: DeviceRecord };
}

/** A row of the alarm table leads to the sensor's own alarms. */
export const handleSensorDashboardTableRedirection = (
  navigation: OpensScreens,
  { redirectionFeature, rowData }: TableRedirection,
): void => {
  // Any other feature, or none, is reported and leaves the user on the dashboard.
  if (redirectionFeature !== 'alarms') {
    VTBugsnag.notify('Unhandled sensor dashboard table redirection feature:', redirectionFeature);
    return;
  }
  // The time makes the parameters differ between two presses on the same row.
  const params = {
    navigateTS: Date.now(),
    deviceOrGroupData: rowData?.deviceOrGroupData,
    severity: rowData?.severity,
    alarmTypeKey: 'SENSOR',
    alertKey: AlertKey.SENSOR,
  };
  navigation.navigate('AlarmsStack', { screen: 'AlarmsScreen', params, pop: true });
};
