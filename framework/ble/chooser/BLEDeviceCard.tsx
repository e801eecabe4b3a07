/*
 * Draws one sensor of the chooser. A press on the card picks the sensor and a press on the wink
 * button makes it blink; while it is asleep the card is disabled and the button is gone. The card
 * is memoised with its own comparison, so new readings of the same sensor don't redraw it.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { VTCard } from '@/components/kit/VTCard/VTCard';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import type { BLEDevice } from '@/core/phone/bluetooth.types';
import { getDeviceNameWithSrNo, getDeviceType } from '../identity/sensorIdentity';
import { WinkComponent } from './WinkComponent';

/**
 * The memo comparison ignores both callbacks and everything in item but its id. A card may
 * therefore call functions from an earlier render with an earlier item, so they must not rely on
 * values that change while the list is open.
 */
interface BLEDeviceCardProps {
  item: BLEDevice;
  onSelectCardItem: (device: BLEDevice) => void;
  startWink: (device: BLEDevice) => void;
  isWinked: boolean;
  /** It is heard no more, and can't be connected before its button is pressed again. */
  isAsleep: boolean;
}

const DeviceCard = ({ item, onSelectCardItem, startWink, isWinked, isAsleep }: BLEDeviceCardProps) => {
  // An empty name becomes NA too, and the result is also part of the test IDs.
  const name = getDeviceNameWithSrNo(item) || 'NA';
  const testID = `FRAMEWORK/BLE/DEVICE_LIST/${name}`;
  return (
    <VTCard
      onPress={() => onSelectCardItem(item)}
      isDisabled={isAsleep}
      style={[styles.card, isAsleep && styles.asleep]}
      testID={testID}
    >
      <VTView style={styles.texts}>
        <VTText fontWeight="medium">{getDeviceType(item)}</VTText>
        <VTText fontSize="h4">{`S/N: ${name}`}</VTText>
        {isAsleep ? <VTText fontSize="h4">Asleep: press its button again</VTText> : null}
      </VTView>
      {isAsleep ? null : (
        <WinkComponent isWinked={isWinked} startWink={() => startWink(item)} testID={`${testID}/BTN_WINK`} />
      )}
    </VTCard>
  );
};

/** The strength of the signal changes all the time, and no card shows it. */
export const BLEDeviceCard = memo(
  DeviceCard,
  (before, now) =>
    before.item.id === now.item.id && before.isWinked === now.isWinked && before.isAsleep === now.isAsleep,
);

const styles = StyleSheet.create({
  card: { justifyContent: 'space-between', paddingVertical: 8, paddingHorizontal: 16 },
  asleep: { opacity: 0.5 },
  texts: { flexShrink: 1 },
});
