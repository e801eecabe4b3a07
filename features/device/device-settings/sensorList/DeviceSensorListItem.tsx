import { StyleSheet } from 'react-native';
import { VTCard, VTIcon, VTSwitch, VTText } from '@/components/core';
import { Colors } from '@/components/theme/Colors';
import type { AppNavigation } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { DeviceSensorListItemTypes, type SensorCard } from '../options/sheets';
import { selectProfileDownload } from '../profiles/selectors';
import { useMayUpdateProfile } from '../sensorPages/rights';
import { DeviceSensorTestIDs } from '../testIds';
import { CurrentNewSensorSettingsActions as Actions } from '../workingCopy/actions';
import { selectWorkingCopy } from '../workingCopy/selectors';
import { hasPage, hasSwitch, isGroupOn, portsToSwitch } from './sensorGroups';

interface DeviceSensorListItemProps {
  item: SensorCard;
  index: number;
  navigation: AppNavigation;
  onSwitch: () => void;
}

/** One group of sensors: a way to its page, a switch, or both. */
export const DeviceSensorListItem = ({ item, index, navigation, onSwitch }: DeviceSensorListItemProps) => {
  const dispatch = useAppDispatch();
  const settings = useAppSelector(selectWorkingCopy);
  const oldProfile = useAppSelector(selectProfileDownload);
  const mayUpdate = useMayUpdateProfile();
  const isOn = isGroupOn(settings, item);
  const testID = `${DeviceSensorTestIDs.DEVICE_SENSOR_CARD}/${index}`;

  const open = () => {
    const isStructborne = item === DeviceSensorListItemTypes.STRUCTUREBORNE;
    navigation.navigate('SensorSettings', {
      sensorType: item,
      isStructborne,
      ...(isStructborne && { isEnable: isOn }),
    });
  };
  const switchGroup = () => {
    onSwitch();
    for (const sensorType of portsToSwitch(settings, item))
      dispatch(Actions.addDeviceSensorInProfile({ sensorType, oldProfile }));
  };

  return (
    <VTCard onPress={open} isDisabled={!hasPage(item)} enableHapticsOnPress style={styles.card} testID={testID}>
      <VTText style={styles.title}>{item}</VTText>
      {hasSwitch(item) ? (
        <VTSwitch
          value={isOn}
          onValueChange={switchGroup}
          disabled={!mayUpdate || !settings}
          testID={`${testID}/BTN_SWITCH`}
        />
      ) : null}
      {hasPage(item) ? <VTIcon type="FontAwesome" name="angle-right" size={22} color={Colors.darkGrey} /> : null}
    </VTCard>
  );
};

const styles = StyleSheet.create({
  card: { minHeight: 58, paddingHorizontal: 16, gap: 12 },
  title: { flex: 1 },
});
