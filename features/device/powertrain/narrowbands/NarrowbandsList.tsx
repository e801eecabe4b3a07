/*
 * Draws a card for each narrowband row in the powertrain form, with its name, limits, unit and
 * path and a delete button. Deleting dispatches the row's zero-based place, while the card shows
 * place + 1: the button on card (1) sends 0. Path serves as the React key, which fits with
 * readNarrowbands refusing a file that repeats one.
 */
import { StyleSheet } from 'react-native';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTIconButton } from '@/components/kit/VTIconButton/VTIconButton';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { cardBorderRadius } from '@/components/theme/commonStyles';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { PowertrainActions } from '../form/actions';
import { selectPowertrainForm } from '../selectors';
import { PowertrainTestIDs } from '../testIds';

/** The imported narrowbands; fifty at most. */
export const NarrowbandsList = () => {
  const dispatch = useAppDispatch();
  // The fallback stays outside the selector: inside, it would return a new array at every store
  // change and redraw the list while no narrowbands are set.
  const rows = useAppSelector(state => selectPowertrainForm(state).narrowbands?.value) ?? [];
  return (
    <>
      {rows.map(({ Name, Min, Max, Path, 'X/Hz': unit }, place) => (
        <VTHStack key={Path} style={styles.card}>
          <VTView style={styles.texts}>
            <VTText fontWeight="medium">{`(${place + 1}). ${Name}`}</VTText>
            <VTText fontSize="h4">{`Min: ${Min} ${unit}   Max: ${Max} ${unit}`}</VTText>
            <VTText fontSize="h4" color={Colors.disabledText}>{`Path: ${Path}`}</VTText>
          </VTView>
          <VTIconButton
            icon="trash-can"
            iconColor={Colors.error}
            size={20}
            onPress={() => dispatch(PowertrainActions.removeNarrowband(place))}
            testID={`${PowertrainTestIDs.IMPORT_NARROWBANDS}/DELETE/${place}`}
          />
        </VTHStack>
      ))}
    </>
  );
};

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: Colors.borderGreySecondary,
    borderRadius: cardBorderRadius,
  },
  texts: { flex: 1, gap: 2 },
});
