import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { VTCard, VTText, VTView } from '@/components/core';
import type { BLEDevice } from '@/core/phone/bluetooth.types';
import { getDeviceNameWithSrNo, getDeviceType } from '../identity/sensorIdentity';
import { WinkComponent } from './WinkComponent';

interface BLEDeviceCardProps {
  item: BLEDevice;
  onSelectCardItem: (device: BLEDevice) => void;
  startWink: (device: BLEDevice) => void;
  isWinked: boolean;
}

const DeviceCard = ({ item, onSelectCardItem, startWink, isWinked }: BLEDeviceCardProps) => {
  const name = getDeviceNameWithSrNo(item) || 'NA';
  const testID = `FRAMEWORK/BLE/DEVICE_LIST/${name}`;
  return (
    <VTCard onPress={() => onSelectCardItem(item)} style={styles.card} testID={testID}>
      <VTView style={styles.texts}>
        <VTText fontWeight="medium">{getDeviceType(item)}</VTText>
        <VTText fontSize="h4">{`S/N: ${name}`}</VTText>
      </VTView>
      <WinkComponent isWinked={isWinked} startWink={() => startWink(item)} testID={`${testID}/BTN_WINK`} />
    </VTCard>
  );
};

/** The strength of the signal changes all the time, and no card shows it. */
export const BLEDeviceCard = memo(
  DeviceCard,
  (before, now) => before.item.id === now.item.id && before.isWinked === now.isWinked,
);

const styles = StyleSheet.create({
  card: { justifyContent: 'space-between', paddingVertical: 8, paddingHorizontal: 16 },
  texts: { flexShrink: 1 },
});
