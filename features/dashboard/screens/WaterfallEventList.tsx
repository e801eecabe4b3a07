// Which events a waterfall shows; told when the sheet closes.
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { sheetScrollComponent } from '@/components/kit/VTBottomSheet/sheetScrollComponent';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTSearchBarBottomSheet } from '@/components/kit/VTSearch/VTSearchBarBottomSheet';
import {
  VTCheckboxFlashList,
  type VTCheckboxFlashListHandle,
} from '@/components/kit/VTCheckboxFlashList/VTCheckboxFlashList';
import { VTView } from '@/components/kit/VTView/VTView';
import { eventDashboardWaterfallEventIdsUpdate, nativeEventEmitter } from '@/core/config/events';
import { defaultMaxWaterfallEventCount } from '@/features/workflow/va/public';

interface WaterfallEventListProps {
  listData: readonly { id: string; name: string }[];
  /**
   * May hold more ids than can be ticked; the surplus is cut off when the sheet opens.
   */
  preSelectedEventIds?: readonly string[];
  /**
   * Goes into the name of the emitted event, so it has to be the index under which the widget
   * listens.
   */
  chartOptionIndex: number;
}

const nameOf = ({ name }: { name: string }) => name;

export const DashboardWaterfallEventsListCustomComponent = (props: WaterfallEventListProps) => {
  const { listData, preSelectedEventIds = [], chartOptionIndex } = props;
  // Keeps the last ids when there are too many: with a maximum of 3, a, b, c, d would become b, c,
  // d. As state that is never set again, it stays the same array for the whole life of the sheet,
  // whatever the props do later.
  const [first] = useState(() => preSelectedEventIds.slice(-defaultMaxWaterfallEventCount));
  const [searchTerm, search] = useState('');
  const list = useRef<VTCheckboxFlashListHandle>(null);
  // A ref, because ticking need not redraw the sheet and the cleanup has to read the latest value.
  // It starts with the ticks shown at first, so closing the sheet untouched does not send an empty
  // pick.
  const picked = useRef<readonly string[]>(first);
  // Follows a turn of the device, so the list stays at three quarters of the current window
  // height, such as 600 of 800.
  const { height } = useWindowDimensions();
  // The effect has only a cleanup. It runs on unmount, and also when the list or the index
  // changes, then still with the former values.
  useEffect(
    () => () => {
      const ids = new Set(picked.current);
      // Puts the ids in the order of the list and drops those not in it: ticked c then a, in a
      // list a, b, c, gives a, c. With nothing ticked an empty array is sent, which the query
      // takes as a deliberate choice of none and not as "no pick yet".
      const chosen = listData.filter(({ id }) => ids.has(id)).map(({ id }) => id);
      nativeEventEmitter.emit(eventDashboardWaterfallEventIdsUpdate(chartOptionIndex), chosen);
    },
    [listData, chartOptionIndex],
  );
  const keep = useCallback((ids: string[]) => {
    picked.current = ids;
  }, []);
  return (
    <VTView style={styles.sheet}>
      <VTSearchBarBottomSheet
        hideSelectAll
        onChangeText={search}
        onClearPress={() => search('')}
        onAllAction={() => list.current?.clearSelection()}
        onKeyboardShow={() => bottomSheetRef.current?.getRef().current?.expand()}
        testID="FEATURES/DASHBOARD/WATERFALL_EVENTS"
      />
      <VTView style={{ height: height * 0.75 }}>
        <VTCheckboxFlashList
          ref={list}
          data={listData}
          textDisplayFn={nameOf}
          maxCount={defaultMaxWaterfallEventCount}
          initialCheckedIds={first}
          onSelectionChange={keep}
          searchTerm={searchTerm}
          flashListProps={{
            ListEmptyComponent: VTNoRecords,
            renderScrollComponent: sheetScrollComponent,
            bounces: false,
            contentContainerStyle: styles.list,
          }}
        />
      </VTView>
    </VTView>
  );
};

const styles = StyleSheet.create({ sheet: { flex: 1 }, list: { paddingBottom: 80 } });
