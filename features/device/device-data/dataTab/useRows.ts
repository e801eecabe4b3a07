/*
 * Builds the chart rows from the datapoint lists and the chosen groups, then hands them to the
 * page over the bridge. The memo decides when there is a new set of rows, and the effect follows
 * it: it sends the set and asks for the topics of its live datapoints.
 */
import { useEffect, useMemo } from 'react';
import { type DatapointRow, typeInitialDatapointsDetails } from '@/components/webview/contracts/deviceData';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch } from '@/core/store';
import { datapointActions } from '@/features/device/records/public';
import { type DataTabBridge, tellPage } from './bridge';
import { type DatapointGroup, filterDatapointsByDPGroup } from './groups';
import { datapointRows } from './rows';
import type { useDatapointLists } from './useDatapointLists';

interface RowsOptions {
  deviceId: number | string;
  lists: ReturnType<typeof useDatapointLists>;
  selection: readonly DatapointGroup[];
  bridge: DataTabBridge;
  /** The datapoint that a link leads to. */
  highlighted?: string;
  /** A new one makes the rows anew, and so the page fetch its open chart anew. */
  range: object;
}

/**
 * One shared array keeps its identity between renders, so the effect does not send an empty list
 * again on each render while loading.
 */
const noRows: readonly DatapointRow[] = [];

/** The charts that the page offers, empty while they are being loaded. */
export const useRows = ({ deviceId, lists, selection, bridge, highlighted, range }: RowsOptions) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const { datapointConfigs } = lists.datapoints;
  // Rows combine the configurations with the latest readings, so both statuses must be SUCCESS
  // first.
  const areReady = lists.status === 'SUCCESS' && lists.latestStatus === 'SUCCESS';
  const rows = useMemo(
    () => (areReady ? datapointRows(filterDatapointsByDPGroup(datapointConfigs, selection), lists.latest) : noRows),
    // oxlint-disable-next-line react-hooks/exhaustive-deps
    [areReady, datapointConfigs, selection, lists.latest, range],
  );
  useEffect(() => {
    tellPage(bridge, { type: typeInitialDatapointsDetails, data: { dpDetails: rows, dpToHighlight: highlighted } });
    // The filter and map make a new array, so sorting in place leaves the rows in their order. The
    // comparison is numeric: 12 and 3 become 3, 12, where a plain sort would keep 12 first.
    const live = rows.filter(({ data }) => data.is_live).map(({ data }) => data.dpid);
    if (live.length > 0)
      dispatch(
        datapointActions.fetchAllTopics(
          live.sort((a, b) => a - b),
          deviceId,
          slug,
        ),
      );
  }, [bridge, dispatch, rows, highlighted, deviceId, slug]);
  return rows;
};
