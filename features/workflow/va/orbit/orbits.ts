// The three planes in which a shaft's movement is looked at.
import type { OrbitToPage } from '@/components/webview/contracts/orbitPlot';
import type { MessageOf } from '@/components/webview/contracts/typing';
import type { VAChartState, VAOrbitPlotData } from '../chartTypes';

/**
 * The numbers 0 to 2 also serve as the indices of the phone's toggle buttons.
 */
export enum OrbitType {
  HORIZONTAL_VERTICAL,
  HORIZONTAL_AXIAL,
  VERTICAL_AXIAL,
}

interface AxisCombo {
  key: keyof VAOrbitPlotData;
  fullName: string;
  shortName: string;
}

/**
 * The order of the entries is the order of the toggle's buttons. A new plane needs an entry here
 * to be offered there.
 */
export const orbitPlotAxisComboMap = new Map<OrbitType, AxisCombo>([
  [
    OrbitType.HORIZONTAL_VERTICAL,
    { key: 'horizontal_vertical_orbit_plot', fullName: 'Horizontal - Vertical', shortName: 'Hori. - Vert.' },
  ],
  [
    OrbitType.HORIZONTAL_AXIAL,
    { key: 'horizontal_axial_orbit_plot', fullName: 'Horizontal - Axial', shortName: 'Hori. - Axi.' },
  ],
  [
    OrbitType.VERTICAL_AXIAL,
    { key: 'vertical_axial_orbit_plot', fullName: 'Vertical - Axial', shortName: 'Vert. - Axi.' },
  ],
]);

/** What the page of one plane is told; nothing where the answer lacks that plane. */
export const orbitMessage = (
  { status, chartData, error }: VAChartState<VAOrbitPlotData | null>,
  axes: OrbitType,
): MessageOf<OrbitToPage> | null => {
  // Comes first because the data are still null before the first answer, which the next check
  // would report as an error.
  if (status === 'INIT' || status === 'PROGRESS') return { type: 'type.orbitPlotDataLoading', data: {} };
  // A success without data counts as an error too. It has no text of its own, so the general one
  // is shown.
  if (status !== 'SUCCESS' || !chartData)
    return { type: 'type.orbitPlotDataError', data: { errorText: error ?? 'Something went wrong. Please try again.' } };
  const combo = orbitPlotAxisComboMap.get(axes);
  // A Map lookup may give undefined, so the key is read only if the plane is known.
  const orbit = combo && chartData[combo.key];
  if (!orbit) return null;
  return {
    type: 'type.orbitPlotReadyData',
    data: {
      chartData: orbit.orbit_plot_data,
      degreeValue: orbit.phase_degrees,
      radianValue: orbit.phase_radians,
      axisFullName: combo.fullName,
    },
  };
};
