/*
 * Draws one card of the sensor list and reports a press with the card itself. The value line
 * appears only for single values that have both a number and a time; bulk cards lead on to an
 * analysis and show none. The component is memoised, so a new value redraws just its own card,
 * provided the list keeps the other card objects and the press handler unchanged.
 */
import { memo, useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { VTCard } from '@/components/kit/VTCard/VTCard';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import type { SensorListItem } from './extractSensorListFromProfile';

/**
 * Pads to two digits: 7 becomes "07", 12 stays "12".
 */
const two = (value: number) => String(value).padStart(2, '0');

/**
 * The time comes in microseconds and Date takes milliseconds, hence the division. The result is in
 * the phone's time zone.
 */
const clockOf = (timestampUs: number): string => {
  const time = new Date(timestampUs / 1000);
  // A 12-hour clock without am or pm: hours 0 and 12 both give 12, since a remainder of 0 falls
  // through to it, and 15:04:09 gives "03:04:09".
  return [time.getHours() % 12 || 12, time.getMinutes(), time.getSeconds()].map(two).join(':');
};

interface SensorCardProps {
  card: SensorListItem;
  onCardItemClicked: (card: SensorListItem) => void;
}

/** One thing that the sensor can be asked for, with the last answer. */
export const SensorCard = memo(({ card, onCardItemClicked }: SensorCardProps) => {
  const { name, description, value, timestamp, unit, isSingleValue, isPolling } = card;
  // Binds the card, so the list can hand the same function to every card.
  const press = useCallback(() => onCardItemClicked(card), [card, onCardItemClicked]);
  return (
    <VTCard
      enableHapticsOnPress
      onPress={press}
      style={styles.card}
      testID={convertToUpperCaseAndReplace(`FEATURES/DEVICE/LIVE/SENSOR_LIST/${name}`)}
    >
      <VTView style={styles.texts}>
        <VTText fontWeight="medium" numberOfLines={1}>
          {name}
        </VTText>
        {isSingleValue && value !== undefined && timestamp !== undefined ? (
          <VTView style={styles.value}>
            <VTText fontSize="h4">{`${value.toFixed(4)} ${unit}`}</VTText>
            <VTText fontSize="h4" color={Colors.darkGrey}>
              {clockOf(timestamp)}
            </VTText>
          </VTView>
        ) : null}
        {description ? (
          <VTText fontSize="h4" color={Colors.darkGrey}>
            {description}
          </VTText>
        ) : null}
      </VTView>
      {isSingleValue && !isPolling ? (
        <VTView style={styles.noChevron} />
      ) : (
        <VTIcon type="MaterialCommunityIcons" name="chevron-right" size={24} color={Colors.primaryVariant} />
      )}
    </VTCard>
  );
});

/**
 * The empty box is as wide as the chevron (24), so the texts of all cards end at the same place.
 */
const styles = StyleSheet.create({
  card: { paddingVertical: 10, paddingHorizontal: 14 },
  texts: { flex: 1, gap: 2 },
  value: { flexDirection: 'row', justifyContent: 'space-between', paddingEnd: 8 },
  noChevron: { width: 24 },
});
