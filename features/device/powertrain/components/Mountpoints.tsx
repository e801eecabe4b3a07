import { StyleSheet } from 'react-native';
import { VTCheckbox } from '@/components/kit/VTCheckbox/VTCheckbox';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { useIsSuperAdmin } from '@/components/hooks/useIsSuperAdmin';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { PowertrainActions } from '../form/actions';
import { selectComponent, selectMode } from '../selectors';
import { isOtherModel } from './catalogue';

/** Chooses which places of the model carry sensors. In a saved powertrain, places that carry one can't be unticked. */
export const Mountpoints = ({ place, testID }: { place: number; testID: string }) => {
  const dispatch = useAppDispatch();
  const isSuperAdmin = useIsSuperAdmin();
  const isEdit = useAppSelector(selectMode) === 'edit';
  const mountpoints = useAppSelector(state => selectComponent(state, place)?.mountpoints.value);
  const current = useAppSelector(state => {
    const asset = selectComponent(state, place);
    return asset && !isOtherModel(asset) ? asset.currentMountpoints : undefined;
  });
  const kept = isEdit ? (current ?? []) : [];
  return (
    <VTHStack style={styles.boxes}>
      {mountpoints?.map(({ name, isSelected }, index) => (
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
