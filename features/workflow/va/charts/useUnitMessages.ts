// Units, the running speed and marked bands reach the charts without new data.
import { useDeepCompareEffect } from '@/components/hooks/useDeepCompareEffect';
import * as types from '@/components/webview/chartPage/messages';
import type { TellAnalysisPage } from '@/components/webview/contracts/analysis';
import type { TrendlineMessage, TrendlineToPage } from '@/components/webview/contracts/trendline';
import type { MessageOf, WriteSlot } from '@/components/webview/contracts/typing';
import { useAppSelector } from '@/core/store';
import { toSafeNumber } from '@/core/utils/numbers';
import { getVAMasterControllerState } from '../selectors';
import { getMarkedNBPlotData } from './eventChartMessage';

/** Both charts understand these. */
type Common = Pick<
  TrendlineToPage,
  typeof types.typeFrequencyUnitChange | typeof types.typeValueTypeChange | typeof types.typeSpeedHzChange
>;

const delayMs = 100;
const bandsDelayMs = 500;

export const useUnitMessages = (
  tellEventChart: TellAnalysisPage,
  tellTrendline: WriteSlot<TrendlineMessage>,
  isWVLoaded: boolean,
): void => {
  const controller = useAppSelector(getVAMasterControllerState);
  const { frequencyUnit, valueType, selectedEvent } = controller.appliedSettings;
  const speedHz = toSafeNumber(selectedEvent.speedHz);

  // Calls hooks itself, so it must run in every render, in the same order and under no condition.
  // The trendline is told without regard to `isWVLoaded`, which concerns the event chart's page.
  const useSetting = (message: MessageOf<Common>) => {
    useDeepCompareEffect(() => void setTimeout(() => void tellTrendline(message), delayMs), [message], false);
    // With `isWVLoaded` among the dependencies, a page that has just loaded hears the present
    // setting even if it changed long before.
    useDeepCompareEffect(() => {
      if (isWVLoaded) setTimeout(() => tellEventChart(message.type, message.data), delayMs);
    }, [isWVLoaded, message]);
  };

  useSetting({ type: types.typeFrequencyUnitChange, data: { frequencyUnit } });
  useSetting({ type: types.typeValueTypeChange, data: { valueType } });
  useSetting({ type: types.typeSpeedHzChange, data: { speedHz } });

  const nbPlotData = getMarkedNBPlotData(controller);
  // Compared by content, so an equal set of bands in a new object is not sent again. Bands that
  // change twice within the delay are sent once: with changes at 0 and 300 ms, the first timer is
  // cleared and the second fires at 800 ms.
  useDeepCompareEffect(() => {
    if (!isWVLoaded) return undefined;
    const telling = setTimeout(() => tellEventChart(types.typeMarkNarrowband, { nbPlotData }), bandsDelayMs);
    // Bands of a former event must not reach the chart of the next one.
    return () => clearTimeout(telling);
  }, [isWVLoaded, nbPlotData]);
};
