import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { ListSortArrow } from '@/components/kit/ListSortArrow/ListSortArrow';
import { VTBreadcrumb } from '@/components/kit/VTBreadcrumb/VTBreadcrumb';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTSearchBar } from '@/components/kit/VTSearch/VTSearchBar';
import { VTSearchButton } from '@/components/kit/VTSearch/VTSearchButton';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { ListFooterDot, PaginatedListFooter } from '@/components/screen-state/ListFooters';
import { SearchableScreenBackHandler } from '@/components/screen-state/SearchableScreenBackHandler';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTNoRecordsWithImageAndButton } from '@/components/screen-state/VTNoRecordsWithImageAndButton';
import { Sample } from '@/components/showroom/Sample';
import { Colors } from '@/components/theme/Colors';

const path = ['Assets', 'Plant north', 'Hall 1', 'Cooling water pumps of line 2', 'Pump 4'];

export const SearchPage = () => {
  const [isSearching, setIsSearching] = useState(false);
  const [text, setText] = useState('');
  const [depth, setDepth] = useState(path.length - 1);
  const [order, setOrder] = useState('asc');
  const clear = () => {
    setIsSearching(false);
    setText('');
  };
  return (
    <>
      <Sample title="Searching a screen">
        {isSearching ? (
          <VTSearchBar inAppHeader onChangeText={setText} onClearPress={clear} testID="SHOWROOM/SEARCH_BAR" />
        ) : (
          <VTHeader navTitle="Sensors" testID="SHOWROOM/BACK">
            <VTSearchButton onSearchPress={() => setIsSearching(true)} testID="SHOWROOM/BTN_SEARCH" />
          </VTHeader>
        )}
        <SearchableScreenBackHandler
          isSearchBarOpen={isSearching}
          onBackAction={() => undefined}
          onSearchClearPress={clear}
        />
        <VTText color={Colors.disabledText}>{text === '' ? 'Nothing searched' : `Searched: ${text}`}</VTText>
        <VTSearchBar autoFocus={false} testID="SHOWROOM/SEARCH_ROW" />
      </Sample>
      <Sample title="Breadcrumb">
        <VTView style={styles.surface}>
          <VTBreadcrumb
            entities={path.slice(0, depth + 1)}
            flowDepth={depth}
            onCrumbPress={setDepth}
            testID="SHOWROOM/CRUMBS"
          />
        </VTView>
      </Sample>
      <Sample title="Sort direction" isRow>
        <ListSortArrow
          listSortOrder={order}
          onPress={() => setOrder(order === 'asc' ? 'desc' : 'asc')}
          testID="SHOWROOM/SORT"
        />
        <VTText>{order === 'asc' ? 'Oldest first' : 'Newest first'}</VTText>
      </Sample>
      <Sample title="Nothing to show">
        <VTView style={styles.surface}>
          <VTNoRecords />
        </VTView>
        <VTView style={styles.surface}>
          <VTNoRecordsWithImageAndButton
            imageSource={pictures.noAlarms}
            customMessage="No alarms yet"
            buttonText="Refresh"
          />
        </VTView>
      </Sample>
      <Sample title="Below the last row">
        <PaginatedListFooter footerText="Loading more logs" isShowSpinner />
        <ListFooterDot paddingBottom={12} />
      </Sample>
    </>
  );
};

const styles = StyleSheet.create({
  surface: { backgroundColor: Colors.background, borderRadius: 8, paddingVertical: 4 },
});
