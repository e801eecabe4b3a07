// What may stand in a link to an analysis, and what other screens hand over when they open one.
import type { VANavigationSource } from '@/core/config/enums';

type Value = string | number;

/** Values are texts when they come from a link. */
export interface VANavigationParams {
  /** "device_datapoint", joined by commas; a device alone stands for all its sensors. */
  sensorKeys?: Value;
  deviceId?: Value;
  fftDomainType?: Value;
  amplitude?: Value;
  motionUnit?: Value;
  frequencyUnit?: Value;
  /** Older links name the frequency unit so. */
  unit?: Value;
  nbDpid?: Value;
  eventId?: Value;
  odr?: Value;
  markNBKeys?: Value;
  startts?: Value;
  endts?: Value;
  start?: Value;
  end?: Value;
  peakCount?: Value;
  harmonicsx?: Value;
  harmonicsFirstIndex?: Value;
  harmonicsCount?: Value;
  harmonicsSpectrumKey?: Value;
  middleSidebandHzX?: Value;
  sidebandDelta?: Value;
  sidebandSeriesId?: Value;
  fftChartScaleYaxis?: Value;
  trace?: Value;
  fftFMinZoomHz?: Value;
  fftFMaxZoomHz?: Value;
  legendVisibleEventDataSeriesSensorKeys?: Value;
  legendVisibleTrendlineSeriesNBDpidKeys?: Value;
  deltaMarkersInitialTS?: Value;
  deltaMarkersFinalTS?: Value;
  liveModePointTSms?: Value;
  datapointId?: Value;
  eventCount?: Value;
  skipCount?: Value;
}

export interface VARouteParams {
  slug?: string;
  source?: VANavigationSource;
  vaNavigationParams?: VANavigationParams;
  isVAMasterControllerAlreadyInited?: boolean;
}
