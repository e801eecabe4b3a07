import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { VTCard, VTIcon, VTSwitch, VTText } from '@/components/core';
import { Colors } from '@/components/theme/Colors';
import type { AppNavigation } from '@/core/navigation';
import { useAppSelector, useAppStore } from '@/core/store';
import { DeviceSensorListItemTypes, type SensorCard } from '../options/sheets';
import { selectProfileDownload } from '@/features/device/records/public';
import { useMayUpdateProfile } from '../sensorPages/rights';
import { DeviceSensorTestIDs } from '../testIds';
import { CurrentNewSensorSettingsActions as Actions } from '../workingCopy/actions';
import { selectWorkingCopy } from '../workingCopy/selectors';
import { hasPage, hasSwitch, isGroupOn, portsToSwitch } from './sensorGroups';

interface GroupSwitchProps {
  item: SensorCard;
  onSwitch: (item: SensorCard) => void;
  testID: string;
}

const GroupSwitch = ({ item, onSwitch, testID }: GroupSwitchProps) => {
  const store = useAppStore();
  const mayUpdate = useMayUpdateProfile();
  const isOn = useAppSelector(state => isGroupOn(selectWorkingCopy(state), item));
  const isKnown = useAppSelector(state => selectWorkingCopy(state) !== undefined);
  const change = () => {
    onSwitch(item);
    const oldProfile = selectProfileDownload(store.getState());
    for (const sensorType of portsToSwitch(selectWorkingCopy(store.getState()), item))
      store.dispatch(Actions.addDeviceSensorInProfile({ sensorType, oldProfile }));
  };
  return <VTSwitch value={isOn} onValueChange={change} disabled={!mayUpdate || !isKnown} testID={testID} />;
};

interface DeviceSensorListItemProps {
  item: SensorCard;
  index: number;
  navigation: AppNavigation;
  onSwitch: (item: SensorCard) => void;
}

/** One group of sensors: a way to its page, a switch, or both. */
export const DeviceSensorListItem = memo(({ item, index, navigation, onSwitch }: DeviceSensorListItemProps) => {
  const store = useAppStore();
  const testID = `${DeviceSensorTestIDs.DEVICE_SENSOR_CARD}/${index}`;
  const open = () => {
    const isStructborne = item === DeviceSensorListItemTypes.STRUCTUREBORNE;
    const isEnable = isStructborne && isGroupOn(selectWorkingCopy(store.getState()), item);
    navigation.navigate('SensorSettings', { sensorType: item, isStructborne, isEnable });
  };
  return (
    <VTCard onPress={open} isDisabled={!hasPage(item)} enableHapticsOnPress style={styles.card} testID={testID}>
      <VTText style={styles.title}>{item}</VTText>
      {hasSwitch(item) ? <GroupSwitch item={item} onSwitch={onSwitch} testID={`${testID}/BTN_SWITCH`} /> : null}
      {hasPage(item) ? <VTIcon type="FontAwesome" name="angle-right" size={22} color={Colors.darkGrey} /> : null}
    </VTCard>
  );
});

const styles = StyleSheet.create({
  card: { minHeight: 58, paddingHorizontal: 16, paddingVertical: 8, gap: 12 },
  title: { flex: 1 },
});
