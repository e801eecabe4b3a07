/*
 * Draws the content of a sensor's row in two lines: indicator and name above, details and state
 * below. It has two forms. In the general list it shows the owner beside the name and the
 * description below; in a machine's sensor list the part and the owner move to the second line and
 * make room for actions. The state at the end is the last contact for a provisioned sensor and the
 * provisioning status for others.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { useByMinute } from '@/components/hooks/useByMinute';
import { Colors } from '@/components/theme/Colors';
import { lastContactText } from '@/core/records/lastContact';
import { AssetStatusIndicator } from '../indicators/AssetStatusIndicator';
import { getDeviceStatusTextAndColor } from '../provisioning';
import type { OpensScreens } from '@/core/navigation';
import type { DeviceRecord } from '@/core/records/device';
import { AssetCardBadgeTextComponent } from './AssetCardBadgeTextComponent';
import { partNameOf } from './powertrainDisplayNames';
import { useOwnerName } from './useOwnerName';

interface DeviceCardItemProps {
  device: DeviceRecord & { batt_remaining_fetch_status?: string };
  /**
   * Only greys the texts here; refusing the press is up to the card around it.
   */
  isDisabled?: boolean;
  /** Stands in the list of a machine's sensors: shows the part that it watches. */
  isPTSensorList?: boolean;
  /** What can be done with the sensor there. */
  actions?: ReactNode;
  /**
   * Handed on to the status indicator; the row itself opens nothing.
   */
  navigation: OpensScreens;
}

/**
 * The second line in a machine's sensor list. The part's badge depends on device_type being set,
 * while its label comes from asset_type; the owner's badge is left out when no name is known.
 */
const PartAndOwner = ({ device, owner }: { device: DeviceRecord; owner?: string | null }) => (
  <VTHStack style={styles.part}>
    {device.device_type ? <AssetCardBadgeTextComponent label={partNameOf(device.asset_type)} /> : null}
    <VTText>-</VTText>
    {owner ? <AssetCardBadgeTextComponent label={owner} /> : null}
  </VTHStack>
);

export const DeviceCardItem = ({
  device,
  isDisabled = false,
  isPTSensorList = false,
  actions,
  navigation,
}: DeviceCardItemProps) => {
  // May be missing, in which case neither form draws an owner badge.
  const owner = useOwnerName(device.suborg_uuid);
  // Worked out again as minutes pass, because the text ages without any new data: a contact 4
  // minutes old reads 'Online' and a minute later '5 minutes ago'.
  const lastContact = useByMinute(() => lastContactText(device.last_connected_ts));
  const textColor = isDisabled ? Colors.disabledText : Colors.primaryText;
  // Decides both text and colour of the state. A provisioned sensor shows its last contact in the
  // normal text colour. Others show the status text, coloured by the status unless the row is
  // disabled or stands in a machine's list, where the text colour wins.
  const isProvisioned = device.provisioning_status === 'PROVISIONED';
  const status = getDeviceStatusTextAndColor(device.provisioning_status);
  return (
    <VTView style={styles.card}>
      <VTHStack style={styles.row}>
        <VTHStack style={[styles.start, isPTSensorList && styles.besideActions]}>
          <AssetStatusIndicator asset={device} navigation={navigation} />
          {/* The sensors of one machine have long names that differ in the middle. */}
          <VTText
            fontSize="h3"
            numberOfLines={isPTSensorList ? 2 : 1}
            ellipsizeMode={isPTSensorList ? 'tail' : 'middle'}
            color={textColor}
            style={styles.name}
          >
            {device.name}
          </VTText>
        </VTHStack>
        {actions}
        {!isPTSensorList && owner ? <AssetCardBadgeTextComponent label={owner} style={styles.owner} /> : null}
      </VTHStack>
      <VTHStack style={styles.row}>
        {isPTSensorList ? (
          <PartAndOwner device={device} owner={owner} />
        ) : (
          <VTText fontSize="h3" numberOfLines={1} ellipsizeMode="middle" color={textColor} style={styles.name}>
            {device.description}
          </VTText>
        )}
        <VTText
          numberOfLines={1}
          color={isDisabled || isProvisioned || isPTSensorList ? textColor : status.color}
          style={styles.status}
        >
          {isProvisioned ? lastContact : status.text}
        </VTText>
      </VTHStack>
    </VTView>
  );
};

/**
 * The name's side may take 88% of the row, but 68% in a machine's list, where the later style
 * overrides the first to leave space for the actions. The state keeps at least 150 and never
 * shrinks, so a long description gives way to it.
 */
const styles = StyleSheet.create({
  card: { flex: 1, paddingHorizontal: 12, paddingVertical: 8, gap: 6 },
  row: { alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  start: { flexShrink: 1, maxWidth: '88%', alignItems: 'center', gap: 12 },
  besideActions: { maxWidth: '68%' },
  name: { flexShrink: 1 },
  owner: { flexShrink: 0, maxWidth: '40%' },
  part: { flexShrink: 1, alignItems: 'center', gap: 6 },
  status: { minWidth: 150, flexShrink: 0, textAlign: 'right' },
});
