// Battery and menu of a sensor in the list of a machine's sensors.
import { useState } from 'react';
import { type ImageSourcePropType, StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { BatteryLevelIcon, getBatteryLevelFromPercent } from '@/components/kit/BatteryLevelIcon/BatteryLevelIcon';
import { VTMenu } from '@/components/kit/VTMenu/VTMenu';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTText } from '@/components/kit/VTText/VTText';
import { AccessPermit, useCheckAccess } from '@/core/identity/rights';
import { DEVICE } from '@/core/identity/rightNames';
import type { OpensScreens } from '@/core/navigation';
import type { DeviceRecord } from '@/core/records/device';
import { type SensorAction, sensorActions } from './sensorActions';
import { useSensorActions } from './useSensorActions';

/**
 * The fetch status comes on top of the device record and may be missing; the battery then shows
 * its value without waiting.
 */
interface SensorListActionProps {
  asset: DeviceRecord & { batt_remaining_fetch_status?: string };
  navigation: OpensScreens;
}

/**
 * The keys are the titles of the menu entries. As a full Record it stops compiling when an action
 * is added without a picture.
 */
const icons: Record<SensorAction, ImageSourcePropType> = {
  'Attach Device': pictures.provision,
  'Replace Device': pictures.provision,
  'Trend Chart': pictures.trend_analysis,
  Dashboard: pictures.dashboard,
  Data: pictures.deviceData,
  Settings: pictures.deviceSettings,
  Activity: pictures.deviceLogs,
  'Vibration Analysis': pictures.vibration_analysis_large,
  Delete: pictures.delete,
};

/**
 * The element type includes undefined so that has() takes the optional status as it is; undefined
 * isn't a member and so doesn't count as waiting.
 */
const waiting = new Set<string | undefined>(['INIT', 'PROGRESS']);

/**
 * The icon is drawn from the percentage at hand even while the spinner replaces the text. A charge
 * of 87 gives '87 %'; 0, null and undefined are falsy and give '--'.
 */
const BatteryChip = ({ asset }: Pick<SensorListActionProps, 'asset'>) => (
  <VTHStack style={styles.battery}>
    <BatteryLevelIcon batteryLevel={getBatteryLevelFromPercent(asset.batt_remaining)} width={8} height={20} />
    {waiting.has(asset.batt_remaining_fetch_status) ? (
      <VTSpinner size={10} />
    ) : (
      <VTText fontSize="h5">{asset.batt_remaining ? `${asset.batt_remaining} %` : '--'}</VTText>
    )}
  </VTHStack>
);

export const SensorListAction = ({ asset, navigation }: SensorListActionProps) => {
  // Holds the id for which the menu was opened, not a mere yes or no. Opened for 7 and then drawn
  // with sensor 8, the comparison fails and the menu is closed in that same render, without an
  // effect.
  const [openFor, setOpenFor] = useState<number>();
  // The list gives the row to another sensor while its menu is open.
  const isOpen = openFor === asset.id;
  // Any answer other than ALLOW counts as no, so Delete stays disabled until the right is certain.
  const canDelete = useCheckAccess(DEVICE.DELETE) === AccessPermit.ALLOW;
  const press = useSensorActions(asset, navigation);
  // Rows with a closed menu don't work out entries. For an open one the title joins the three
  // sources: order and disabled state from sensorActions, the picture from icons and the handler
  // from press.
  const items = isOpen
    ? sensorActions(asset.provisioning_status, canDelete).map(action => ({
        ...action,
        leadingIcon: icons[action.title],
        onPress: press[action.title],
      }))
    : [];
  return (
    <VTHStack style={styles.row}>
      <BatteryChip asset={asset} />
      <VTMenu
        visible={isOpen}
        showMenu={() => setOpenFor(asset.id)}
        onDismiss={() => setOpenFor(undefined)}
        items={items}
        title={asset.name}
        testID="SENSOR_LIST_ACTION"
      />
    </VTHStack>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center' },
  battery: { alignItems: 'center', gap: 4 },
});
