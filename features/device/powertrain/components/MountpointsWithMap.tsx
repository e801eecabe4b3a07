import { Pressable, StyleSheet } from 'react-native';
import { VTCheckbox } from '@/components/kit/VTCheckbox/VTCheckbox';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { PowertrainActions } from '../form/actions';
import type { NewMountpointsType } from '../mountpointMap/actions';
import { selectComponent } from '../selectors';
import { PowertrainBottomSheetTypes as Sheets, useOpenSheet } from '../sheet/control';

interface HeirFieldProps {
  mountpoint: NewMountpointsType;
  onPress: () => void;
  testID: string;
}

/** Shows which current mount point this one takes over, and lets the user choose another. */
const HeirField = ({ mountpoint, onPress, testID }: HeirFieldProps) => {
  const { associatedName, isDisabled } = mountpoint;
  const colour = isDisabled ? Colors.disabledText : Colors.primaryText;
  return (
    <Pressable
      onPress={onPress}
      disabled={isDisabled}
      role="button"
      aria-label={testID}
      testID={testID}
      style={styles.heir}
    >
      <VTText fontWeight="semiBold" color={colour} numberOfLines={1} ellipsizeMode="middle" style={styles.heirName}>
        {associatedName}
      </VTText>
      <VTIcon type="FontAwesome" name="caret-down" size={16} color={colour} />
    </Pressable>
  );
};

/** The mount points of a saved component's new model, each with the current one whose sensor it takes over. */
export const MountpointsWithMap = ({ place, testID }: { place: number; testID: string }) => {
  const dispatch = useAppDispatch();
  const openSheet = useOpenSheet();
  const mountpoints = useAppSelector(state => selectComponent(state, place)?.mountpoints.value);
  const currentNames = useAppSelector(state => selectComponent(state, place)?.currentMountpoints);
  const choose = (name: string) => {
    const data = (currentNames ?? []).map(current => ({ label: current, value: name }));
    openSheet({ id: Sheets.MOUNTPOINTS_MAP, data, componentIndex: place, mountpoint: name });
  };
  return (
    <VTView>
      {mountpoints?.map(mountpoint => {
        const { name, isSelected } = mountpoint;
        return (
          <VTHStack key={name} style={styles.row}>
            <VTCheckbox
              text={name}
              numberOfLines={2}
              value={isSelected}
              onValueChange={() => dispatch(PowertrainActions.toggleEditMountpoint(place, name))}
              viewStyle={styles.box}
              testID={`${testID}/${name}`}
            />
            <HeirField mountpoint={mountpoint} onPress={() => choose(name)} testID={`${testID}/${name}/MAP`} />
          </VTHStack>
        );
      })}
    </VTView>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', justifyContent: 'space-between', gap: 12, minHeight: 52 },
  box: { flex: 1, marginStart: -12 },
  heir: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    borderBottomWidth: 1,
    borderColor: Colors.borderGrey,
  },
  heirName: { flexShrink: 1 },
});
