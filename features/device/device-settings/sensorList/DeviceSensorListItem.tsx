/*
 * Draws one card of the sensor list, with a switch, an arrow to a settings page, or both, as the
 * group of sensors allows. The switch shows and changes the working copy in the store, so it
 * reflects changes made on other pages too. Pressing the card opens the page and passes along
 * which group it is.
 */
import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { VTCard } from '@/components/kit/VTCard/VTCard';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTSwitch } from '@/components/kit/VTSwitch/VTSwitch';
import { VTText } from '@/components/kit/VTText/VTText';
import { Colors } from '@/components/theme/Colors';
import type { AppNavigation } from '@/core/navigation';
import { useAppSelector, useAppStore } from '@/core/store';
import { DeviceSensorListItemTypes, type SensorCard } from '../options/sheets';
import { useMayUpdateProfile } from '../sensorPages/rights';
import { useSwitchSensors } from '../switching/useSwitchSensors';
import { DeviceSensorTestIDs } from '../testIds';
import { selectWorkingCopy } from '../workingCopy/selectors';
import { hasPage, hasSwitch, isGroupOn, portsToSwitch } from './sensorGroups';

const GroupSwitch = ({ item, testID }: { item: SensorCard; testID: string }) => {
  const store = useAppStore();
  const mayUpdate = useMayUpdateProfile();
  const isOn = useAppSelector(state => isGroupOn(selectWorkingCopy(state), item));
  // Without a working copy isOn can't tell "off" from "not known yet", so the switch is disabled
  // until there is one.
  const isKnown = useAppSelector(state => selectWorkingCopy(state) !== undefined);
  const switchSensors = useSwitchSensors();
  // The new value from the switch is not used. The ports to switch are worked out from the working
  // copy at the time of the press, so they fit the latest state and not that of the last render.
  const change = () => switchSensors(portsToSwitch(selectWorkingCopy(store.getState()), item));
  return (
    // In a browser the press would else go through to the card, and open its page.
    <Pressable accessible={false} focusable={false}>
      <VTSwitch value={isOn} onValueChange={change} disabled={!mayUpdate || !isKnown} testID={testID} />
    </Pressable>
  );
};

interface DeviceSensorListItemProps {
  item: SensorCard;
  /**
   * Position in the list; it serves to build the testIDs of the card and its switch.
   */
  index: number;
  navigation: AppNavigation;
}

/** One group of sensors: a way to its page, a switch, or both. */
export const DeviceSensorListItem = memo(({ item, index, navigation }: DeviceSensorListItemProps) => {
  const store = useAppStore();
  const testID = `${DeviceSensorTestIDs.DEVICE_SENSOR_CARD}/${index}`;
  // Reads the state on press instead of subscribing, so that flipping the switch redraws
  // GroupSwitch and not the whole card.
  const open = () => {
    const isStructborne = item === DeviceSensorListItemTypes.STRUCTUREBORNE;
    // True just for the structure-borne group while it is on. For every other group it is false,
    // whatever its switch says, so the settings page can't read their state from it.
    const isEnable = isStructborne && isGroupOn(selectWorkingCopy(store.getState()), item);
    navigation.navigate('SensorSettings', { sensorType: item, isStructborne, isEnable });
  };
  return (
    // A card without a page is no disabled button: screen readers would count its switch as disabled, too.
    <VTCard onPress={hasPage(item) ? open : undefined} enableHapticsOnPress style={styles.card} testID={testID}>
      <VTText style={styles.title}>{item}</VTText>
      {hasSwitch(item) ? <GroupSwitch item={item} testID={`${testID}/BTN_SWITCH`} /> : null}
      {hasPage(item) ? <VTIcon type="FontAwesome" name="angle-right" size={22} color={Colors.darkGrey} /> : null}
    </VTCard>
  );
});

const styles = StyleSheet.create({
  card: { minHeight: 58, paddingHorizontal: 16, paddingVertical: 8, gap: 12 },
  title: { flex: 1 },
});
