/*
 * Runs the orbit watcher in a test workflow and looks at the orbit state that it leaves in the
 * store. Settings are changed and applied as a user would do it, then time passes until the fake
 * cloud has answered.
 */
import { fakeCloud } from '@/test/fakeCloud';
import { startVAWorkflow } from '@/test/vaWorkflow';
import { watchLatestTAOrbitPlotSettingsAction } from './orbitWatcher';

/**
 * The dpid is that of the chosen orbit datapoint, 9, and not the event's nbDPID, 3.
 */
const request = 'GET orgs/acme/devices/7/datapoints/orbit_plot?event_id=5&odr=3200&dpid=9';
const orbit = { orbit_plot_data: [[1, 2]], phase_degrees: 90, phase_radians: 1.57 };
const planes = {
  horizontal_vertical_orbit_plot: orbit,
  horizontal_axial_orbit_plot: orbit,
  vertical_axial_orbit_plot: orbit,
};
const chosen = {
  selectedSensors: [{ deviceID: 7, deviceName: '', name: 'Axial', dpids: [], isSelected: true }],
  selectedEvent: { eventID: 5, deviceID: 7, nbDPID: 3, speedHz: null },
  selectedODR: 3200,
  selectedOrbitPlotDP: { dpid: 9, name: '1X' },
};

/**
 * Starts a fresh workflow on each call, so no state carries over between the planes of one test.
 */
const drawnWith = async (settings: Partial<typeof chosen>) => {
  const { flow, state, change, apply } = startVAWorkflow(() => watchLatestTAOrbitPlotSettingsAction('acme'));
  change({ ...chosen, ...settings });
  apply();
  await flow.pass(100);
  await flow.actions();
  return state().vaMasterController.orbitPlotDataState;
};

it('draws the orbits of an event', async () => {
  fakeCloud.answers(request, planes);
  expect(await drawnWith({})).toMatchObject({ status: 'SUCCESS', chartData: planes });
});

it.each([
  ['is missing', undefined],
  ['has no points', { ...orbit, orbit_plot_data: [] }],
  ['has two lists without a value', { ...orbit, orbit_plot_data: { horizontal: [], axial: [] } }],
])('draws none where one plane %s', async (_, plane) => {
  // Each plane is spoiled in turn while the other two stay whole, because a single bad one must be
  // enough to draw none.
  for (const name of Object.keys(planes)) {
    fakeCloud.answers(request, { ...planes, [name]: plane });
    expect(await drawnWith({})).toMatchObject({
      status: 'ERROR',
      chartData: null,
      error: 'Received empty orbit plot data for some axis combinations',
    });
  }
});

it.each([
  [{ selectedODR: null, selectedOrbitPlotDP: null }, 'Please select ODR and datapoint from'],
  [{ selectedODR: null }, 'Please select ODR value from'],
  [{ selectedOrbitPlotDP: null }, 'Please select a datapoint from'],
])('asks for what is not chosen: %j', async (missing, text) => {
  expect((await drawnWith(missing as unknown as typeof chosen)).error).toContain(text);
  // The check comes before the request, so the cloud isn't asked at all.
  expect(fakeCloud.requests()).toEqual([]);
});
