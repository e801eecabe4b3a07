/*
 * Runs the settings sagas against a fake cloud and a clock that the tests move on, and checks the
 * store, the actions and the requests that result. Most cases start an analysis with G as the unit
 * of the user, change settings and let enough time pass for the delayed sending. Answers of the
 * fake cloud can be replaced halfway, which is how a late or refused request is staged. The last
 * cases cover how errors reach the charts and how a narrowband is worded.
 */
import { cancel, fork } from 'typed-redux-saga';
import { keyValue } from '@/core/phone/keyValue';
import { fakeCloud } from '@/test/fakeCloud';
import { startVAWorkflow } from '@/test/vaWorkflow';
import { startVAMasterController, VAMasterControllerActions } from '../controller/actions';
import { handleErrorAndWarning, type VAErrorReport } from '../controller/errorPresenter';
import { VAUserUnitActions } from '../requests/userUnits';
import { VAAddTracetActions } from '../traces/actions';
import { VASource } from '../vaSource';
import { watchVAModifySettingsAction } from './modifyWatcher';
import { narrowbandTexts } from './narrowbandTexts';
import { setYAxisUnitAndHandleResponse } from './yAxisUnit';

/**
 * The organisation in this path has to match the default slug of start, or the prepared answers
 * wouldn't fit the requests.
 */
const unitChange = 'PUT orgs/acme/users/units';
const deviceEvents = [{ event_id: 1, device_id: 2, dpids: [3], ts: 0 }];

/**
 * The order counts: the source is set first, as it decides where units are kept, and then the
 * cloud reports G. A test that chooses G therefore changes nothing, while mm is a real change.
 */
const start = (vaSource: VASource, slug = 'acme') => {
  const va = startVAWorkflow(() => watchVAModifySettingsAction(slug));
  va.flow.send(startVAMasterController({ vaSource }));
  va.flow.send(VAUserUnitActions.getVAUserUnitSuccess({ units: ['G', 'mm'], user_unit: 'G' }));
  return va;
};

const changes = () => fakeCloud.requests().map(({ body }) => body);

// G is already the stored unit, but mm is on its way when G is chosen after 100 ms. The watcher
// compares with changingTo first, so G counts as a change and is sent. The PUT of mm never leaves,
// as G replaces it during the delay.
it('keeps a new unit in the cloud, and of several quick ones the last', async () => {
  fakeCloud.answers(unitChange, {});
  const { flow, state, change } = start(VASource.CLOUD_ONLY);
  change({ deviceEvents, yAxisUnit: 'mm' });
  await flow.pass(100);
  change({ yAxisUnit: 'G' });
  await flow.pass(300);
  expect(changes()).toEqual([{ user_unit: 'G' }]);
  // Two choices, but one request for the list: the saga of mm ends without success, and leaveUnit
  // does nothing because the chosen unit is no longer mm.
  const lists = (await flow.actions()).filter(({ type }) => type.endsWith('VA_NARROWBAND_LIST_PROGRESS'));
  expect(lists).toMatchObject([{ payload: { yAxisUnit: 'G', isDebounced: true, showNonBlockingError: true } }]);
  expect(state().userUnits).toMatchObject({ currentSetUnit: 'G' });
});

// The cloud takes mm and then refuses inches/second, so the field must return to mm, not to the G
// of the start. Going back is itself a modifyVASetting, but sends nothing, since mm is the stored
// unit by then. A trendline still at INIT shows that no chart was loaded anew or given the error.
it('goes back from a refused unit to the one that the cloud holds, and leaves the charts alone', async () => {
  fakeCloud.answers(unitChange, {});
  const { flow, state, change } = start(VASource.CLOUD_ONLY);
  flow.send(VAMasterControllerActions.vaSettingApplied(['yAxisUnit']));
  change({ yAxisUnit: 'mm' });
  await flow.pass(300);
  fakeCloud.refuses(unitChange, 400, 'No');
  change({ yAxisUnit: 'inches/second' });
  await flow.pass(300);
  await flow.actions();
  expect(state().vaMasterController).toMatchObject({
    qSettings: { yAxisUnit: 'mm' },
    trendlineState: { status: 'INIT' },
  });
});

// settledUnit waits as long as changingTo is set. If a cancelled sender left it behind, no success
// or failure would follow, and whoever asks for data in the unit of the user would wait forever.
it('lets no chart wait for a unit whose sender was ended, as by leaving a link', async () => {
  const { flow, state } = startVAWorkflow(function* leave() {
    const link = yield* fork(setYAxisUnitAndHandleResponse, 'acme', 'mm');
    yield* cancel(link);
  });
  await flow.actions();
  expect(state().userUnits.changingTo).toBeUndefined();
});

// The PUT of mm is answered after 1000 ms, and the next choice comes at 500 ms, while it is still
// open. That second unit is refused, so the right one to return to is mm, although the analysis
// began with G.
it('learns from a refusal that the choice before it had reached the cloud', async () => {
  const late = () => new Promise(resolve => setTimeout(() => resolve({}), 1000));
  fakeCloud.answers(unitChange, late);
  fakeCloud.answers('GET orgs/acme/users/units', { units: ['G', 'mm'], user_unit: 'mm' });
  const { flow, state, change } = start(VASource.CLOUD_ONLY);
  change({ yAxisUnit: 'mm' });
  await flow.pass(500);
  fakeCloud.refuses(unitChange, 400, 'No');
  change({ yAxisUnit: 'inches/second' });
  await flow.pass(1000);
  await flow.actions();
  expect(state().vaMasterController.qSettings.yAxisUnit).toBe('mm');
});

// The first PUT takes 2000 ms and the second only 10. Sent side by side, inches/second would be
// stored first and then overwritten by mm; sent in turn, it stays the last.
it('sends a unit only after the one before it has arrived, so that the cloud keeps the last', async () => {
  let kept = '';
  // Writes kept only when the wait is over, so it holds whichever request finished last, not
  // whichever was sent last.
  const keep = (unit: string, waitMs: number) => () =>
    new Promise(resolve => setTimeout(() => resolve((kept = unit)), waitMs));
  fakeCloud.answers(unitChange, keep('mm', 2000));
  const { flow, state, change } = start(VASource.CLOUD_ONLY);
  change({ yAxisUnit: 'mm' });
  await flow.pass(500);
  fakeCloud.answers(unitChange, keep('inches/second', 10));
  change({ yAxisUnit: 'inches/second' });
  await flow.pass(3000);
  await flow.actions();
  expect([kept, state().userUnits.currentSetUnit]).toEqual(['inches/second', 'inches/second']);
});

// Each row fails a different condition for sending: G equals the stored unit, an orbit plot and an
// offline reading don't keep their unit in the cloud, and the third has an empty slug.
it.each([
  ['the unit that an analysis begins with', VASource.CLOUD_ONLY, 'acme', 'G'],
  ['the unit of an orbit plot', VASource.ORBIT_PLOT, 'acme', 'mm'],
  ['a unit without an organisation', VASource.LIVE_UNPROVISIONED_KORVI, '', 'mm'],
  ['the unit of a reading without network', VASource.LIVE_PROVISIONED_KORVI_OFFLINE_MODE, 'acme', 'mm'],
])('does not send %s', async (_, source, slug, yAxisUnit) => {
  const { flow, change } = start(source, slug);
  change({ yAxisUnit });
  await flow.pass(300);
  // No actions either: the unit isn't written to the initial settings, as it would be if the phone
  // kept it.
  expect([await flow.actions(), changes()]).toEqual([[], []]);
});

it('remembers units on the phone', async () => {
  const { flow, change } = start(VASource.WATERFALL_CHART);
  change({ yAxisUnit: 'G', frequencyUnit: 'Hz', valueType: 'RMS' });
  await flow.actions();
  // Spelled out instead of imported, so that the test fails if a key changes and the units that
  // phones have already stored would no longer be found.
  const keys = ['LAST_SET_WATERFALL_Y_AXIS_UNIT', 'LAST_SET_VA_FREQ_UNIT', 'LAST_SET_VA_VALUE_TYPE'];
  expect(await Promise.all(keys.map(key => keyValue.getItem(key)))).toEqual(['G', 'Hz', 'RMS']);
});

// Choosing a sensor starts again from the initial settings. The units survive only because the
// watcher copies each choice there, so the actions must have run before the sensor changes.
it('keeps units that were chosen for one sensor when another is chosen', async () => {
  const { flow, state, change } = start(VASource.CLOUD_ONLY);
  change({ frequencyUnit: 'Orders', valueType: 'RMS' });
  await flow.actions();
  const sensor = { deviceID: 1, deviceName: '', name: 'Axial', dpids: [], isSelected: true };
  flow.send(VAMasterControllerActions.modifyVASetting('selectedSensors', [sensor], true));
  expect(state().vaMasterController).toMatchObject({
    qSettings: { frequencyUnit: 'Orders', valueType: 'RMS' },
    appliedSettings: { frequencyUnit: 'Orders', valueType: 'RMS' },
  });
});

// The y axis unit is copied to the initial settings only where the phone keeps it, hence a case of
// its own with a waterfall.
it('keeps the unit of a waterfall when another sensor is chosen', async () => {
  const { flow, state, change } = start(VASource.WATERFALL_CHART);
  change({ yAxisUnit: 'G' });
  await flow.actions();
  const sensor = { deviceID: 1, deviceName: '', name: 'Axial', dpids: [], isSelected: true };
  flow.send(VAMasterControllerActions.modifyVASetting('selectedSensors', [sensor], true));
  expect(state().vaMasterController.qSettings.yAxisUnit).toBe('G');
});

// Choosing sensor 1 again keeps its one trace; choosing sensor 2 empties the list.
it('forgets the traces of other sensors, but not with the same ones', async () => {
  const sensor = (deviceID: number) => ({ deviceID, deviceName: '', name: 'Axial', dpids: [], isSelected: true });
  const { flow, state, change } = start(VASource.CLOUD_ONLY);
  const next = (deviceID: number) =>
    flow.send(VAMasterControllerActions.modifyVASetting('selectedSensors', [sensor(deviceID)], true));
  next(1);
  flow.send(VAAddTracetActions.toggleTraceSensorsSelect(1, [sensor(1)], true));
  // Copies the ticks into the settings, as the effect in AddTraceCustomComponent does on screen.
  change({ selectedTraces: state().addTraceList._selectedAddTrace });
  next(1);
  expect(state().addTraceList._selectedAddTrace).toHaveLength(1);
  next(2);
  await flow.actions();
  expect(state().addTraceList._selectedAddTrace).toEqual([]);
});

const report = (more: Partial<VAErrorReport>): VAErrorReport => ({
  title: 'Title',
  message: 'Why',
  errorType: 'non_blocking',
  displayType: 'chart_only',
  ...more,
});

// Each row has the report, the error text expected on each chart, and the number of announcements.
// A toast or a dialog gives one, chart_only none. A global error reaches all four charts, yet only
// the waterfall repeats the message.
it.each([
  [report({}), {}, 0],
  [
    report({ errorType: 'global', displayType: 'toast' }),
    {
      trendlineState: 'No data to display',
      eventDataState: 'No data available.',
      waterfallDataState: 'Why',
      orbitPlotDataState: 'No data available.',
    },
    1,
  ],
  [report({ errorType: 'trendline' }), { trendlineState: 'Why' }, 0],
  [report({ errorType: 'event_data', displayType: 'dialog' }), { eventDataState: 'Why' }, 1],
  // A lost connection gives no reason, and a chart without a text would look as if it went on loading.
  [report({ errorType: 'waterfall', message: '' }), { waterfallDataState: 'Title' }, 0],
])('tells of %j by %j', async (told, errors, announcements) => {
  const { flow, state, change } = startVAWorkflow(function* tell() {
    yield* handleErrorAndWarning(told);
  });
  change({});
  const actions = await flow.actions();
  expect(actions.filter(({ type }) => type.startsWith('FRAMEWORK/'))).toHaveLength(announcements);
  const { vaMasterController } = state();
  const charts = ['trendlineState', 'eventDataState', 'waterfallDataState', 'orbitPlotDataState'] as const;
  // Collects just the charts that have an error, so the comparison also fails when a chart that
  // isn't concerned gets one.
  const shown = charts.flatMap(chart =>
    vaMasterController[chart].error ? [[chart, vaMasterController[chart].error]] : [],
  );
  expect(Object.fromEntries(shown)).toEqual(errors);
});

// Worked with a speed of 25 Hz: a peak at 50 Hz is 2 orders, and 10 to 100 Hz is 600 to 6000 CPM.
// An amplitude of 2 Peak is 4 Peak-to-Peak.
it.each([
  ['selectedNarrowband', 'Hz', 'Peak', ['Peak Freq: 50.00', 'Peak Amp: 2.0000']],
  ['selectedNarrowband', 'Orders', 'Peak-to-Peak', ['Peak Freq: 2.00', 'Peak Amp: 4.0000']],
  ['selectedMarkNarrowbands', 'CPM', 'Peak', ['Min Freq: 600.00', 'Max Freq: 6000.00']],
] as const)('a band in the sheet of %s reads in %s and %s', (key, frequencyUnit, valueType, texts) => {
  const band = { name: 'Gear', nb_type: 'narrowband', fmin: 10, fmax: 100, deviceNBDataMap: {} };
  const peak = { peak_amplitude: 2, frequency_at_peak_amp: 50 };
  expect(narrowbandTexts({ ...band, ...peak }, key, { frequencyUnit, valueType, speedHz: 25 })).toEqual(texts);
});
