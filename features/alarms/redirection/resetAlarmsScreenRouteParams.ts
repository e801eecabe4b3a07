import type { ScreenProps } from '@/core/navigation';

type Navigation = Pick<ScreenProps<'AlarmsScreen'>['navigation'], 'setParams'>;

/**
 * Removes the parameters that the list was opened with. Pass the visit's own `navigateTS` to continue that visit;
 * without it a new visit begins.
 */
export const resetAlarmsScreenRouteParams = (navigation: Navigation, navigateTS = Date.now()): void =>
  navigation.setParams({
    navigateTS,
    deviceOrGroupData: undefined,
    universalLinkingOtherInfo: undefined,
    assetName: undefined,
    assetId: undefined,
    severity: undefined,
    otherFeatureRedirection: undefined,
  });
