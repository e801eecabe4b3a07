import type { TableRedirection } from '@/components/webview/contracts/dashboard';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { OpensScreens } from '@/core/navigation';

/** Two services name the columns of machine and severity differently. Only one of them also tells the machine's id. */
export const handleDashboardTableRedirection = (
  navigation: OpensScreens,
  { redirectionFeature, rowData = {} }: TableRedirection,
): void => {
  if (redirectionFeature !== 'alarms') {
    VTBugsnag.notify('Unhandled dashboard table redirection feature:', redirectionFeature);
    return;
  }
  const params = {
    navigateTS: Date.now(),
    assetName: (rowData.powertrain_name ?? rowData.DeviceGroupname) as string | undefined,
    assetId: Number(rowData.powertrain_id) || undefined,
    severity: (rowData.severity ?? rowData.assetActiveAlarmAgeactiveAlarmLevel) as string | undefined,
  };
  navigation.navigate('AlarmsStack', { screen: 'AlarmsScreen', params, pop: true });
};
