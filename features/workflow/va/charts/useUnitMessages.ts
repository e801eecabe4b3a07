// Units, the running speed and marked bands reach the charts without new data.
import { useEffect } from 'react';
import { useDeepCompareEffect } from '@/components/hooks';
import * as types from '@/components/webview/chartPage/messages';
import { useAppSelector } from '@/core/store';
import { toSafeNumber } from '@/core/utils/numbers';
import { getVAAppliedSettingsState } from '../selectors';
import { getMarkedNBPlotData } from './eventChartMessage';

type Emit = (type: string, data: unknown) => void;

const delayMs = 100;
const bandsDelayMs = 500;

export const useUnitMessages = (tellEventChart: Emit, tellTrendline: Emit, isWVLoaded: boolean): void => {
  const { frequencyUnit, valueType, selectedEvent, selectedMarkNarrowbands } =
    useAppSelector(getVAAppliedSettingsState);
  const speedHz = toSafeNumber(selectedEvent.speedHz);

  const useSetting = (type: string, name: string, value: unknown) =>
    useEffect(() => {
      setTimeout(() => {
        tellTrendline(type, { [name]: value });
        if (isWVLoaded) tellEventChart(type, { [name]: value });
      }, delayMs);
    }, [type, name, value]);

  useSetting(types.typeFrequencyUnitChange, 'frequencyUnit', frequencyUnit);
  useSetting(types.typeValueTypeChange, 'valueType', valueType);
  useSetting(types.typeSpeedHzChange, 'speedHz', speedHz);

  useDeepCompareEffect(() => {
    if (!isWVLoaded) return;
    const data = { nbPlotData: getMarkedNBPlotData(selectedMarkNarrowbands) };
    setTimeout(() => tellEventChart(types.typeMarkNarrowband, data), bandsDelayMs);
  }, [isWVLoaded, selectedMarkNarrowbands]);
};
