// One quantity of all sensors of the selected powertrain, as lines over time.
import { useCallback, useEffect, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useVTRightDrawerContext } from '@/components/kit/VTRightDrawer/VTRightDrawer';
import { VTBottomSheetField } from '@/components/kit/VTBottomSheetField/VTBottomSheetField';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTView } from '@/components/kit/VTView/VTView';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useOrientation } from '@/components/hooks/useOrientation';
import { useWebviewScreenRotation } from '@/components/hooks/useWebviewScreenRotation';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import { isTablet } from '@/components/theme/metrics';
import { typeLegendHeightChange } from '@/components/webview/chartPage/messages';
import { LegendHeightMode } from '@/components/webview/contracts/trendline';
import type { AppNavigation } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import { selectCachedDevices } from '@/features/device/assets/public';
import { useVATrendLineChartWebviewBridge } from '@/features/workflow/va/views';
import { useSelectedDeviceIds } from '../selection/useSelectedPowertrain';
import { PowertrainsScreenTestIDs } from '../testIds';
import { chartMessages } from './chartMessages';
import { shortDuration, TrendsDuration } from './durations';
import { pickDatapoint, pickDuration } from './pickers';
import { getTransformedTrendsChartData } from './trendSeries';
import { useFetchTrendsHistoricalData, usePowertrainsDatapoints } from './useTrends';

const defaultSelectedDatapoint = 'SNS_TOTAL_VIBRATION_ENERGY';
const firstChoice = { selection: new Set([defaultSelectedDatapoint]), duration: TrendsDuration.ThreeMonths };

/** Each powertrain starts with its total vibration energy. */
const useChoice = (deviceIds: readonly number[]) => {
  const [choice, setChoice] = useState({ ...firstChoice, deviceIds });
  const isOfThese = choice.deviceIds === deviceIds;
  if (!isOfThese) setChoice({ ...firstChoice, deviceIds });
  return {
    choice: isOfThese ? choice : { ...firstChoice, deviceIds },
    selectDatapoint: (type: string) => setChoice(now => ({ ...now, selection: new Set([type]) })),
    selectDuration: (duration: TrendsDuration) => setChoice(now => ({ ...now, duration })),
  };
};

type Datapoints = ReturnType<typeof usePowertrainsDatapoints>;

const fieldText = ({ status, response }: Datapoints, selection: ReadonlySet<string>) => {
  if (status === 'ERROR') return 'Datapoints fetch failed';
  if (status !== 'SUCCESS') return 'Fetching Datapoints';
  return response
    .filter(({ datapoint_type }) => selection.has(datapoint_type))
    .map(({ dp_name }) => dp_name)
    .join(', ');
};

const useChart = (trends: ReturnType<typeof useFetchTrendsHistoricalData>, datapoints: Datapoints) => {
  const { vaTrendLineChartWebviewBridge: bridge, WebViewWithBridge } = useVATrendLineChartWebviewBridge();
  const { setVATrendLineChartData: tell, setVATrendLineTraceStatus: tellTraceStatus } = bridge.getState();
  const devices = useAppSelector(selectCachedDevices);
  const { status, response } = trends;
  // Keeps the sensors as they were when the answer came, since only their names are needed. They change all the time,
  // and each change would send up to 20,000 points a line to the page again.
  const [named, setNamed] = useState({ response, devices });
  if (named.response !== response) setNamed({ response, devices });
  const series = useMemo(
    () => getTransformedTrendsChartData(named.response, datapoints.response, named.devices),
    [named, datapoints.response],
  );

  const legendHeight = useOrientation() === 'LANDSCAPE' ? LegendHeightMode.DEFAULT : LegendHeightMode.TALL;
  useEffect(() => {
    void tell({ type: typeLegendHeightChange, data: { mode: legendHeight } });
  }, [tell, legendHeight]);

  // Read through a ref: a turn of the screen has its own message above, and must not send the whole chart again.
  const latestLegendHeight = useLatestRef(legendHeight);
  useEffect(() => {
    void tellTraceStatus('INIT');
    for (const message of chartMessages(status, series, latestLegendHeight.current)) void tell(message);
    if (status === 'SUCCESS' && series.length > 0) void tellTraceStatus('SUCCESS');
  }, [tell, tellTraceStatus, status, series, latestLegendHeight]);

  return useCallback(() => <WebViewWithBridge errorId="Powertrains trends graph" />, [WebViewWithBridge]);
};

export const TrendsFragment = ({ navigation }: { navigation: AppNavigation }) => {
  const deviceIds = useSelectedDeviceIds();
  const { choice, selectDatapoint, selectDuration } = useChoice(deviceIds);
  const datapoints = usePowertrainsDatapoints(deviceIds);
  const trends = useFetchTrendsHistoricalData(choice, datapoints);
  const drawChart = useChart(trends, datapoints);

  const drawer = useVTRightDrawerContext();
  const isFocused = useSafeIsFocused();
  // What the back key does in portrait: it closes the drawer, or leaves the screen.
  const goBack = () => (drawer.isOpen ? drawer.close?.() : navigation.goBack());
  const { renderChartRotateButton, orientationChangeOverlayRenderer } = useWebviewScreenRotation(goBack, !isFocused);
  const isTurned = useOrientation() === 'LANDSCAPE' && !isTablet;
  const { bottom, left } = useSafeAreaInsets();

  const { selection, duration } = choice;
  const isLoading = datapoints.status === 'INIT' || datapoints.status === 'PROGRESS';
  return (
    <VTView style={[styles.view, isTurned && { marginRight: 20, marginBottom: bottom, marginLeft: left }]}>
      <VTHStack style={styles.fields}>
        <VTView style={styles.datapoint}>
          <VTBottomSheetField
            selectedOptionText={fieldText(datapoints, selection)}
            isLoading={isLoading}
            isDisabled={datapoints.status !== 'SUCCESS'}
            onPress={() =>
              pickDatapoint({ mergedDatapoints: datapoints.response, selected: selection, select: selectDatapoint })
            }
            testID={PowertrainsScreenTestIDs.TRENDS_DATAPOINT}
          />
        </VTView>
        <VTView style={styles.duration}>
          <VTBottomSheetField
            selectedOptionText={shortDuration[duration]}
            onPress={() => pickDuration(duration, selectDuration)}
            testID={PowertrainsScreenTestIDs.TRENDS_DURATION}
          />
        </VTView>
        {renderChartRotateButton({}, PowertrainsScreenTestIDs.BTN_ROTATE)}
      </VTHStack>
      {trends.status === 'ERROR' && (
        <UnreadNotice
          text="The trends could not be loaded."
          onRetry={datapoints.status === 'ERROR' ? datapoints.askAgain : trends.askAgain}
        />
      )}
      <VTView style={styles.chart}>{drawChart()}</VTView>
      {orientationChangeOverlayRenderer()}
    </VTView>
  );
};

const styles = StyleSheet.create({
  view: { flex: 1 },
  fields: { alignItems: 'center', gap: 4, padding: 8 },
  datapoint: { flex: 1 },
  duration: { width: 92 },
  chart: { flex: 1 },
});
