// What the analysis keeps about sensors, events and narrowbands, and the settings of its charts.
import type { TAWaterfallEvent } from '@/components/webview/contracts/waterfall';
import type { DomainType, VANavigationSource } from '@/core/config/enums';
import type { DatapointRecord } from '@/core/records/datapoint';
import type { FrequencyUnit, ValueType } from './constants';

export type { TAWaterfallEvent };

/** A device's id as its source gives it: in links and some answers it is a text. */
export type LooseId = number | string;

/** One of the datapoints behind a sensor: each data rate has its own. */
export interface VASensorDpid {
  id: number;
  name: string;
  odr?: number | null;
}

export interface VASensorListEntry {
  deviceID: number;
  deviceName: string;
  name: string;
  dpids: readonly VASensorDpid[];
  /** Null: can't be chosen, because the selection is full. */
  isSelected: boolean | null;
}

/** A datapoint whose history can be drawn over the trendline. */
export interface VATraceEntry extends VASensorListEntry {
  unit?: string;
}

export interface VASensorListDevice<E extends VASensorListEntry = VASensorListEntry> {
  deviceID: number;
  deviceName: string;
  sensorList: readonly E[];
}

export interface VADeviceDpidMap {
  device_id: number;
  dpids: readonly number[];
}

/** One measurement that the cloud holds with spectra, waveforms and narrowbands. */
export interface VADeviceEvent extends VADeviceDpidMap {
  event_id: number;
  ts: number;
}

export interface VANarrowband {
  /** Names the series of the band's own amplitudes. */
  dpid: number;
  raw_dpid: number;
  raw_dp_name: string;
  name: string;
  nb_type: string;
  fmin: number;
  fmax: number;
  peak_amplitude: number;
  frequency_at_peak_amp: number;
}

/** Three parallel lists: one place for each narrowband of the device. */
export interface DeviceNarrowbands {
  dpids: readonly number[];
  raw_dpids: readonly number[];
  raw_dp_names: readonly string[];
}

/** The same band on all axes of all selected devices. */
export interface VAGroupedNarrowband {
  name: string;
  fmin: number;
  fmax: number;
  nb_type: string;
  peak_amplitude: number;
  frequency_at_peak_amp: number;
  deviceNBDataMap: Readonly<Record<string, DeviceNarrowbands>>;
  isSelected?: boolean;
}

export interface VASelectedEvent {
  eventID: number | null;
  deviceID: number | null;
  nbDPID: LooseId | null;
  speedHz: number | null;
}

export interface DateTimeRange {
  startTS: number;
  endTS: number;
}

export interface OrbitPlotDatapoint {
  dpid: number;
  name: string;
}

export interface VASettings {
  deviceEvents: readonly VADeviceEvent[];
  selectedSensors: readonly VASensorListEntry[];
  selectedSensorDatapoint: DatapointRecord | null;
  selectedNarrowband: VAGroupedNarrowband | null;
  selectedMarkNarrowbands: readonly VAGroupedNarrowband[];
  yAxisUnit: string | null;
  frequencyUnit: FrequencyUnit;
  dateTimeRange: DateTimeRange;
  selectedEvent: VASelectedEvent;
  selectedODR: number | null;
  selectedDomain: DomainType;
  valueType: ValueType;
  selectedTraces: readonly VATraceEntry[];
  selectedWaterfallEvents: readonly TAWaterfallEvent[];
  maxWaterfallEventCount: number;
  skipWaterfallEventCount: number;
  waterfallEventSpeed0Enabled: boolean;
  selectedOrbitPlotDP: OrbitPlotDatapoint | null;
}

export type VASettingKey = keyof VASettings;

/** What a link or another screen asked for; each is used once. */
export interface VARouteParamSettings {
  navSource: VANavigationSource;
  selectedEventDetails: Omit<VASelectedEvent, 'speedHz'>;
  selectedNBDPID: string;
  markNBdpidList: readonly string[];
  peakCount: number;
  harmonicsConfig: { count: number; freqHz1x: number; firstIndex: number; sensorKey: string };
  sidebandConfig: {
    middleSidebandHzX: number;
    sidebandDelta: number;
    sidebandSeriesId: string;
    isEnabled: boolean;
    isCFLocked: boolean;
    isSBLocked: boolean;
  };
  manualYAxisConfig: { minYValue: number; maxYValue: number };
  fftFreqLimitConfig: { fMinHz: number; fMaxHz: number };
  legendVisibleEventDataSeriesSensorKeys: readonly string[];
  legendVisibleTrendlineSeriesNBDpidKeys: readonly string[];
  deltaMarkersData: { initialTS: number; finalTS: number };
  liveModePointTSms: LooseId;
}
