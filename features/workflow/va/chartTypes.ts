// What the charts of the analysis are drawn from.
import type { ChartPoint, VATraceSeries, VATrendlineSeries } from '@/components/webview/contracts/trendline';
import type { VAWaterfallChartData } from '@/components/webview/contracts/waterfall';

export type { ChartPoint, VATraceSeries, VATrendlineSeries, VAWaterfallChartData };

export type VAChartStatus = 'INIT' | 'PROGRESS' | 'UPDATING' | 'SUCCESS' | 'ERROR';

export interface VAChartState<D> {
  /** "UPDATING" keeps the old data on screen while new data comes. */
  status: VAChartStatus;
  chartData: D;
  error: string | null;
  /** The unit in which the data came. */
  yAxisUnit?: string | null;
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
