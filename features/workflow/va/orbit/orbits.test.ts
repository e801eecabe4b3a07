/*
 * Checks which message a plane's page gets for each state of the orbit data, with the horizontal
 * and axial plane as the example.
 */
import type { VAChartState, VAOrbitPlotData } from '../chartTypes';
import { orbitMessage, OrbitType } from './orbits';

/**
 * The degrees differ from plane to plane, so the expected 2 proves that the right one was picked.
 */
const orbit = (phase_degrees: number) => ({ orbit_plot_data: [[1, 2] as const], phase_degrees, phase_radians: 1 });
const chartData: VAOrbitPlotData = {
  horizontal_vertical_orbit_plot: orbit(1),
  horizontal_axial_orbit_plot: orbit(2),
  vertical_axial_orbit_plot: orbit(3),
};
/**
 * Complete by default, so each row names only what differs.
 */
const state = (change: Partial<VAChartState<VAOrbitPlotData | null>>) => ({
  status: 'SUCCESS' as const,
  chartData,
  error: null,
  ...change,
});

it.each([
  [state({ status: 'INIT', chartData: null }), 'type.orbitPlotDataLoading', {}],
  [state({ chartData: null }), 'type.orbitPlotDataError', { errorText: 'Something went wrong. Please try again.' }],
  [state({ status: 'ERROR', error: 'No sensor' }), 'type.orbitPlotDataError', { errorText: 'No sensor' }],
  [state({}), 'type.orbitPlotReadyData', { degreeValue: 2, axisFullName: 'Horizontal - Axial' }],
])('%j', (orbits, type, data) =>
  expect(orbitMessage(orbits, OrbitType.HORIZONTAL_AXIAL)).toMatchObject({ type, data }),
);
