// The "Data" tab of a sensor: one chart a datapoint, live or over a chosen time.
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTRefreshControl } from '@/components/kit/VTRefreshControl/VTRefreshControl';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTView } from '@/components/kit/VTView/VTView';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import type { FrameScroll } from '@/components/webview/frame/types';
import { DEVICE } from '@/core/identity/rightNames';
import { AccessDenied } from '@/components/access/AccessDenied';
import { CanAccess } from '@/components/access/CanAccess';
import { DataTabHeader } from './DataTabHeader';
import { haveListsFailed, messageInPlaceOfCharts } from './placeholder';
import { useDataTab } from './useDataTab';
import { useLingering } from './useLingering';

interface DeviceDataContainerProps {
  deviceId: number | string;
  /** What a link says about the data to show. */
  otherParams?: Readonly<Record<string, unknown>>;
  testID?: string;
}

const DataTab = ({ deviceId, otherParams, testID = '' }: DeviceDataContainerProps) => {
  const tab = useDataTab(deviceId, otherParams?.datapointId);
  const { WebViewWithBridge, lists, rows } = tab;
  const [isAtTop, setAtTop] = useState(true);
  const isLoading = lists.status === 'PROGRESS' || lists.latestStatus === 'PROGRESS';
  const isRefreshing = useLingering(isLoading);
  const hasFailed = haveListsFailed(lists);
  const message = messageInPlaceOfCharts(lists, rows.length, tab.selection);
  // Once the page is shown it stays mounted, and is only told of new rows.
  const [hasPage, setHasPage] = useState(false);
  if (!hasPage && lists.status === 'SUCCESS' && lists.latestStatus === 'SUCCESS') setHasPage(true);

  return (
    <VTView style={styles.tab}>
      <DataTabHeader
        selection={tab.selection}
        onSelect={tab.select}
        chartType={tab.chartType}
        onChartType={tab.chooseChartType}
        range={tab.range}
        onRange={tab.chooseRange}
        testID={testID}
      />
      <VTScrollView
        contentContainerStyle={styles.body}
        scrollEnabled={isAtTop}
        refreshControl={<VTRefreshControl enabled={isAtTop} refreshing={isRefreshing} onRefresh={lists.load} />}
      >
        {message && <VTNoRecords customMessage={message} />}
        {hasFailed && <UnreadNotice text="Failed to fetch datapoints" onRetry={lists.load} />}
        {hasPage && !message && !hasFailed && (
          <WebViewWithBridge
            errorId="Device Data charts"
            scrollEnabled
            nestedScrollEnabled
            onScroll={({ nativeEvent }: FrameScroll) => setAtTop(nativeEvent.contentOffset.y === 0)}
          />
        )}
      </VTScrollView>
    </VTView>
  );
};

export const DeviceDataContainer = (props: DeviceDataContainerProps) => {
  const named = props.otherParams?.datapointId;
  const [datapointId, setDatapointId] = useState(named);
  // Each alarm leads to its own datapoint, also while the sensor is open. One that names none changes nothing here.
  if (named != null && named !== datapointId) setDatapointId(named);
  return (
    <CanAccess action={DEVICE.VIEW_DATA} no={<AccessDenied isMobile />}>
      <DataTab key={String(datapointId)} {...props} />
    </CanAccess>
  );
};

const styles = StyleSheet.create({ tab: { flex: 1 }, body: { flexGrow: 1 } });
