import { useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { sheetScrollComponent } from '@/components/kit/VTBottomSheet/sheetScrollComponent';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTSearchBarBottomSheet } from '@/components/kit/VTSearch/VTSearchBarBottomSheet';
import {
  VTCheckboxFlashList,
  type VTCheckboxFlashListHandle,
} from '@/components/kit/VTCheckboxFlashList/VTCheckboxFlashList';
import { VTPadder } from '@/components/kit/VTPadder/VTPadder';
import { VTView } from '@/components/kit/VTView/VTView';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { debounce } from '@/core/utils/debounce';
import { VAMasterControllerActions } from '../controller/actions';
import { getTAWaterfallEventsState, getVAQSettingsState } from '../selectors';
import { useBottomSheetControlContext } from '../settings/sheet';

export interface WaterfallEventRow {
  id: string;
  name: string;
}

interface WaterfallEventsListProps {
  listData: readonly WaterfallEventRow[];
  preSelectedEventIds?: readonly string[];
}

const searchWaitMs = 375;

export const WaterfallEventsListCustomComponent = ({
  listData,
  preSelectedEventIds = [],
}: WaterfallEventsListProps) => {
  const dispatch = useAppDispatch();
  const events = useAppSelector(getTAWaterfallEventsState);
  const { maxWaterfallEventCount } = useAppSelector(getVAQSettingsState);
  const { toggleBottomSheet } = useBottomSheetControlContext();
  const { height } = useWindowDimensions();
  const list = useRef<VTCheckboxFlashListHandle>(null);
  const [ticked, setTicked] = useState<readonly string[]>(preSelectedEventIds);
  const [searchTerm, setSearchTerm] = useState('');
  const search = useMemo(
    () => debounce(setSearchTerm, searchWaitMs, { leading: true, trailing: true, maxWaitMs: 2 * searchWaitMs }),
    [],
  );

  useEffect(() => {
    const ids = new Set(ticked);
    const chosen = events.filter(({ event_id }) => ids.has(String(event_id)));
    dispatch(VAMasterControllerActions.modifyVASetting('selectedWaterfallEvents', chosen));
  }, [dispatch, events, ticked]);

  return (
    <>
      <VTSearchBarBottomSheet
        hideSelectAll
        onChangeText={search}
        onClearPress={() => setSearchTerm('')}
        onAllAction={() => list.current?.clearSelection()}
        onKeyboardShow={() => toggleBottomSheet?.('full_extend')}
      />
      <VTView style={{ height: height * 0.75 }}>
        <VTCheckboxFlashList
          ref={list}
          data={listData}
          textDisplayFn={({ name }) => name}
          maxCount={maxWaterfallEventCount}
          // Where more were chosen than are allowed now, the latest stay.
          initialCheckedIds={[...preSelectedEventIds].reverse()}
          onSelectionChange={ids => setTicked(ids.map(String))}
          searchTerm={searchTerm}
          itemViewStyle={styles.row}
          flashListProps={{
            renderScrollComponent: sheetScrollComponent,
            ListFooterComponent: <VTPadder padding={40} />,
            ListEmptyComponent: <VTNoRecords />,
          }}
        />
      </VTView>
    </>
  );
};

const styles = StyleSheet.create({ row: { paddingHorizontal: 12 } });
