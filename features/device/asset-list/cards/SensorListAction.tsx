// What a user can do with a sensor from the list of a machine's sensors.
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { BatteryLevelIcon, getBatteryLevelFromPercent, VTMenu, type VTMenuItem } from '@/components/component';
import { VTHStack, VTSpinner, VTText } from '@/components/core';
import { useCanProvisionDevice } from '@/components/hooks/useCanProvisionDevice';
import { VANavigationSource } from '@/core/config/enums';
import { useSlugContext } from '@/core/contexts';
import { DIALOG_DELETE_DEVICE, showDialog } from '@/core/feedback/dialogs';
import { showToast, TOAST_INVALID_TREND_CHART_REDIRECT, TOAST_UNDEF_SLUG_DEVICE_DETAILS_TO_VA } from '@/core/feedback/toasts';
import { useAppDispatch } from '@/core/store';
import { AccessPermit, DEVICE, handleWorkflowQueryParamsNavigation, useCheckAccess } from '@/features/auth/public';
import { ProvisionLinkType } from '@/features/device/add-device/public';
import { DeleteDeviceActions } from '@/features/device/device-details/public';
import { VAMasterControllerActions } from '@/features/workflow/va/engine/public';
import { openProvisioning } from '../openProvisioning';
import { getProvisionLinkType } from '../status/provisioning';
import type { DeviceRecord } from '../types';

/**
 * Names just the one method used here, so a host can pass any navigation object that has it.
 */
export interface SensorListNavigation {
  navigate: (stack: string, target: { screen: string; params: object }) => void;
}

interface SensorListActionProps {
  /**
   * The fetch status comes on top of the record and may be missing; the battery value is then
   * shown without a spinner.
   */
  asset: DeviceRecord & { batt_remaining_fetch_status?: string };
  navigation: SensorListNavigation;
}

/**
 * The element type includes undefined so that a missing status can be looked up directly; it isn't
 * a member and so doesn't count as waiting.
 */
const waiting = new Set<string | undefined>(['INIT', 'PROGRESS']);

/**
 * While the value is being fetched the spinner replaces the text alone; the icon goes on showing
 * the level from the record.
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
  const [isOpen, setIsOpen] = useState(false);
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const canProvision = useCanProvisionDevice();
  // Only a plain ALLOW enables deletion; any other result of the check leaves the entry disabled.
  const canDelete = useCheckAccess(DEVICE.DELETE) === AccessPermit.ALLOW;
  // Undefined means that there is nothing to attach or replace in this status, and the menu then
  // has no such entry.
  const linkType = getProvisionLinkType(asset.provisioning_status);
  // A new sensor is treated in opposite ways: it can't be analysed yet, but it is the only kind
  // that can be deleted.
  const isNew = asset.provisioning_status === 'NEVER-PROVISIONED';

  // Returns a handler instead of navigating, since it is called while the menu items are built.
  // The tab name is the one that the details screen gets and can differ from the title: 'Activity'
  // opens 'Activity Logs'.
  const openTab = (tabName: string) => () =>
    navigation.navigate('DeviceStack', { screen: 'DeviceDetails', params: { tabName, deviceId: asset.id, navSource: 'powertrain_screen' } });

  // The entry stays enabled and answers with a toast, so the user learns why no chart opens.
  const refuseTrendChart = () =>
    dispatch(
      showToast('Unsupported Redirect URL', 'Trend chart is currently unsupported on the mobile app.', 'error', undefined, undefined, undefined, TOAST_INVALID_TREND_CHART_REDIRECT),
    );

  // Opens the analysis for this one sensor.
  const analyse = () => {
    // Checked first, so that without a slug neither the controller is reset nor the screen left.
    if (!slug) {
      dispatch(showToast('Failed to open VA', 'Invalid org slug', 'error', undefined, undefined, undefined, TOAST_UNDEF_SLUG_DEVICE_DETAILS_TO_VA));
      return;
    }
    // The reset has to precede the navigation; afterwards it would hit the analysis that has just
    // been opened.
    dispatch(VAMasterControllerActions.resetVAMasterController());
    // The sensor key travels as text, so id 7 becomes '7'.
    handleWorkflowQueryParamsNavigation(slug, { sensorKeys: String(asset.id) }, VANavigationSource.POWERTRAIN, 'VA', navigation as never, 'global');
  };

  // Nothing is requested until the user presses Delete, and the request also needs a slug. The
  // name is put into the message when the dialog opens, so a later rename doesn't show in it.
  const askToDelete = () =>
    dispatch(
      showDialog({
        id: DIALOG_DELETE_DEVICE,
        title: 'Confirmation',
        message: `All the data for ${asset.name} sensor will be deleted, do you want to continue?`,
        buttons: [
          { text: 'Delete', onPress: () => slug && dispatch(DeleteDeviceActions.deleteDeviceProgress({ slug, deviceId: asset.id })) },
          { text: 'Cancel', onPress: () => {} },
        ],
      }),
    );

  // Entries that don't apply are disabled, not left out, so the list keeps its order; attaching or
  // replacing is the exception and is added below.
  const items: VTMenuItem[] = [
    { title: 'Trend Chart', leadingIcon: pictures.trend_analysis, onPress: refuseTrendChart },
    { title: 'Dashboard', leadingIcon: pictures.dashboard, onPress: openTab('Dashboard') },
    { title: 'Data', leadingIcon: pictures.deviceData, onPress: openTab('Data') },
    { title: 'Settings', leadingIcon: pictures.deviceSettings, onPress: openTab('Settings') },
    { title: 'Activity', leadingIcon: pictures.deviceLogs, onPress: openTab('Activity Logs') },
    { title: 'Vibration Analysis', leadingIcon: pictures.vibration_analysis_large, disabled: isNew, onPress: analyse },
    { title: 'Delete', leadingIcon: pictures.delete, disabled: !(isNew && canDelete), onPress: askToDelete },
  ];
  // Compared with undefined and not tested for truth, so that a link type with the value 0 would
  // count as well.
  if (linkType !== undefined) {
    // Puts the entry at the top, ahead of Trend Chart.
    items.unshift({
      title: linkType === ProvisionLinkType.ATTACH_DEVICE ? 'Attach Device' : 'Replace Device',
      leadingIcon: pictures.provision,
      // The right to provision doesn't hide the entry; it is handed to openProvisioning along with
      // the link type.
      onPress: () => openProvisioning(asset, linkType, { canProvision, navigation, dispatch }),
    });
  }

  // The menu gets its items only while it is open and an empty list otherwise.
  return (
    <VTHStack style={styles.row}>
      <BatteryChip asset={asset} />
      <VTMenu visible={isOpen} showMenu={() => setIsOpen(true)} onDismiss={() => setIsOpen(false)} items={isOpen ? items : []} testID="SENSOR_LIST_ACTION" />
    </VTHStack>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center' },
  battery: { alignItems: 'center', gap: 4 },
});
