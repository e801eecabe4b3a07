import type { ScreenProps } from '@/core/navigation';

type Navigation = Pick<ScreenProps<'AlarmsScreen'>['navigation'], 'setParams'>;

/** Takes away what the list was opened for. With the visit's own time that visit goes on, else a new one begins. */
export const resetAlarmsScreenRouteParams = (navigation: Navigation, navigateTS = Date.now()): void =>
  navigation.setParams({
    navigateTS,
    deviceOrGroupData: undefined,
    universalLinkingOtherInfo: undefined,
    assetName: undefined,
    severity: undefined,
    otherFeatureRedirection: undefined,
  });
