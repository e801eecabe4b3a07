/*
 * Runs the watcher for sensors and time window against a fake cloud and checks which settings it
 * chooses. The common start delays the events by a second, which leaves room to change settings
 * while the watcher waits. Each test changes settings, applies them, lets time pass and then
 * compares the state.
 */
import { newsMissed } from '@/core/channels/missedNews';
import { fakeCloud } from '@/test/fakeCloud';
import { startVAWorkflow } from '@/test/vaWorkflow';
import type { VATrendlineSeries } from '../chartTypes';
import { VAMasterControllerActions } from '../controller/actions';
import type { VAGroupedNarrowband, VASensorListEntry } from '../types';
import { watchLatestVAApplySettingsAction } from './globalWatcher';

/**
 * One sensor with two datapoints, 70 at rate 100 and 71 at rate 800, from which the list of rates
 * [100, 800] follows.
 */
const sensor: VASensorListEntry = {
  deviceID: 7,
  deviceName: 'Pump',
  name: 'Axial',
  dpids: [100, 800].map((odr, place) => ({ id: 70 + place, name: `Axial ${odr}`, odr })),
  isSelected: true,
};
/**
 * All bands hang on datapoint 70, the one that the fake event names.
 */
const band = (dpid: number, name: string, nb_type = 'narrowband') => ({
  dpid,
  raw_dpid: 70,
  raw_dp_name: 'Axial 100',
  name,
  nb_type,
  fmin: 1,
  fmax: 2,
  peak_amplitude: 1,
  frequency_at_peak_amp: 1,
});
/**
 * The map is left empty on purpose: a filled one in the result shows that the choice was replaced
 * by the group of the newly read list.
 */
const group = (name: string): VAGroupedNarrowband => ({ ...band(1, name), deviceNBDataMap: {} });
const event = (eventID: number) => ({ eventID, deviceID: 7, nbDPID: 1, speedHz: 25 });

/** The events come after a second. */
const start = () => {
  const events = { events: [{ event_id: 5, device_id: 7, dpids: [70], ts: 0 }] };
  const late = () => new Promise(resolve => setTimeout(() => resolve(events), 1000));
  fakeCloud.answers('POST orgs/acme/device_events', late);
  fakeCloud.answers('GET orgs/acme/devices/7/narrowbands?event_id=5&dpids=70', {
    narrowbands: [band(1, 'Bearing, X'), band(2, 'Gear, X'), band(3, '', 'tve')],
  });
  const va = startVAWorkflow(() => watchLatestVAApplySettingsAction('acme'));
  va.change({ selectedSensors: [sensor] });
  return va;
};

it('chooses rate, event and narrowband for new sensors, also for a user who never chose a unit', async () => {
  // A null unit is an answer too. The watcher stops only on undefined, so everything else is still
  // chosen.
  fakeCloud.answers('GET orgs/acme/users/units', { units: ['G'], user_unit: null });
  const { flow, state, change, apply } = start();
  change({ selectedEvent: event(5) });
  apply();
  await flow.pass(1000);
  await flow.actions();
  // The third band has no name, only the type tve. It comes out as TVE, which is chosen because no
  // narrowband was chosen before.
  expect(state().vaMasterController).toMatchObject({
    odrList: [100, 800],
    qSettings: { selectedODR: 100, selectedNarrowband: { name: 'TVE' }, selectedEvent: event(5) },
    appliedSettings: { selectedSensors: [sensor] },
  });
});

it('begins by itself once the cloud answers, if it was silent at first', async () => {
  fakeCloud.refuses('GET orgs/acme/users/units', 503);
  const { flow, state, apply } = start();
  apply();
  await flow.pass(6000);
  const titles = (await flow.actions()).flatMap(put => (put.type === 'FRAMEWORK/TOAST/SHOW' ? [put] : []));
  // One of the request, and one of the analysis.
  expect(titles).toHaveLength(2);
  expect(state().vaMasterController.trendlineState.status).toBe('ERROR');
  fakeCloud.answers('GET orgs/acme/users/units', { units: ['G'], user_unit: 'G' });
  // The test sends no second apply: this news alone has to set the watcher going again.
  flow.send(newsMissed());
  await flow.pass(1000);
  await flow.actions();
  expect(state().vaMasterController).toMatchObject({
    qSettings: { yAxisUnit: 'G', selectedNarrowband: { name: 'TVE' } },
    appliedSettings: { selectedSensors: [sensor] },
  });
});

it('leaves what the user has chosen while the answers were on their way', async () => {
  const { flow, state, change, apply } = start();
  // With a unit already chosen the watcher does not ask for the user's units, for which this test
  // prepares no answer.
  change({ yAxisUnit: 'G', selectedEvent: event(5), selectedNarrowband: group('Bearing') });
  apply();
  // Half of the second is over, so the events are still on their way when the next change comes.
  await flow.pass(500);
  change({ selectedEvent: event(6), selectedNarrowband: group('Gear') });
  await flow.pass(1000);
  await flow.actions();
  // The chosen Gear had an empty map. Here it holds datapoint 2, so the name was kept while the
  // group came from the new list.
  expect(state().vaMasterController.qSettings).toMatchObject({
    selectedEvent: event(6),
    selectedNarrowband: { name: 'Gear', deviceNBDataMap: { 7: { dpids: [2] } } },
  });
});

// The event was measured at 1500. That lies within 1000 to 3000, but before the start of 2000 to
// 3000.
it.each([
  ['keeps an event that the new window still shows', 1000, 5],
  ['gives up an event that the new window leaves out', 2000, null],
])('%s', async (_, startTS, eventID) => {
  const { flow, state, change, apply } = start();
  const line = { deviceID: 7, eventIDs: [5], data: [[1500, 1]], speedHzList: [25] };
  // The trendline has to be there before the window changes, as it tells when the event took
  // place.
  flow.send(VAMasterControllerActions.trendlineChartDataReady([line as unknown as VATrendlineSeries]));
  change({ yAxisUnit: 'G', selectedEvent: event(5), dateTimeRange: { startTS, endTS: 3000 } });
  apply();
  await flow.pass(1000);
  await flow.actions();
  expect(state().vaMasterController.qSettings.selectedEvent.eventID).toBe(eventID);
});
