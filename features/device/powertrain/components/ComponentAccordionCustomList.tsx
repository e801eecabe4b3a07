// The chain of components, of which one card is open at most.
import { useCallback, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/utility';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { PowertrainActions } from '../form/actions';
import { selectPowertrainForm } from '../selectors';
import { PowertrainTestIDs } from '../testIds';
import { useIsRestricted } from '../useIsRestricted';
import { roleAt } from './catalogue';
import { ComponentForm } from './ComponentForm';

const AddComponent = () => {
  const dispatch = useAppDispatch();
  const add = () => {
    VTHapticFeedback.light();
    dispatch(PowertrainActions.addAssetToComponent());
  };
  return (
    <Pressable
      onPress={add}
      role="button"
      aria-label={PowertrainTestIDs.ADD_COMPONENT}
      testID={PowertrainTestIDs.ADD_COMPONENT}
      style={styles.add}
    >
      <VTIcon type="MaterialCommunityIcons" name="plus-circle" size={24} color={Colors.primary} />
      <VTText fontWeight="medium" color={Colors.primary}>
        Add Component
      </VTText>
    </Pressable>
  );
};

export const ComponentAccordionCustomList = () => {
  const dispatch = useAppDispatch();
  const isRestricted = useIsRestricted();
  // Ids stay when a component moves, so that each card keeps its own texts.
  const ids = useAppSelector(state =>
    selectPowertrainForm(state)
      .assets.map(({ id }) => id)
      .join(),
  );
  const cards = ids.split(',');
  const [open, setOpen] = useState<{ place: number; ids: string }>();
  const openPlace = open?.ids === ids ? open.place : -1;

  const press = useCallback(
    (place: number) => {
      VTHapticFeedback.soft();
      dispatch(PowertrainActions.updateIsExpanded(place, true));
      setOpen(now => (now?.ids === ids && now.place === place ? undefined : { place, ids }));
    },
    [dispatch, ids],
  );
  return (
    <VTView style={styles.list}>
      {cards.map((id, place) => (
        <ComponentForm
          key={id}
          place={place}
          role={roleAt(place, cards.length)}
          isOpen={place === openPlace}
          onPress={press}
          testID={`${PowertrainTestIDs.COMPONENT_FORM}/${place + 1}`}
        />
      ))}
      {isRestricted ? null : <AddComponent />}
    </VTView>
  );
};

const styles = StyleSheet.create({
  list: { gap: 10 },
  add: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
});
