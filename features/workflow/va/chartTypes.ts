// What the charts of the analysis are drawn from.
import type { TAWaterfallEvent } from './types';

export type ChartPoint = readonly [x: number, y: number];

export type VAChartStatus = 'INIT' | 'PROGRESS' | 'UPDATING' | 'SUCCESS' | 'ERROR';

export interface VAChartState<D> {
  /** "UPDATING" keeps the old data on screen while new data comes. */
  status: VAChartStatus;
  chartData: D;
  error: string | null;
}

/** A narrowband's amplitudes over time; the lists run in step with the points. */
export interface VATrendlineSeries {
  nbDPID: string;
  deviceID: number;
  color: string;
  name: string;
  nbDpidKey: string;
  index: number;
  speedHzList: readonly (number | null)[];
  /** Milliseconds, amplitude. */
  data: readonly ChartPoint[];
  eventIDs: readonly number[];
  chartCustomizationType: 'va' | 'orbit_plot' | 'trends';
}

export interface VATraceSeries {
  dpidKey: string;
  dpid: number;
  /** Milliseconds, value. */
  data: readonly ChartPoint[];
  name: string;
  color: string;
  unit: string;
}

/** Spectra or waveforms: four lists with one place for each series. */
export interface VAEventChartData {
  plotDataArray: readonly (readonly ChartPoint[])[];
  sensorNameArray: readonly string[];
  sensorColorArray: readonly string[];
  sensorKeys: readonly string[];
  kurtosisAxisMap?: Readonly<Record<string, string>>;
  crestFactorAxisMap?: Readonly<Record<string, string>>;
}

export interface VAWaterfallChartData {
  plotDataArray: readonly (readonly ChartPoint[])[];
  eventArray: readonly TAWaterfallEvent[];
}

export interface OrbitOfAxes {
  orbit_plot_data: readonly ChartPoint[];
  phase_degrees?: number;
  phase_radians?: number;
}

export interface VAOrbitPlotData {
  horizontal_axial_orbit_plot: OrbitOfAxes;
  horizontal_vertical_orbit_plot: OrbitOfAxes;
  vertical_axial_orbit_plot: OrbitOfAxes;
}
