/*
 * Checks the grouping of narrowbands as plain functions, and the fetching as a saga that runs in a
 * test workflow against a fake cloud. The fetching tests send an 'ask' action, let time pass,
 * drain the actions and then read the store, so the answers must be set before the request goes
 * out. Each request asks for two devices, and therefore needs an answer or a refusal for both
 * paths.
 */
import { takeEvery } from 'typed-redux-saga';
import { fakeCloud } from '@/test/fakeCloud';
import { startVAWorkflow } from '@/test/vaWorkflow';
import { VAUserUnitChangeActions } from '../requests/userUnitChange';
import type { VANarrowband } from '../types';
import { type NarrowbandListRequest, VANarrowbandListActions as Actions } from './actions';
import { askForNarrowbandList } from './fetchList';
import { getGroupedNarrowBands, getSelectedNBDPIDGroupedNB, getSelectedNBDPIDGroupedNBList } from './grouping';

/**
 * The peak's frequency equals the dpid, so a test can tell from a group which of its bands gave
 * the peak.
 */
const band = (dpid: number, name: string, more: Partial<VANarrowband> = {}): VANarrowband => ({
  dpid,
  raw_dpid: dpid + 100,
  raw_dp_name: `Raw ${dpid}`,
  name,
  nb_type: 'narrowband',
  fmin: 10,
  fmax: 20,
  peak_amplitude: 1,
  frequency_at_peak_amp: dpid,
  ...more,
});
/**
 * The name is deliberately useless: the group is expected to be called 'TVE', which can come only
 * from the type.
 */
const energy = (dpid: number) => band(dpid, 'whatever', { nb_type: 'tve' });

/**
 * Reduces each group to its name and the dpids of each device. The outer list stays an array, so
 * comparing it also checks the order of the groups.
 */
const groupsOf = (bands: Record<string, VANarrowband[]>) =>
  getGroupedNarrowBands(bands).map(({ name, deviceNBDataMap }) => [
    name,
    Object.fromEntries(Object.entries(deviceNBDataMap).map(([device, { dpids }]) => [device, dpids])),
  ]);

it('groups the axes of all devices, the energy first', () => {
  // The energy comes last in each device's list, yet its group is expected first. bands(20) gives
  // the axes 20 and 21 and the energy 22.
  const bands = (first: number) => [band(first, 'Bearing, X'), band(first + 1, 'Bearing, Y'), energy(first + 2)];
  expect(groupsOf({ 12: bands(20), 7: bands(10) })).toEqual([
    ['TVE', { 7: [12], 12: [22] }],
    ['Bearing', { 7: [10, 11], 12: [20, 21] }],
  ]);
  // The ids are the positions 0 to 4. 'bearing' must come before 'Gear' in spite of its small
  // letter, and 'Gear, x' stays a group of its own because a small x isn't taken for an axis.
  const names = ['Misalignment', 'bearing', 'Looseness', 'Gear, x', 'Gear'].map((name, id) => band(id, name));
  expect(groupsOf({ 1: names }).map(([name]) => name)).toEqual([
    'bearing',
    'Gear',
    'Gear, x',
    'Looseness',
    'Misalignment',
  ]);
});

it('keeps the highest peak and the widest limits of a group', () => {
  // Bands 2 and 3 share the peak of 3, and the earlier one keeps it, hence the frequency 2. The
  // limits come from different bands: the lowest fmin is 5 and the highest fmax is 50.
  const [group] = getGroupedNarrowBands({
    1: [
      band(1, 'Gear, X', { peak_amplitude: 2 }),
      band(2, 'Gear, Y', { peak_amplitude: 3, fmin: 5 }),
      band(3, 'Gear, Z', { peak_amplitude: 3, fmax: 50 }),
    ],
  });
  expect(group).toMatchObject({ peak_amplitude: 3, frequency_at_peak_amp: 2, fmin: 5, fmax: 50 });
});

it('finds groups by a datapoint that links write as a text', () => {
  const groups = getGroupedNarrowBands({ 1: [band(1, 'A'), band(2, 'B'), band(3, 'C')] });
  expect(getSelectedNBDPIDGroupedNB(groups, '2')?.name).toBe('B');
  expect(getSelectedNBDPIDGroupedNB(groups, 9)).toBeUndefined();
  // The result follows the order of the groups, not that of the ids asked for.
  expect(getSelectedNBDPIDGroupedNBList(groups, ['3', '1']).map(({ name }) => name)).toEqual(['A', 'C']);
});

const start = () =>
  startVAWorkflow(function* watch() {
    // takeEvery cancels nothing, so when a later request replaces an earlier one, that is the work
    // of askForNarrowbandList and not of this watcher.
    yield* takeEvery('ask', ({ payload }: ReturnType<typeof request>) => askForNarrowbandList(payload));
  });

/**
 * Devices 1 and 2 share event 7, and each has its own id as its datapoint, so the two paths
 * differ.
 */
const request = (yAxisUnit: string, more: Partial<NarrowbandListRequest> = {}) => ({
  type: 'ask',
  payload: {
    slug: 'acme',
    deviceEventsWithUniqueDeviceID: [1, 2].map(id => ({ device_id: id, event_id: 7, dpids: [id], ts: 0 })),
    yAxisUnit,
    ...more,
  },
});
const path = (id: number) => `GET orgs/acme/devices/${id}/narrowbands?event_id=7&dpids=${id}` as const;

it('shows what some devices answer, and fails only when none does', async () => {
  fakeCloud.answers(path(1), { narrowbands: [band(1, 'Gear')] });
  fakeCloud.refuses(path(2), 400, 'Busy');
  const { flow, state } = start();
  flow.send(request('G'));
  await flow.pass(3000);
  await flow.actions();
  expect(state().vaNarrowbandList).toMatchObject({ status: 'SUCCESS', narrowbandYAxisUnit: 'G' });
  // Now both devices refuse. The groups of the first request must outlast the failure, and the
  // trendline's state must stay untouched because the error is asked to be non-blocking.
  fakeCloud.refuses(path(1), 400, 'Busy');
  flow.send(request('mm', { showNonBlockingError: true }));
  await flow.pass(3000);
  const told = await flow.actions();
  expect(told).toContainEqual(Actions.fetchVANarrowbandListFailure('Narrowbands fetching failed', 'Busy'));
  expect(state().vaNarrowbandList).toMatchObject({ status: 'ERROR', groupedNarrowbands: [{ name: 'Gear' }] });
  expect(state().vaMasterController.trendlineState.status).toBe('INIT');
});

it('lists nothing of sensors that are no longer chosen', async () => {
  // Answers after 500 ms, which leaves time to reset the list while both requests are still open.
  const late = () => new Promise(resolve => setTimeout(() => resolve({ narrowbands: [band(1, 'Gear')] }), 500));
  fakeCloud.answers(path(1), late);
  fakeCloud.answers(path(2), late);
  const { flow, state } = start();
  flow.send(request('G'));
  await flow.pass(100);
  flow.send(Actions.resetVANarrowbandList());
  // At 600 ms both answers are due, but the reset at 100 ms must have the last word.
  await flow.pass(500);
  await flow.actions();
  expect(state().vaNarrowbandList).toMatchObject({ status: 'INIT', groupedNarrowbands: [] });
});

it('comes in the unit that the cloud has taken over meanwhile', async () => {
  let peak_amplitude = 1;
  const late = () => {
    // The peak is read when the request arrives, not when it is answered. An answer to the first
    // request therefore carries 1, even if it comes after the change to 25.
    const narrowbands = [band(1, 'Gear', { peak_amplitude })];
    return new Promise(resolve => setTimeout(() => resolve({ narrowbands }), 500));
  };
  fakeCloud.answers(path(1), late);
  fakeCloud.answers(path(2), { narrowbands: [] });
  const { flow, state } = start();
  flow.send(request('G'));
  await flow.pass(300);
  flow.send(VAUserUnitChangeActions.vaUserUnitChange({ slug: 'acme', userUnit: 'mm' }));
  await flow.pass(300);
  // The first answer falls due at 500 ms, while the unit is still changing. The change succeeds at
  // 600 ms, and only a request made after that can bring 25.
  peak_amplitude = 25;
  flow.send(VAUserUnitChangeActions.vaserUnitChangeSuccess());
  await flow.pass(500);
  await flow.actions();
  expect(state().vaNarrowbandList).toMatchObject({
    narrowbandYAxisUnit: 'mm',
    groupedNarrowbands: [{ peak_amplitude: 25 }],
  });
});

it('sends only the last of several quick requests', async () => {
  fakeCloud.answers(path(1), { narrowbands: [band(1, 'Gear')] });
  fakeCloud.answers(path(2), { narrowbands: [] });
  const { flow, state } = start();
  flow.send(request('G', { isDebounced: true }));
  await flow.pass(200);
  flow.send(request('mm', { isDebounced: true }));
  await flow.pass(250);
  await flow.actions();
  // Two paths are one request for each of the two devices. Had the first ask gone out as well,
  // there would be four.
  expect(fakeCloud.requests().filter(({ path: asked }) => asked.includes('narrowbands'))).toHaveLength(2);
  expect(state().vaNarrowbandList.narrowbandYAxisUnit).toBe('mm');
});
