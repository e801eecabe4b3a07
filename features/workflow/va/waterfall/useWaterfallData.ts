import { useEffect } from 'react';
import { useDeepCompareEffect } from '@/components/hooks/useDeepCompareEffect';
import { useAppSelector } from '@/core/store';
import { getVAMasterControllerState } from '../selectors';
import { chartReadyData } from './chartReadyData';
import type { HeldView } from './chartConfig';
import type { useWaterfallWebviewBridge } from './useWaterfallWebviewBridge';

type Page = ReturnType<typeof useWaterfallWebviewBridge>;

/** Hands the page what the controller has computed, and the unit in which it is read. */
export const useWaterfallData = ({ waterfallWebviewBridge: bridge, ...page }: Page, view: HeldView) => {
  const { waterfallDataState, qSettings, appliedSettings } = useAppSelector(getVAMasterControllerState);
  const { resetChartData, setFrequencyUnit } = page;

  // From the start: the data may be there before the screen is.
  useDeepCompareEffect(
    () => {
      const { status, chartData, error, yAxisUnit } = waterfallDataState;
      if (status === 'INIT' || status === 'PROGRESS') resetChartData();
      else if (status === 'ERROR')
        bridge.setState({ chartReadyData: { errorText: error ?? 'Unknown error occurred, please try again.' } });
      else if (status === 'UPDATING') bridge.setState({ isChartUpdating: true });
      else if (chartData)
        bridge.setState({
          isChartUpdating: false,
          chartReadyData: chartReadyData(chartData, yAxisUnit, qSettings, bridge.getState(), view.get()),
        });
    },
    [waterfallDataState],
    false,
  );

  const { frequencyUnit, yAxisUnit } = appliedSettings;
  // A range that the user has set means nothing in another unit. Between Hz and CPM the page converts it.
  useEffect(() => bridge.setState({ isYRangeManuallySet: false }), [bridge, yAxisUnit]);
  const isInOrders = frequencyUnit === 'Orders';
  useEffect(() => bridge.setState({ isXRangeManuallySet: false }), [bridge, isInOrders]);
  useEffect(() => setFrequencyUnit(frequencyUnit), [setFrequencyUnit, frequencyUnit]);
};
