// A press on the severity dot says in words what its colours say, and leads to the alarms behind them.
import { type ReactElement, useState } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { useRowButton } from '@/components/kit/TouchableRow/TouchableRow';
import { VTMenu } from '@/components/kit/VTMenu/VTMenu';
import { useSafeNavigation } from '@/components/hooks/useSafeNavigation';
import { VTHapticFeedback } from '@/components/theme/haptics';
import type { OpensScreens } from '@/core/navigation';
import type { AlarmTypeKey } from '@/core/records/alarm';
import type { AlertKey } from '@/core/records/alertKeys';
import type { AlertLevel } from '@/core/records/device';
import {
  AssetAlertIndicator,
  SensorAlertSuperscriptIndicator,
  SensorAlertTriangleIndicator,
} from './AssetAlertIndicator';
import type { StatusAsset } from './AssetStatusIndicator';
import { assetStatusIndicatorSize, getSensorSeverityColor } from './severity';
import { type SeverityItem, severityItems } from './severityItems';

interface SeverityMenuProps {
  asset: StatusAsset;
  alertKey: AlertKey;
  isDisabled: boolean;
  isLoading: boolean;
  navigation?: Partial<OpensScreens>;
  onNavigate?: () => void;
}

/**
 * Typed as a full record, so a new alarm type does not compile until it has an icon. The sensor's
 * triangle is drawn here at the full size of the dot, not at that of the small corner mark.
 */
const icons: Record<AlarmTypeKey, (level?: AlertLevel) => ReactElement> = {
  ASSET: level => <AssetAlertIndicator assetSeverity={level} />,
  SENSOR: level => (
    <SensorAlertTriangleIndicator sensorSeverityColor={getSensorSeverityColor(level)} size={assetStatusIndicatorSize} />
  ),
};

export const SeverityMenu = ({ asset, alertKey, isDisabled, isLoading, navigation, onNavigate }: SeverityMenuProps) => {
  // Holds the id of the asset whose menu is open, and undefined while it is closed.
  const [openFor, setOpenFor] = useState<StatusAsset['id']>();
  const own = useSafeNavigation();
  // A recycled row shows another asset: its menu is closed then.
  const isOpen = openFor === asset.id;

  const openAlarms = ({ level, alertKey, alarmTypeKey }: SeverityItem) => {
    // No alarms means nothing to list. An absent level is let through, since it only says that the
    // level isn't known.
    if (level === 'ALERT_NONE') return;
    // Comes before the navigation, so that the caller can act while its own screen is still in
    // front.
    onNavigate?.();
    // The test is on the navigate method and not on the object, because an empty object may be
    // passed; the hook's navigation then takes over. The time in the params makes two presses on
    // the same asset differ.
    (navigation?.navigate ? navigation : own)?.navigate?.('AlarmsStack', {
      screen: 'AlarmsScreen',
      params: { navigateTS: Date.now(), deviceOrGroupData: asset, alertKey, alarmTypeKey },
      pop: true,
    });
  };
  // Built only while the menu is open, so the many closed ones in a list work out no texts.
  const items = isOpen
    ? severityItems(asset, alertKey).map(item => ({
        title: item.title,
        leadingIcon: () => icons[item.alarmTypeKey](item.level),
        onPress: () => openAlarms(item),
      }))
    : [];

  const open = () => {
    VTHapticFeedback.light();
    setOpenFor(asset.id);
  };
  // The hook has to run on each render, so the condition sits in its argument: a disabled
  // indicator hands over no action, in step with the disabled touchable below.
  useRowButton('Severity', isDisabled ? undefined : open);
  const trigger = (
    <TouchableOpacity
      disabled={isDisabled}
      onPress={open}
      hitSlop={11}
      style={styles.trigger}
      testID="ASSET_SEVERITY"
      accessibilityLabel="Severity"
      accessibilityRole="button"
    >
      <AssetAlertIndicator assetSeverity={asset[alertKey]} isLoading={isLoading} isDisabled={isDisabled} />
      <SensorAlertSuperscriptIndicator sensorSeverity={asset.sensor_alert_level} isDisabled={isDisabled} />
    </TouchableOpacity>
  );
  return (
    <VTMenu
      visible={isOpen}
      onDismiss={() => setOpenFor(undefined)}
      items={items}
      triggerComponent={trigger}
      offset={{ x: 6, y: 30 }}
      testID="ASSET_SEVERITY"
    />
  );
};

/**
 * Fixed to the dot's size, so the corner mark hangs out instead of widening it. The hit slop of 11
 * on each side makes 22 points into 44 for the finger.
 */
const styles = StyleSheet.create({ trigger: { width: assetStatusIndicatorSize, height: assetStatusIndicatorSize } });
