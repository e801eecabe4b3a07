// The two sheets in which the chart's content is chosen.
import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { SelectBottomSheetItem, SelectionType } from '@/components/kit/SelectBottomSheetItem/SelectBottomSheetItem';
import { sheetScrollComponent } from '@/components/kit/VTBottomSheet/sheetScrollComponent';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTSearchBarBottomSheet } from '@/components/kit/VTSearch/VTSearchBarBottomSheet';
import { VTFlashList } from '@/components/kit/VTFlashList/VTFlashList';
import { VTPadder } from '@/components/kit/VTPadder/VTPadder';
import { VTView } from '@/components/kit/VTView/VTView';
import type { MergedDatapoint } from '@/features/device/records/public';
import { TrendsDuration } from './durations';

const hideSheet = () => bottomSheetRef.current?.hideBottomSheet();
const expandSheet = () => bottomSheetRef.current?.getRef().current?.expand();

interface DatapointPickerProps {
  mergedDatapoints: readonly MergedDatapoint[];
  selected: ReadonlySet<string>;
  select: (datapointType: string) => void;
}

const DatapointPicker = ({ mergedDatapoints, selected, select }: DatapointPickerProps) => {
  const [searchText, setSearchText] = useState('');
  const shown = useMemo(() => {
    const wanted = searchText.toLocaleLowerCase();
    return mergedDatapoints.filter(({ dp_name }) => dp_name.toLocaleLowerCase().includes(wanted));
  }, [mergedDatapoints, searchText]);
  return (
    <VTView style={styles.sheet}>
      <VTSearchBarBottomSheet
        hideSelectAndClearAll
        onAllAction={() => {}}
        onChangeText={setSearchText}
        onClearPress={() => setSearchText('')}
        onKeyboardShow={expandSheet}
        testID="TRENDS_DATAPOINTS/SEARCH"
      />
      <VTFlashList<MergedDatapoint>
        data={shown}
        searchedText={searchText}
        keyExtractor={({ datapoint_type }) => datapoint_type}
        renderItem={({ item }) => (
          <SelectBottomSheetItem
            text={item.dp_name}
            selectionType={SelectionType.RADIO_BUTTON}
            isSelected={selected.has(item.datapoint_type)}
            onButtonPress={() => {
              select(item.datapoint_type);
              hideSheet();
            }}
            testID={`TRENDS_DATAPOINTS/${item.datapoint_type}`}
          />
        )}
        renderScrollComponent={sheetScrollComponent}
        ListEmptyComponent={VTNoRecords}
        ListFooterComponent={<VTPadder padding={50} />}
      />
    </VTView>
  );
};

export const pickDatapoint = (props: DatapointPickerProps) =>
  bottomSheetRef.current?.showBottomSheet({
    title: 'Select Datapoint',
    snapPoints: { portrait: ['75%', '100%'], landscape: ['95%'] },
    CustomComponent: <DatapointPicker {...props} />,
  });

export const pickDuration = (current: TrendsDuration, select: (duration: TrendsDuration) => void) =>
  bottomSheetRef.current?.showBottomSheet({
    title: 'Select Duration',
    closeButtonText: 'Cancel',
    snapPoints: { portrait: [420], landscape: ['95%'] },
    CustomComponent: (
      <VTView>
        {Object.values(TrendsDuration).map(duration => (
          <SelectBottomSheetItem
            key={duration}
            text={duration}
            selectionType={SelectionType.RADIO_BUTTON}
            isSelected={duration === current}
            onButtonPress={() => {
              select(duration);
              hideSheet();
            }}
            testID={`TRENDS_DURATIONS/${duration}`}
          />
        ))}
      </VTView>
    ),
  });

const styles = StyleSheet.create({ sheet: { flex: 1 } });
