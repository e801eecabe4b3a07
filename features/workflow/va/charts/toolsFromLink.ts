// What a shared link wants of the event chart, each setting once.
import type { VARouteParamSettings } from '../types';
import { type ChartTools, noReports, type PageReports } from './chartTools';

interface LinkedChart {
  tools: Partial<ChartTools>;
  reports: PageReports;
  visibleTrendlineKeys: readonly string[];
  /** The keys of the settings that were used. */
  used: readonly (keyof VARouteParamSettings)[];
}

const chartKeys = [
  'legendVisibleTrendlineSeriesNBDpidKeys',
  'legendVisibleEventDataSeriesSensorKeys',
  'fftFreqLimitConfig',
  'peakCount',
  'harmonicsConfig',
  'sidebandConfig',
  'manualYAxisConfig',
  'deltaMarkersData',
] as const;

export const toolsFromLink = (settings: Partial<VARouteParamSettings> | null): LinkedChart => {
  const { peakCount, harmonicsConfig, sidebandConfig, manualYAxisConfig, deltaMarkersData } = settings ?? {};
  const tools: Partial<ChartTools> = {
    ...(peakCount && { isPeakSearchEnabled: peakCount > 0, peakCount }),
    ...(harmonicsConfig && {
      isHarmonicsEnabled: harmonicsConfig.count > 0,
      isHarmonicsLocked: harmonicsConfig.count > 0,
      harmonicsCount: harmonicsConfig.count,
    }),
    ...(sidebandConfig && {
      isSidebandEnabled: sidebandConfig.isEnabled,
      isCarrierFreqLocked: sidebandConfig.isCFLocked,
      isSidebandLocked: sidebandConfig.isSBLocked,
    }),
    ...(manualYAxisConfig && { isManualYAxisEnabled: true, ...manualYAxisConfig }),
    ...(deltaMarkersData && {
      isDeltaMarkersEnabled: true,
      isInitialDeltaMarkersLocked: true,
      isFinalDeltaMarkersLocked: true,
    }),
  };
  const harmonics = harmonicsConfig && {
    freqHz: harmonicsConfig.freqHz1x,
    pointIndex: harmonicsConfig.firstIndex,
    sensorKey: harmonicsConfig.sensorKey,
  };
  return {
    tools,
    reports: {
      selectedEventDataSeriesSensorKeys:
        settings?.legendVisibleEventDataSeriesSensorKeys ?? noReports.selectedEventDataSeriesSensorKeys,
      fftFreqLimit: settings?.fftFreqLimitConfig ?? null,
      current1xHarmonicsConfig: harmonics ?? null,
      currentSidebandConfig: sidebandConfig ?? null,
      deltaMarkersLockedData: deltaMarkersData ?? null,
    },
    visibleTrendlineKeys: settings?.legendVisibleTrendlineSeriesNBDpidKeys ?? [],
    used: chartKeys.filter(key => settings?.[key]),
  };
};
