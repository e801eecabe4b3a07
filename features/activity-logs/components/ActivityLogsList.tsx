import type { FlashListRef } from '@shopify/flash-list';
import { type Ref, useCallback, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { PaginatedListFooter, VTDateTimeField, VTDateTimePickerDialog, VTNoRecords, ListSortArrow } from '@/components/component';
import { VTFlashList, VTHStack, VTRefreshControl, VTView } from '@/components/core';
import { isSmallDevice } from '@/components/theme/metrics';
import { MIN_DATE_FOR_DATE_PICKER } from '@/core/config/constants';
import type { FetchStatus } from '@/core/reducer';
import { daysToMilliseconds } from '@/core/utils/dates';
import { safeScrollTo } from '@/core/utils/scroll';
import { filterObjArrayWithValueIncludes } from '@/core/utils/search';
import { activityLogsMaxDayRange } from '../constants';
import { ActivityLogsTestIDs } from '../testIds';
import type { ActivityLogRecord } from '../types';
import { type LogsOfResource, useActivityLogs } from '../useActivityLogs';
import { ActivityLogsCard } from './ActivityLogsCard';

export interface ActivityLogsListHandle {
  onSearchChangeText: (text: string) => void;
}

type ActivityLogsListProps = LogsOfResource & { ref?: Ref<ActivityLogsListHandle> };

const none: readonly ActivityLogRecord[] = [];

export const ActivityLogsList = ({ resourceType, resourceId, ref }: ActivityLogsListProps) => {
  const logs = useActivityLogs({ resourceType, resourceId });
  const list = useRef<FlashListRef<ActivityLogRecord>>(null);
  const [searchText, setSearchText] = useState('');
  const [expandedRow, setExpandedRow] = useState<number>();
  const [pickerLatest, setPickerLatest] = useState<Date>();
  /** Rows in the former order, hidden until those in the new one arrive. */
  const [hiddenLogs, setHiddenLogs] = useState<readonly ActivityLogRecord[]>();
  useImperativeHandle(ref, () => ({ onSearchChangeText: setSearchText }), []);

  const rows = useMemo(() => {
    if (logs.logs === hiddenLogs) return none;
    return searchText === '' ? logs.logs : filterObjArrayWithValueIncludes(logs.logs, searchText);
  }, [logs.logs, hiddenLogs, searchText]);

  const toggle = useCallback((row: number) => setExpandedRow(open => (open === row ? undefined : row)), []);

  const reverse = () => {
    setHiddenLogs(logs.logs);
    setExpandedRow(undefined);
    safeScrollTo(list, { toOffset: 0 });
    logs.reverse();
  };

  const headline = headlineOf(logs.status, logs.logs.length, rows.length, searchText);
  return (
    <VTView style={styles.page}>
      <VTHStack style={styles.controls}>
        <VTDateTimeField
          startDateTime={logs.range.start}
          endDateTime={logs.range.end}
          isTimeDisplayed={!isSmallDevice}
          onPress={() => setPickerLatest(new Date())}
          testID={ActivityLogsTestIDs.SELECT_DATE_TIME}
        />
        {logs.logs.length > 0 ? <ListSortArrow onPress={reverse} listSortOrder={logs.order} testID={ActivityLogsTestIDs.BTN_SORT} /> : null}
      </VTHStack>
      <VTFlashList<ActivityLogRecord>
        flatListRef={list}
        data={rows}
        extraData={expandedRow}
        keyExtractor={(_, row) => String(row)}
        renderItem={({ item, index }) => <Row item={item} row={index} isExpanded={index === expandedRow} toggle={toggle} />}
        refreshControl={<VTRefreshControl refreshing={logs.isRefreshing} onRefresh={logs.refresh} />}
        onEndReached={logs.fetchNextPage}
        onEndReachedThreshold={0.8}
        ListHeaderComponent={headline ? <VTNoRecords customMessage={headline} /> : null}
        ListFooterComponent={
          <VTView style={styles.footer}>
            {logs.isLoadingMore ? <PaginatedListFooter footerText="Fetching more activity logs" isShowSpinner /> : null}
          </VTView>
        }
      />
      {pickerLatest ? (
        <VTDateTimePickerDialog
          timePickerVisible
          setTimePickerVisible={isVisible => setPickerLatest(isVisible ? new Date() : undefined)}
          saveClicked={logs.chooseRange}
          minDate={MIN_DATE_FOR_DATE_PICKER}
          maxDate={pickerLatest}
          fromDateTime={logs.range.start}
          toDateTime={pickerLatest}
          maxDateRangeMs={daysToMilliseconds(activityLogsMaxDayRange)}
          errorText={`Date range should not exceed ${activityLogsMaxDayRange} days`}
          testID={ActivityLogsTestIDs.DATE_TIME_PICKER}
        />
      ) : null}
    </VTView>
  );
};

interface RowProps {
  item: ActivityLogRecord;
  row: number;
  isExpanded: boolean;
  toggle: (row: number) => void;
}

/** Gives each card a handler that stays the same, so that opening one draws two cards and not all. */
const Row = ({ item, row, isExpanded, toggle }: RowProps) => {
  const press = useCallback(() => toggle(row), [toggle, row]);
  return <ActivityLogsCard item={item} isExpanded={isExpanded} onPress={press} />;
};

const headlineOf = (status: FetchStatus, loaded: number, shown: number, searchText: string): string | undefined => {
  if (status === 'ERROR') return 'Error fetching activity logs';
  if (status !== 'SUCCESS') return undefined;
  if (loaded === 0) return 'No Records to display';
  return shown === 0 && searchText.trim() !== '' ? 'No logs found for the searched text' : undefined;
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  controls: { alignItems: 'center', justifyContent: 'space-between', minHeight: 44, marginHorizontal: 14, marginBottom: 6 },
  footer: { minHeight: Platform.OS === 'ios' ? 250 : 150 },
});
