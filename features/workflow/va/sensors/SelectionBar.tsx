/*
 * Shows either a search bar or a row with the selection limit, a search button and a Clear button.
 * Whether search is open is decided by the parent, which also supplies the handlers; only the
 * source is read from the store, to word the limit.
 */
import { StyleSheet } from 'react-native';
import { VTSearchBar } from '@/components/kit/VTSearch/VTSearchBar';
import { VTSearchButton } from '@/components/kit/VTSearch/VTSearchButton';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { useAppSelector } from '@/core/store';
import { maxSensorNum } from '../constants';
import { getVASourceState } from '../selectors';
import { VASelectSensorTestIDs as Ids } from '../testIds';
import { kindOf } from '../vaSource';

interface SelectionBarProps {
  isSearchBarOpen: boolean;
  openSearch: () => void;
  closeSearch: () => void;
  search: (text: string) => void;
  clear: () => void;
}

export const SelectionBar = ({ isSearchBarOpen, openSearch, closeSearch, search, clear }: SelectionBarProps) => {
  const source = useAppSelector(getVASourceState);
  // The search bar takes the place of the whole row, so Clear can't be pressed during a search.
  // The hook above must stay before this return to run on each render.
  if (isSearchBarOpen) return <VTSearchBar onChangeText={search} onClearPress={closeSearch} testID={Ids.SEARCH_BAR} />;
  // Only the 'sensors' choice allows `maxSensorNum`; the others read "Select Any 1".
  const limit = source === null ? 'Loading...' : `Select Any ${kindOf(source).choice === 'sensors' ? maxSensorNum : 1}`;
  return (
    <VTHStack style={styles.bar}>
      <VTView style={styles.limit}>
        <VTText fontWeight="medium">{limit}</VTText>
      </VTView>
      <VTSearchButton onSearchPress={openSearch} searchTintColor={Colors.primaryText} testID={Ids.BTN_SEARCH} />
      <VTButton mode="text" onPress={clear} testID={Ids.BTN_CLEAR}>
        <VTText color={Colors.primaryVariant}>Clear</VTText>
      </VTButton>
    </VTHStack>
  );
};

const styles = StyleSheet.create({
  bar: { alignItems: 'center', minHeight: 48, paddingStart: 16, paddingEnd: 4 },
  limit: { flex: 1 },
});
