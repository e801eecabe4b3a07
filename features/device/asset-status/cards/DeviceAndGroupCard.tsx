// One row of the device list.
import { memo, useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { VTCard } from '@/components/kit/VTCard/VTCard';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { cardBorderRadius } from '@/components/theme/commonStyles';
import type { OpensScreens } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import type { ProvisionLinkType } from '@/core/records/provisionLink';
import {
  selectAlertLevelStatus,
  selectSelectedAssets,
  type AssetListNode,
  type DeviceNode,
  type GroupNode,
} from '@/features/device/assets/public';
import { getProvisionLinkType } from '../provisioning';
import { DeviceCardItem } from './DeviceCardItem';
import { GroupCardItem } from './GroupCardItem';

/** What a press on a row starts; the same functions for all rows. */
export interface CardOperations {
  onGroupPress: (group: GroupNode) => void;
  /**
   * linkType tells the provisioning screens how to begin; it comes from the sensor's provisioning
   * status.
   */
  navProvisioning: (device: DeviceNode, linkType: ProvisionLinkType) => void;
  navDeviceDetails: (device: DeviceNode) => void;
  toggleEditMoveDelete: (asset: AssetListNode) => void;
  moveHereCancelClicked: () => void;
}

/**
 * The row gets the operations one by one and not as one object, so that memo can compare each of
 * them.
 */
interface DeviceAndGroupCardProps extends CardOperations {
  deviceAndGroup: AssetListNode;
  /** An asset is selected. A press on any other row ends the selection. */
  isEditMoveDelete: boolean;
  /** The user is looking for the new place of the selected asset. */
  isMovePressed: boolean;
  navigation: OpensScreens;
  testID: string;
}

/**
 * Wraps the group or sensor content in one pressable card, so that press, long press, disabling
 * and the selection frame work alike for both.
 */
const Card = (props: DeviceAndGroupCardProps) => {
  const { deviceAndGroup: asset, isEditMoveDelete, isMovePressed, navigation, testID } = props;
  const { onGroupPress, navProvisioning, navDeviceDetails, toggleEditMoveDelete, moveHereCancelClicked } = props;
  // Looks only at the first selected asset. The selector yields a boolean, so a changed selection
  // redraws the rows whose answer changes and not the whole list.
  const isSelected = useAppSelector(state => selectSelectedAssets(state)[0]?.id === asset.id);
  // INIT counts as loading too, so a group's indicator waits from the start and not just once the
  // request runs.
  const areLevelsLoading = useAppSelector(state => ['INIT', 'PROGRESS'].includes(selectAlertLevelStatus(state)));
  // Only an explicit false closes a row. moveEnabled is undefined when it has not been set, and
  // such a row stays open.
  const isDisabled = isMovePressed && asset.moveEnabled === false;

  // Ends a selection first, then leads on; a press on a row therefore does both. A group opens and
  // needs no further check.
  const press = useCallback(() => {
    if (isEditMoveDelete) moveHereCancelClicked();
    if (asset.is_group) {
      onGroupPress(asset);
      return;
    }
    // Undefined means that there is nothing to provision, so the details open. 'NEVER-PROVISIONED'
    // gives 1 and 'PROV-FAILED' gives 2, and both lead to provisioning instead.
    const linkType = getProvisionLinkType(asset.provisioning_status);
    if (linkType === undefined) navDeviceDetails(asset);
    else navProvisioning(asset, linkType);
  }, [asset, isEditMoveDelete, moveHereCancelClicked, onGroupPress, navDeviceDetails, navProvisioning]);

  return (
    <VTCard
      enableHapticsOnPress
      onPress={press}
      onLongPress={() => toggleEditMoveDelete(asset)}
      isDisabled={isDisabled}
      style={isDisabled && styles.disabled}
      testID={testID}
    >
      {asset.is_group ? (
        <GroupCardItem item={asset} isDisabled={isDisabled} isLoading={areLevelsLoading} />
      ) : (
        <DeviceCardItem device={asset} isDisabled={isDisabled} navigation={navigation} />
      )}
      {isSelected ? <VTView style={styles.selected} pointerEvents="none" /> : null}
    </VTCard>
  );
};

/**
 * Skips redraws while the props stay the same. That only helps if the list passes the same
 * functions each time; a new arrow function per row would undo it.
 */
export const DeviceAndGroupCard = memo(Card);

/**
 * The selection frame lies over the content as the card's last child and lets touches through. Its
 * fill adds two hex digits of opacity to the colour, which needs Colors.tertiary to be in the form
 * #rrggbb.
 */
const styles = StyleSheet.create({
  disabled: { backgroundColor: Colors.disabledCard },
  selected: {
    ...StyleSheet.absoluteFill,
    borderWidth: 1.5,
    borderColor: Colors.tertiary,
    borderRadius: cardBorderRadius,
    backgroundColor: `${Colors.tertiary}18`,
  },
});
