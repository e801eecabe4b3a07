/*
 * Shows a sensor's status indicator beside the times of its last and next connection. All of it is
 * read from the device details in the store, so the component takes no props and asks for nothing
 * itself.
 */
import { StyleSheet } from 'react-native';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { AlertKey } from '@/core/records/alertKeys';
import { useAppSelector } from '@/core/store';
import { epochToReadableTs } from '@/core/utils/dates';
import { AssetStatusIndicator } from '@/features/device/asset-status/views';
import { selectDeviceDetails } from '@/features/device/records/public';

/**
 * Takes seconds, not milliseconds. A time that is missing, null or 0 is shown as "--", so zero
 * never appears as a date in 1970.
 */
const Moment = ({ label, seconds }: { label: string; seconds?: number | null }) => (
  <VTText fontSize="h4" color={Colors.darkGrey}>
    {label} <VTText fontSize="h4">{seconds ? epochToReadableTs(seconds) : '--'}</VTText>
  </VTText>
);

/** When the sensor was heard of, and when it will be. */
export const SensorActivityTimestamp = () => {
  const { status, device } = useAppSelector(selectDeviceDetails);
  // INIT counts as loading too, so the indicator doesn't show a status before the first fetch has
  // begun.
  const isLoading = status === 'INIT' || status === 'PROGRESS';
  return (
    <VTHStack style={styles.row}>
      <AssetStatusIndicator asset={device ?? { id: '' }} alertKey={AlertKey.ASSET} isLoading={isLoading} />
      <VTView>
        <Moment label="Last Connected:" seconds={device?.last_connected_ts} />
        <Moment label="Next Connection:" seconds={device?.next_connection_ts} />
      </VTView>
    </VTHStack>
  );
};

const styles = StyleSheet.create({ row: { alignItems: 'center', gap: 12 } });
