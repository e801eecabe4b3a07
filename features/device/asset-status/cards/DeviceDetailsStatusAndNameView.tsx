/*
 * Draws a sensor's name with its status indicator in front, and copes with either of them not
 * being there yet.
 */
import { StyleSheet } from 'react-native';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { AlertKey } from '@/core/records/alertKeys';
import type { DeviceRecord } from '@/core/records/device';
import { AssetStatusIndicator } from '../indicators/AssetStatusIndicator';

interface DeviceDetailsStatusAndNameViewProps {
  deviceName?: string;
  deviceData?: DeviceRecord;
}

/**
 * The name doesn't depend on the record, so it can show before deviceData arrives; the indicator
 * waits for it. An empty name shows as '--', just like a missing one.
 */
export const DeviceDetailsStatusAndNameView = ({ deviceName, deviceData }: DeviceDetailsStatusAndNameViewProps) => (
  <VTHStack style={styles.row}>
    {deviceData ? <AssetStatusIndicator asset={deviceData} alertKey={AlertKey.ASSET} /> : null}
    <VTText fontWeight="medium" numberOfLines={1} ellipsizeMode="middle" style={styles.name}>
      {deviceName || '--'}
    </VTText>
  </VTHStack>
);

/**
 * Lets a long name shrink and be cut in the middle instead of running out of the row.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', gap: 10 },
  name: { flexShrink: 1 },
});
