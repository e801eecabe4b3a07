// The message that draws spectra or waveforms, with the tools as they stand.
import type { AllSensorData } from '@/components/webview/contracts/analysis';
import { keyIsOldWebViewVersion } from '@/core/config/storageKeys';
import session from '@/core/utils/sessionStore';
import { getODRDataFromODR } from '@/core/signal/sensorTables';
import { toSafeNumber } from '@/core/utils/numbers';
import type { VAEventChartData } from '../chartTypes';
import type { VAMasterControllerState } from '../controller/reducer';
import type { VASettings } from '../types';
import type { ChartTools, PageReports } from './chartTools';

/** The marked bands as they lie at the event shown; none as long as that isn't known. */
export const getMarkedNBPlotData = ({
  appliedSettings: { selectedEvent, selectedMarkNarrowbands },
  eventBands: { eventID, bands },
}: Pick<VAMasterControllerState, 'appliedSettings' | 'eventBands'>) =>
  selectedMarkNarrowbands
    .flatMap(marked => (eventID === selectedEvent.eventID && bands.find(({ name }) => name === marked.name)) || [])
    .map(({ name, fmin, fmax }) => ({ name, frequencyRange: [fmin, fmax] as const, frequencyUnit: 'Hz' }));

/** Absent on iOS, whose web views come with the system. */
export const readForceBoostFlag = (): boolean | undefined =>
  session.getItem<boolean>(keyIsOldWebViewVersion) ?? undefined;

interface EventChart {
  chartData: VAEventChartData;
  qSettings: VASettings;
  appliedSettings: VASettings;
  eventBands: VAMasterControllerState['eventBands'];
  /** The unit that the data came in. */
  unit: string | null;
  tools: ChartTools;
  reports: PageReports;
}

const toolParts = (tools: ChartTools, reports: PageReports): Partial<AllSensorData> => {
  const { current1xHarmonicsConfig: harmonics, currentSidebandConfig: sidebands } = reports;
  const hasMarkers = tools.isDeltaMarkersEnabled && tools.isFinalDeltaMarkersLocked;
  return {
    selectedSeriesSensorKeys: reports.selectedEventDataSeriesSensorKeys,
    peakCount: tools.isPeakSearchEnabled ? tools.peakCount : undefined,
    fftFreqLimit: reports.fftFreqLimit ?? undefined,
    harmonicsData:
      harmonics && tools.isHarmonicsLocked ? { count: tools.harmonicsCount, freqHz1x: harmonics.freqHz } : undefined,
    sidebandData: tools.isSidebandLocked || tools.isCarrierFreqLocked ? (sidebands ?? undefined) : undefined,
    manualYAxisScaleData: tools.isManualYAxisEnabled
      ? { minYValue: tools.minYValue, maxYValue: tools.maxYValue }
      : undefined,
    slidingWindowConfig: { isEnabled: tools.isSlidingWindowEnabled, count: tools.slidingWindowCount },
    deltaMarkersLockedData: hasMarkers ? (reports.deltaMarkersLockedData ?? undefined) : undefined,
  };
};

export const eventChartMessage = (chart: EventChart): AllSensorData => {
  const { chartData, qSettings, appliedSettings, tools, reports } = chart;
  const rate = getODRDataFromODR(qSettings.selectedODR);
  return {
    isForceBoostEnabled: readForceBoostFlag(),
    currentDomainType: qSettings.selectedDomain,
    unit: chart.unit ?? '',
    sensorNameArray: chartData.sensorNameArray,
    sensorColorArray: chartData.sensorColorArray,
    sensorKeys: chartData.sensorKeys,
    plotDataArray: chartData.plotDataArray,
    timeUnit: rate?.timeUnit ?? 's',
    decimalScale: rate?.decimalScale ?? 4,
    toolTipSize: 'large',
    selectedEventSpeedHz: toSafeNumber(qSettings.selectedEvent.speedHz),
    currentValueFrequencyUnit: 'Hz',
    targetFrequencyUnit: appliedSettings.frequencyUnit,
    currentValueType: 'Peak',
    targetValueType: appliedSettings.valueType,
    nbPlotData: getMarkedNBPlotData(chart),
    ...toolParts(tools, reports),
  };
};
