/*
 * Tests the controller in three steps. Plain reducer calls show how chosen and applied settings
 * change; small watchers made with `watchApplies` show the order in which an apply is judged and
 * what it cancels; whole starts run the real saga. The saga tests share one pattern: send an
 * action, wait for `flow.actions()`, then compare the types that were dispatched or the state.
 * What is read from `flow.actions()` covers the time since the last reading, so each wait also
 * clears the list for the next check.
 */
import { delay, fork, put } from 'typed-redux-saga';
import { keyValue } from '@/core/phone/keyValue';
import { fakeCloud } from '@/test/fakeCloud';
import { startVAWorkflow, typesOf } from '@/test/vaWorkflow';
import { VASensorListActions } from '../sensors/actions';
import type { VASettingKey, VASettings } from '../types';
import { VASource } from '../vaSource';
import { VAMasterControllerActions as Actions } from './actions';
import { watchApplies } from './applyWatcher';
import { watchVAMasterControllerSaga } from './masterController';
import { initialVAMasterControllerState, vaMasterControllerReducer } from './reducer';

/**
 * Starts from the initial state each time, so no test sees the settings of another.
 */
const reduced = (...actions: { type: string }[]) =>
  actions.reduce(vaMasterControllerReducer, initialVAMasterControllerState);

const event = { eventID: 1, deviceID: 2, nbDPID: 3, speedHz: 30 };
const sensor = { deviceID: 1, deviceName: 'Pump', name: 'Axial', dpids: [], isSelected: true };

describe('chosen and applied settings', () => {
  // Each row gives the speed before, the one set and the one kept. A change from 29.99996 to
  // 30.00004, by 0.00008, is ignored and the old value stays; from 29.99994 it is 0.0001 and
  // counts. No speed at all is replaced even by 0.
  it.each([
    [null, 0, 0],
    [29.99996, 30.00004, 29.99996],
    [29.99994, 30.00004, 30.00004],
    [29.9, 30, 30],
  ])('a speed of %p that is set to %p becomes %p', (before, after, expected) => {
    const state = reduced(
      Actions.modifyVASetting('selectedEvent', { ...event, speedHz: before }),
      Actions.modifyVASetting('selectedEvent', { ...event, speedHz: after }),
    );
    expect(state.qSettings.selectedEvent.speedHz).toBe(expected);
  });

  it('other sensors start afresh, but keep the window; the same ones change nothing', () => {
    const dateTimeRange = { startTS: 1, endTS: 2 };
    const before = reduced(
      Actions.vaMasterControllerInitDone(),
      Actions.modifyVASetting('dateTimeRange', dateTimeRange),
      Actions.modifyVASetting('yAxisUnit', 'G'),
      Actions.vaSettingApplied(['yAxisUnit']),
      Actions.updateODRList([3200]),
    );
    // The forced reset takes the status from SUCCESS back to INIT, empties the ODR list and clears
    // the unit in both the chosen and the applied settings. Of what was set before, the date range
    // remains.
    const after = vaMasterControllerReducer(before, Actions.modifyVASetting('selectedSensors', [sensor], true));
    expect(after).toMatchObject({ status: 'INIT', odrList: [], appliedSettings: { yAxisUnit: null } });
    expect(after.qSettings).toMatchObject({ dateTimeRange, yAxisUnit: null, selectedSensors: [sensor] });
    // A copy with equal fields: sensors are compared by content, not by identity.
    const same = Actions.modifyVASetting('selectedSensors', [{ ...sensor }], true);
    // The status is set by hand, because another reset would show as INIT.
    expect(vaMasterControllerReducer({ ...after, status: 'SUCCESS' }, same).status).toBe('SUCCESS');
    // Without force the sensors change, but the unit and the status stay.
    expect(
      vaMasterControllerReducer(before, Actions.modifyVASetting('selectedSensors', [sensor], false)),
    ).toMatchObject({ status: 'SUCCESS', qSettings: { yAxisUnit: 'G' } });
  });

  it('start afresh for the same sensors when their chart has failed', () => {
    const choice = Actions.modifyVASetting('selectedSensors', [sensor], true);
    // Choosing the same sensors again normally changes nothing, but after the error it must work
    // as a retry. The applied sensors are emptied, so the next apply finds a difference and loads
    // again.
    const failed = reduced(
      choice,
      Actions.vaSettingApplied(['selectedSensors']),
      Actions.trendlineChartDataError('No'),
    );
    expect(vaMasterControllerReducer(failed, choice)).toMatchObject({
      trendlineState: { status: 'INIT' },
      qSettings: { selectedSensors: [sensor] },
      appliedSettings: { selectedSensors: [] },
    });
  });

  it('take single settings from each other', () => {
    const applied = reduced(Actions.modifyVASetting('yAxisUnit', 'G'), Actions.vaSettingApplied(['yAxisUnit']));
    const changed = [Actions.modifyVASetting('yAxisUnit', 'mm'), Actions.modifyVASetting('selectedODR', 100)].reduce(
      vaMasterControllerReducer,
      applied,
    );
    // Goes back to the applied 'G' for the named key alone; the ODR of 100, chosen but not
    // applied, stays.
    const reverted = vaMasterControllerReducer(changed, Actions.vaSettingRevertModify(['yAxisUnit']));
    expect(reverted.qSettings).toMatchObject({ yAxisUnit: 'G', selectedODR: 100 });
  });
});

it('lets every watcher judge an apply before the first handler marks it', async () => {
  const mark = (name: string, ...keys: VASettingKey[]) =>
    watchApplies({
      name,
      keys,
      // Marks its keys as applied straight away. If the second watcher compared after that, the
      // date range would look unchanged to it and its handler would not run.
      *handler({ changedKeys }) {
        yield* put(Actions.vaSettingApplied(keys));
        yield* put({ type: `${name}: ${changedKeys.join()}` });
      },
    });
  const { flow, change, apply } = startVAWorkflow(function* watch() {
    yield* fork(() => mark('first', 'dateTimeRange', 'selectedSensors'));
    yield* fork(() => mark('second', 'dateTimeRange'));
  });
  change({ dateTimeRange: { startTS: 1, endTS: 2 } });
  apply();
  // Both marks come before either report, and both watchers name the date range: each had compared
  // before any handler dispatched.
  expect(typesOf(await flow.actions())).toEqual([
    'VA_SETTING_APPLIED',
    'VA_SETTING_APPLIED',
    'first: dateTimeRange',
    'second: dateTimeRange',
  ]);
  // Chosen and applied settings are equal now, so no handler starts.
  apply();
  expect(await flow.actions()).toEqual([]);
  change({ selectedSensors: [sensor] });
  apply();
  // The second watcher doesn't list the sensors among its keys and stays quiet.
  expect(typesOf(await flow.actions())).toEqual(['VA_SETTING_APPLIED', 'first: selectedSensors']);
});

it('draws nothing that was still loading for other sensors', async () => {
  const { flow, state, change, apply } = startVAWorkflow(function* watch() {
    yield* watchApplies({
      name: 'slow',
      keys: ['selectedTraces'],
      *handler() {
        yield* delay(1000);
        yield* put(Actions.traceDataUpdated([]));
      },
    });
  });
  change({ selectedTraces: [sensor] });
  apply();
  // Stops halfway through the handler's delay of 1000 ms.
  await flow.pass(500);
  flow.send(Actions.modifyVASetting('selectedSensors', [sensor], true));
  // The sensors are not among this watcher's keys, yet the apply must cancel the running handler.
  // The next wait of 1000 ms is longer than the 500 ms it had left, so its data would show up if
  // it were still alive.
  apply();
  await flow.pass(1000);
  expect([await flow.actions(), state().vaMasterController.traceDataState.status]).toEqual([[], 'INIT']);
});

describe('a start', () => {
  const device = { id: 1, name: 'Pump', fq_dg_path: '' };
  const lists = ['GET_SELECT_SENSOR_LIST_PROGRESS', 'SELECT_ADD_TRACE_PROGRESS'];
  const dayMs = 86_400_000;

  // Columns are the source, the lists it asks for, the length of its date range in days and its
  // unit. The test mode asks for no list, and only the waterfall begins with a unit.
  it.each([
    [VASource.CLOUD_ONLY, lists, 90, null],
    [VASource.LIVE_KORVI_TEST_MODE, [], 90, null],
    [VASource.ORBIT_PLOT, lists.slice(0, 1), 30, null],
    [VASource.WATERFALL_CHART, lists.slice(0, 1), 10, 'inches/second'],
  ])('of source %p asks for %j and shows %p days in %p', async (source, expected, days, yAxisUnit) => {
    const { flow, state } = startVAWorkflow(watchVAMasterControllerSaga);
    flow.send(Actions.initVAMasterController(source, 'acme', [device])!);
    // Initial settings are left out of the comparison; what remains is the requests, with the end
    // of the start as the last action.
    const asked = typesOf(await flow.actions()).filter(type => type !== 'VA_SET_INITIAL_SETTING');
    expect(asked).toEqual([...expected, 'VA_MASTER_CONTROLLER_INIT_DONE']);
    const { qSettings, appliedSettings } = state().vaMasterController;
    // The very same object, not just an equal one: right after a start nothing waits to be
    // applied.
    expect(appliedSettings).toBe(qSettings);
    expect(qSettings.yAxisUnit).toBe(yAxisUnit);
    // Exact to the millisecond: 10 days are 864,000,000.
    expect(qSettings.dateTimeRange.endTS - qSettings.dateTimeRange.startTS).toBe(days * dayMs);
  });

  it('takes the units used last from the phone, and none of the analysis before', async () => {
    // The stored 'Order' must come back as 'Orders', the spelling that `frequencyUnits` knows.
    await keyValue.setItem('LAST_SET_VA_FREQ_UNIT', 'Order');
    await keyValue.setItem('LAST_SET_WATERFALL_Y_AXIS_UNIT', 'G');
    const { flow, state, change } = startVAWorkflow(watchVAMasterControllerSaga);
    const begin = async (source: VASource): Promise<VASettings> => {
      flow.send(Actions.resetVAMasterController());
      flow.send(Actions.initVAMasterController(source, 'acme', [device])!);
      await flow.actions();
      return state().vaMasterController.qSettings;
    };
    expect(await begin(VASource.WATERFALL_CHART)).toMatchObject({ frequencyUnit: 'Orders', yAxisUnit: 'G' });
    change({ valueType: 'RMS' });
    // The value type chosen before the reset is found again, while the waterfall's 'G' doesn't
    // reach a source that starts without a unit.
    expect(await begin(VASource.CLOUD_ONLY)).toMatchObject({ yAxisUnit: null, valueType: 'RMS' });
    await keyValue.multiRemove(['LAST_SET_VA_FREQ_UNIT', 'LAST_SET_VA_VALUE_TYPE']);
    // With the stored entries gone the defaults return, so the earlier values came from the phone
    // and did not linger in the state.
    expect(await begin(VASource.CLOUD_ONLY)).toMatchObject({ frequencyUnit: 'CPM', valueType: 'Peak' });
  });

  it('loads again what the start before had only begun to load', async () => {
    // This promise never settles, so the trendline stays in PROGRESS until the second start.
    fakeCloud.answers('POST orgs/acme/device_events', () => new Promise(() => undefined));
    const { flow, state, change, apply } = startVAWorkflow(watchVAMasterControllerSaga);
    const begin = () => flow.send(Actions.initVAMasterController(VASource.CLOUD_ONLY, 'acme', [device])!);
    begin();
    await flow.actions();
    change({ selectedSensors: [sensor], yAxisUnit: 'G' });
    apply();
    await flow.actions();
    expect(state().vaMasterController.trendlineState.status).toBe('PROGRESS');
    // Starts again without a reset. The events must be requested once more, although the state
    // says that they are loading.
    begin();
    expect(typesOf(await flow.actions())).toContain('FETCH_VA_DEVICE_EVENTS_PROGRESS');
  });

  it('takes over nothing of another organisation', async () => {
    const { flow, state, change } = startVAWorkflow(watchVAMasterControllerSaga);
    const begin = (slug: string) => flow.send(Actions.initVAMasterController(VASource.CLOUD_ONLY, slug, [device])!);
    begin('acme');
    await flow.actions();
    flow.send(VASensorListActions._getSelectSensorListReady([{ ...sensor, sensorList: [sensor] }]));
    // The choice is held twice, by the sensor list and by the controller, so the test fills both
    // and checks both.
    flow.send(VASensorListActions.toggleMultiSensorsSelect(1, [sensor], true));
    change({ selectedSensors: [sensor] });
    // The same slug keeps both choices; a different one, below, must empty both.
    begin('acme');
    await flow.actions();
    const chosen = () => [state().sensorList.selectedSensors, state().vaMasterController.qSettings.selectedSensors];
    expect(chosen()).toEqual([[sensor], [sensor]]);
    begin('beta');
    await flow.actions();
    expect(chosen()).toEqual([[], []]);
  });

  // Each row lacks something its source needs: the slug is empty, the devices are missing, or both
  // are.
  it.each([
    [VASource.CLOUD_ONLY, '', [device]],
    [VASource.WATERFALL_CHART, 'acme', undefined],
    [VASource.LIVE_PROVISIONED_KORVI_OFFLINE_MODE, undefined, undefined],
  ])('of source %p is refused with slug %j and devices %j', (source, slug, devices) => {
    expect(Actions.initVAMasterController(source, slug, devices)).toBeUndefined();
  });
});
