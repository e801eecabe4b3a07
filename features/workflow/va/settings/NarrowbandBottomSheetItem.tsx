/*
 * Draws one narrowband as a row with a radio button or a checkbox and two values. The setting key
 * decides which: the trendline takes a single band, marking takes several. Ticks go to the store
 * as a changed setting and come back from there, so the row keeps no state of its own. For
 * marking, the values come from the bands of the selected event if those are loaded, otherwise
 * from the item.
 */
import { StyleSheet } from 'react-native';
import { VTCheckbox } from '@/components/kit/VTCheckbox/VTCheckbox';
import { VTRadioButton } from '@/components/kit/VTRadioButton/VTRadioButton';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { VAMasterControllerActions } from '../controller/actions';
import { getVAMasterControllerState } from '../selectors';
import { VASettingsTestIDs } from '../testIds';
import { speedOfNarrowbands } from '../trendline/eventOnTrendline';
import type { VAGroupedNarrowband } from '../types';
import { narrowbandTexts } from './narrowbandTexts';

interface NarrowbandBottomSheetItemProps {
  item: VAGroupedNarrowband;
  nbSettingKey: 'selectedNarrowband' | 'selectedMarkNarrowbands';
}

// Deployments' tests look for ids with this end.
const idEnd = `\n${' '.repeat(10)}`;

/** One narrowband: drawn by the trendline, or marked on the spectrum beside others. */
export const NarrowbandBottomSheetItem = ({ item, nbSettingKey }: NarrowbandBottomSheetItemProps) => {
  const dispatch = useAppDispatch();
  // Read as a whole, because the speed of the narrowbands is worked out from the whole controller
  // state.
  const controller = useAppSelector(getVAMasterControllerState);
  const { qSettings: settings, eventBands } = controller;
  const { selectedNarrowband, selectedMarkNarrowbands: marked, selectedEvent } = settings;
  const isMarking = nbSettingKey === 'selectedMarkNarrowbands';
  // Compared by name, since the stored band may be another object with other limits than the item.
  const isChosen = isMarking ? marked.some(({ name }) => name === item.name) : selectedNarrowband?.name === item.name;

  const choose = () => dispatch(VAMasterControllerActions.modifyVASetting('selectedNarrowband', item));
  const mark = (isMarked: boolean) => {
    // Taking the band out first keeps it from standing there twice and replaces an older copy. A
    // band that is marked again moves to the end.
    const others = marked.filter(({ name }) => name !== item.name);
    const next = isMarked ? [...others, item] : others;
    dispatch(VAMasterControllerActions.modifyVASetting('selectedMarkNarrowbands', next));
  };

  // A chosen band shows its full name. The others get one line, cut in the middle so that both
  // ends of the name stay readable.
  const look = {
    text: item.name,
    value: isChosen,
    numberOfLines: isChosen ? undefined : 1,
    ellipsizeMode: 'middle',
    testID: convertToUpperCaseAndReplace(`${VASettingsTestIDs.BOTTOM_SHEET}/NB/${item.name}${idEnd}`),
  } as const;
  // The spectrum beside the sheet shows marked bands where they lay at its event.
  const isOfEvent = isMarking && selectedEvent.speedHz && eventBands.eventID === selectedEvent.eventID;
  // Stays undefined if the bands belong to another event, the event has no speed or it lacks a
  // band of this name.
  const shown = isOfEvent ? eventBands.bands.find(({ name }) => name === item.name) : undefined;
  // Band and speed have to come from the same source: the event's band goes with the event's
  // speed, the item with the speed of the narrowbands. Mixing them would give wrong values
  // wherever the speed counts.
  const speedHz = shown ? selectedEvent.speedHz : speedOfNarrowbands(controller);
  // The speed is set after the spread, so it wins over one of the same name in the settings.
  const [first, second] = narrowbandTexts(shown ?? item, nbSettingKey, { ...settings, speedHz });
  return (
    <VTView style={styles.row}>
      {isMarking ? (
        <VTCheckbox {...look} onValueChange={mark} viewStyle={styles.start} />
      ) : (
        <VTRadioButton {...look} onValueChange={choose} />
      )}
      <VTHStack style={styles.values}>
        <VTText fontSize="h4" color={Colors.darkGrey} style={styles.value}>
          {first}
        </VTText>
        <VTView style={styles.divider} />
        <VTText fontSize="h4" color={Colors.darkGrey} style={styles.value}>
          {second}
        </VTText>
      </VTHStack>
    </VTView>
  );
};

/**
 * Shared with the titles over the list, so a change here moves both.
 */
export const narrowbandColumns = StyleSheet.create({
  row: { alignItems: 'center', paddingStart: 40, paddingEnd: 12 },
  value: { flex: 1 },
  divider: { width: 1, height: 16, marginHorizontal: 10, backgroundColor: Colors.borderGrey },
});

/**
 * Must stand below the shared columns, which it reads as the module loads. The component above may
 * use both, because it runs later.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: 6, borderBottomWidth: StyleSheet.hairlineWidth, borderColor: Colors.borderGrey },
  start: { alignSelf: 'flex-start' },
  values: narrowbandColumns.row,
  value: narrowbandColumns.value,
  divider: narrowbandColumns.divider,
});
