// A press on the severity dot says in words what its colours say, and leads to the alarms behind them.
import { useState } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { VTMenu, type VTMenuItem } from '@/components/component';
import { useSafeNavigation } from '@/components/hooks/useSafeNavigation';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { severityTypeTextMap } from '@/features/alarms/public';
import { AlertKey } from '../alertKeys';
import type { AlertLevel } from '../types';
import { AssetAlertIndicator, SensorAlertSuperscriptIndicator, SensorAlertTriangleIndicator } from './AssetAlertIndicator';
import type { StatusAsset } from './AssetStatusIndicator';
import { assetStatusIndicatorSize, getSensorSeverityColor } from './severity';

export interface AlarmNavigation {
  navigate: (stack: string, target: { screen: string; params: object }) => void;
}

interface SeverityMenuProps {
  asset: StatusAsset;
  alertKey: AlertKey;
  isDisabled: boolean;
  isLoading: boolean;
  navigation?: AlarmNavigation;
  onNavigate?: () => void;
}

/**
 * Covers a missing level as well as one that has no text in the map.
 */
const textOf = (level?: AlertLevel) => (level && severityTypeTextMap[level]) || 'Unknown';

export const SeverityMenu = ({ asset, alertKey, isDisabled, isLoading, navigation, onNavigate }: SeverityMenuProps) => {
  const [openFor, setOpenFor] = useState<StatusAsset['id']>();
  const own = useSafeNavigation();
  // A recycled row shows another asset: its menu is closed then.
  const isOpen = openFor === asset.id;
  const close = () => setOpenFor(undefined);

  // A level of ALERT_NONE has no alarms to show, so the press neither navigates nor calls
  // onNavigate. The key decides which of the asset's levels is checked and is passed on with the
  // asset.
  const openAlarms = (key: AlertKey, alarmTypeKey: 'ASSET' | 'SENSOR') => {
    if (asset[key] === 'ALERT_NONE') return;
    onNavigate?.();
    // The navigation passed as a prop goes before the one from the hook. If there is neither, the
    // optional call below does nothing.
    const target = navigation ?? (own as AlarmNavigation | null);
    target?.navigate('AlarmsStack', {
      screen: 'AlarmsScreen',
      params: { navigateTS: Date.now(), deviceOrGroupData: asset, alertKey: key, alarmTypeKey },
    });
  };

  // Gives one item or two: the asset's severity is listed in any case, the sensor's only if its
  // level has a colour. A sensor level without a colour therefore leaves no "Unknown" line behind.
  const itemsOf = (): VTMenuItem[] => {
    const sensorColor = getSensorSeverityColor(asset.sensor_alert_level);
    const items: VTMenuItem[] = [
      {
        title: `Asset Severity -  ${textOf(asset[alertKey])}`,
        leadingIcon: () => <AssetAlertIndicator assetSeverity={asset[alertKey]} />,
        onPress: () => openAlarms(alertKey, 'ASSET'),
      },
    ];
    if (!sensorColor) return items;
    items.push({
      title: `Sensor Severity -  ${textOf(asset.sensor_alert_level)}`,
      leadingIcon: () => <SensorAlertTriangleIndicator sensorSeverityColor={sensorColor} size={assetStatusIndicatorSize} />,
      // Uses the fixed sensor key instead of the alertKey prop, so the check in openAlarms looks
      // at the sensor's level even when the asset's own level is ALERT_NONE.
      onPress: () => openAlarms(AlertKey.SENSOR, 'SENSOR'),
    });
    return items;
  };

  // Stores the id of the asset instead of a plain true, which is what lets isOpen notice that the
  // row now shows another one.
  const open = () => {
    VTHapticFeedback.light();
    setOpenFor(asset.id);
  };
  // Both indicators sit in one touch area, so a press on either opens the same menu. hitSlop
  // widens that area by 10 on each side, as the dot itself is small.
  const trigger = (
    <TouchableOpacity disabled={isDisabled} onPress={open} hitSlop={10} style={styles.trigger} testID="ASSET_SEVERITY" accessibilityLabel="Severity" accessibilityRole="button">
      <AssetAlertIndicator assetSeverity={asset[alertKey]} isLoading={isLoading} isDisabled={isDisabled} />
      <SensorAlertSuperscriptIndicator sensorSeverity={asset.sensor_alert_level} isDisabled={isDisabled} />
    </TouchableOpacity>
  );
  // The items are built only while the menu is open, which spares the closed menus of a long list
  // that work on every render.
  return <VTMenu visible={isOpen} onDismiss={close} items={isOpen ? itemsOf() : []} triggerComponent={trigger} offset={{ x: 6, y: 30 }} />;
};

/**
 * The trigger takes the size of the dot, so a sensor mark beside it does not change the space used
 * in the row.
 */
const styles = StyleSheet.create({ trigger: { width: assetStatusIndicatorSize, height: assetStatusIndicatorSize } });
