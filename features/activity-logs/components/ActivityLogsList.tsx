/*
 * Shows the activity logs of an organisation or of one resource as a searchable, endlessly paged
 * list. useActivityLogs supplies the entries, status, period and order together with the functions
 * that ask for more; this component adds what belongs to the view alone: the search text, the open
 * card and the rows hidden during a change of order. The search text comes from outside through
 * the ref handle. Loaded entries pass through the hiding and the search filter before they reach
 * the list, and each row reports its press back by index.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { type Ref, useCallback, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { PaginatedListFooter } from '@/components/screen-state/ListFooters';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTFlashList } from '@/components/kit/VTFlashList/VTFlashList';
import { VTRefreshControl } from '@/components/kit/VTRefreshControl/VTRefreshControl';
import { VTView } from '@/components/kit/VTView/VTView';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import type { FetchStatus } from '@/core/reducer';
import { safeScrollTo } from '@/core/utils/scroll';
import { filterObjArrayWithValueIncludes } from '@/core/utils/search';
import type { LogsOfResource } from '../logQuery';
import type { ActivityLogRecord } from '../types';
import { useActivityLogs } from '../useActivityLogs';
import { ActivityLogsCard } from './ActivityLogsCard';
import { ActivityLogsControls } from './ActivityLogsControls';

export interface ActivityLogsListHandle {
  onSearchChangeText: (text: string) => void;
}

type ActivityLogsListProps = LogsOfResource & { ref?: Ref<ActivityLogsListHandle> };

/**
 * One constant array, so the list gets the same data object on each render while rows are hidden.
 */
const none: readonly ActivityLogRecord[] = [];

export const ActivityLogsList = ({ resourceType, resourceId, ref }: ActivityLogsListProps) => {
  const logs = useActivityLogs({ resourceType, resourceId });
  const list = useRef<FlashListRef<ActivityLogRecord>>(null);
  const [searchText, setSearchText] = useState('');
  // Holds an index and not an entry, so at most one card is open.
  const [expandedRow, setExpandedRow] = useState<number>();
  /** Rows in the former order, hidden until those in the new one arrive. */
  const [hiddenLogs, setHiddenLogs] = useState<readonly ActivityLogRecord[]>();
  // A state setter keeps its identity, so the handle needs to be built only once.
  useImperativeHandle(ref, () => ({ onSearchChangeText: setSearchText }), []);

  // Hiding goes by array identity: rows stay empty while logs.logs is the very array that was put
  // aside, and appear as soon as another one takes its place. The search covers only the entries
  // loaded so far, not those still at the service.
  const rows = useMemo(() => {
    if (logs.logs === hiddenLogs) return none;
    return searchText === '' ? logs.logs : filterObjArrayWithValueIncludes(logs.logs, searchText);
  }, [logs.logs, hiddenLogs, searchText]);

  // Works from the former value and so needs no dependencies, which keeps the function the same
  // for all rows. With row 3 open, pressing 3 closes it and pressing 5 moves the opening to 5.
  const toggle = useCallback((row: number) => setExpandedRow(open => (open === row ? undefined : row)), []);

  // The open card is closed because its index would point to a different entry in the new order.
  const reverse = () => {
    setHiddenLogs(logs.logs);
    setExpandedRow(undefined);
    safeScrollTo(list, { toOffset: 0 });
    logs.reverse();
  };

  const hasFailed = logs.status === 'ERROR';
  // The caller picks what a retry means: a refresh when no rows are shown, or the failed request
  // when some are.
  const unread = (ask: () => void) => <UnreadNotice text="Error fetching activity logs" onRetry={ask} />;
  const headline = headlineOf(logs.status, logs.logs.length, rows.length, searchText);
  // expandedRow is passed as extraData because renderItem reads it while data stays the same;
  // without it the list would not redraw when a card opens. A failure appears above an empty list
  // but in the footer below existing rows, so that what was loaded remains readable.
  return (
    <VTView style={styles.page}>
      <ActivityLogsControls
        range={logs.range}
        chooseRange={logs.chooseRange}
        order={logs.order}
        reverse={logs.logs.length > 0 ? reverse : undefined}
      />
      <VTFlashList<ActivityLogRecord>
        flatListRef={list}
        data={rows}
        extraData={expandedRow}
        keyExtractor={(_, row) => String(row)}
        renderItem={({ item, index }) => (
          <Row item={item} row={index} isExpanded={index === expandedRow} toggle={toggle} />
        )}
        refreshControl={<VTRefreshControl refreshing={logs.isRefreshing} onRefresh={logs.refresh} />}
        onEndReached={logs.fetchNextPage}
        onEndReachedThreshold={0.8}
        ListHeaderComponent={
          hasFailed && rows.length === 0 ? (
            unread(logs.refresh)
          ) : headline ? (
            <VTNoRecords customMessage={headline} />
          ) : null
        }
        ListFooterComponent={
          <VTView style={styles.footer}>
            {hasFailed && rows.length > 0 ? unread(logs.retry) : null}
            {logs.isLoadingMore ? <PaginatedListFooter footerText="Fetching more activity logs" isShowSpinner /> : null}
          </VTView>
        }
      />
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
  // Both dependencies are steady for a given row, so the card's memo comparison finds the same
  // onPress.
  const press = useCallback(() => toggle(row), [toggle, row]);
  return <ActivityLogsCard item={item} isExpanded={isExpanded} onPress={press} />;
};

/**
 * Nothing is said before a success, so an unfinished or failed fetch is not reported as an empty
 * log. Having loaded nothing outranks a search without hits, and a search text of blanks alone
 * gives no message.
 */
const headlineOf = (status: FetchStatus, loaded: number, shown: number, searchText: string): string | undefined => {
  if (status !== 'SUCCESS') return undefined;
  if (loaded === 0) return 'No Records to display';
  return shown === 0 && searchText.trim() !== '' ? 'No logs found for the searched text' : undefined;
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  footer: { minHeight: Platform.OS === 'ios' ? 250 : 150 },
});
