// A sheet's list of choices that can be searched, and ticked as far as the search leaves them visible.
import { type ReactElement, useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { sheetScrollComponent } from '@/components/kit/VTBottomSheet/sheetScrollComponent';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTSearchBarBottomSheet } from '@/components/kit/VTSearch/VTSearchBarBottomSheet';
import { VTFlashList } from '@/components/kit/VTFlashList/VTFlashList';
import { VTView } from '@/components/kit/VTView/VTView';

interface SearchableRowsProps<Item> {
  items: readonly Item[];
  textOf: (item: Item) => string;
  /** Ticks or unticks these. */
  onAll: (items: readonly Item[], isTicked: boolean) => void;
  renderRow: (item: Item) => ReactElement;
  /** A change redraws the rows. */
  chosen: readonly string[];
  expandSheet: () => void;
  testID: string;
}

export const SearchableRows = <Item,>(props: SearchableRowsProps<Item>) => {
  const { textOf, chosen, testID } = props;
  // The choices stay those with which the sheet was opened, even if the list changes meanwhile.
  const [items] = useState(props.items);
  const [text, setText] = useState('');
  const visible = useMemo(() => {
    const wanted = text.toLowerCase();
    return items.filter(item => textOf(item).toLowerCase().includes(wanted));
  }, [items, text, textOf]);
  const { height } = useWindowDimensions();
  return (
    <VTView style={styles.sheet}>
      <VTSearchBarBottomSheet
        onChangeText={setText}
        onClearPress={() => setText('')}
        onKeyboardShow={props.expandSheet}
        onAllAction={isTicked => props.onAll(visible, isTicked)}
        testID={testID}
      />
      <VTView style={{ flex: 1, maxHeight: height }}>
        <VTFlashList<Item>
          data={visible}
          extraData={chosen}
          searchedText={text}
          estimatedItemSize={54.7}
          keyExtractor={(item, place) => `${place} ${textOf(item)}`}
          renderItem={({ item }) => props.renderRow(item)}
          renderScrollComponent={sheetScrollComponent}
          ListEmptyComponent={VTNoRecords}
          ListFooterComponent={<VTView style={styles.end} />}
        />
      </VTView>
    </VTView>
  );
};

const styles = StyleSheet.create({ sheet: { flex: 1 }, end: { height: 200 } });
