import { StyleSheet } from 'react-native';
import { VTCheckbox } from '@/components/component';
import { VTHStack } from '@/components/core';
import { useIsSuperAdmin } from '@/components/hooks';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { PowertrainActions } from '../form/actions';
import { selectComponent, selectMode } from '../selectors';
import { isOtherModel } from './catalogue';

/** Which places of the model carry sensors. A place that has one keeps it. */
export const Mountpoints = ({ place, testID }: { place: number; testID: string }) => {
  const dispatch = useAppDispatch();
  const isSuperAdmin = useIsSuperAdmin();
  const isEdit = useAppSelector(selectMode) === 'edit';
  const asset = useAppSelector(state => selectComponent(state, place));
  if (!asset) return null;
  const kept = isEdit && !isOtherModel(asset) ? (asset.currentMountpoints ?? []) : [];
  return (
    <VTHStack style={styles.boxes}>
      {asset.mountpoints.value.map(({ name, isSelected }, index) => (
        <VTCheckbox
          key={name}
          text={name}
          value={isSelected}
          disabled={!isSuperAdmin || kept.includes(name)}
          onValueChange={() => dispatch(PowertrainActions.toggleMountpointWhileCreatingPT(place, name))}
          viewStyle={styles.box}
          testID={`${testID}/${index}`}
        />
      ))}
    </VTHStack>
  );
};

const styles = StyleSheet.create({ boxes: { flexWrap: 'wrap', columnGap: 20 }, box: { marginStart: -12 } });
