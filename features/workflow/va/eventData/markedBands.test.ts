/*
 * Checks where marked narrowbands lie on the event chart while events, sensors and speeds change.
 * The workflow starts with a mark at 80 Hz, while the faked cloud has the same band elsewhere at
 * each event, so a position tells which event it was taken from. Each test picks events through
 * show and compares the spectrum and band ranges that shown returns. Time is passed in steps, so
 * that late and failed answers can be told from those in time.
 */
import { cancel, fork, take } from 'typed-redux-saga';
import { newsMissed } from '@/core/channels/missedNews';
import { reloading } from '@/core/reducer';
import { fakeCloud } from '@/test/fakeCloud';
import { toastTexts } from '@/test/toasts';
import { startVAWorkflow } from '@/test/vaWorkflow';
import { getMarkedNBPlotData } from '../charts/eventChartMessage';
import { VAMasterControllerActions } from '../controller/actions';
import { settingsDrawnAtOnce } from '../controller/settingRules';
import { getGroupedNarrowBands } from '../narrowbands/grouping';
import { VAChangeSpeedActions } from '../requests/changeSpeed';
import type { VANarrowband } from '../types';
import { watchLatestVAApplyEventDataSettingsAction } from './cloudWatcher';

/**
 * Every band is 5 Hz wide: one from 50 reaches to 55.
 */
const band = (name: string, fmin: number): VANarrowband => ({
  dpid: 50,
  raw_dpid: 11,
  raw_dp_name: 'Axial 3200',
  name,
  nb_type: 'narrowband',
  fmin,
  fmax: fmin + 5,
  peak_amplitude: 1,
  frequency_at_peak_amp: fmin,
});
/**
 * Asks for datapoint 11 on device 1 and 21 on device 2, the same ids that show puts into the
 * device events.
 */
const bandsAt = (event: number, device = 1) =>
  `GET orgs/acme/devices/${device}/narrowbands?event_id=${event}&dpids=${device}1` as const;
/**
 * Returns a function, so the wait begins when the cloud is asked and not when the answer is
 * registered.
 */
const after = (ms: number, answer: object) => () => new Promise(resolve => setTimeout(() => resolve(answer), ms));

/**
 * The machine ran at another speed during each event. "BPFO" is marked where the list of narrowbands has it: at the
 * newest one, from 80 Hz.
 */
const start = () => {
  // BPFO begins at ten times the event's number, at 50 or 60 Hz, and the spectrum's first point
  // lies at the number itself. One look at the chart thus tells both events apart.
  for (const event of [5, 6]) {
    fakeCloud.answers(bandsAt(event), { narrowbands: [band('BPFO, X', 10 * event), band('Gear, X', 1)] });
    fakeCloud.answers(`GET orgs/acme/devices/1/event_data?event_id=${event}&dpids=11`, {
      event_data: { 11: { data: [[event, 1]], raw_dp_name: 'Axial 3200' } },
    });
  }
  const { flow, state, change, apply } = startVAWorkflow(function* watch() {
    while (true) {
      const watcher = yield* fork(watchLatestVAApplyEventDataSettingsAction, 'acme');
      // Lets a test end the watcher and begin a new one while the state lives on.
      yield* take('start again');
      yield* cancel(watcher);
    }
  });
  const dpids = [{ id: 11, name: 'Axial 3200', odr: 3200 }];
  change({
    selectedSensors: [{ deviceID: 1, deviceName: 'Pump', name: 'Axial', dpids, isSelected: true }],
    selectedODR: 3200,
  });
  // Marks the settings as already drawn before applying them, so what the watcher does next can't
  // depend on seeing them as changed.
  const closeDrawer = () => {
    flow.send(VAMasterControllerActions.vaSettingApplied(settingsDrawnAtOnce));
    apply();
  };
  change({ selectedMarkNarrowbands: getGroupedNarrowBands({ 1: [band('BPFO, X', 80)] }) });
  closeDrawer();
  // Picks an event of device 1; the others only appear in the cloud's answer. The 200 ms are
  // enough for answers without a delay but not for those held back for longer.
  const show = async (eventID: number, others: [device: number, event: number][] = []) => {
    const events = [[1, eventID] as const, ...others].map(([device_id, event_id]) => ({
      device_id,
      event_id,
      dpids: [device_id * 10 + 1],
      ts: 0,
    }));
    fakeCloud.answers('POST orgs/acme/device_events', { events });
    change({ selectedEvent: { eventID, deviceID: 1, nbDPID: 9, speedHz: 25 } });
    apply();
    await flow.pass(200);
  };
  /** Which event's spectrum is on the screen, and where its marked bands lie. */
  const shown = () => {
    const { vaMasterController } = state();
    const [firstPoint] = vaMasterController.eventDataState.chartData?.plotDataArray[0] ?? [];
    return [firstPoint?.[0], getMarkedNBPlotData(vaMasterController).map(({ frequencyRange }) => frequencyRange)];
  };
  return { flow, state, change, closeDrawer, show, shown };
};

describe('a marked band', () => {
  it('lies where it lay at the event shown, however fast events change', async () => {
    const { flow, closeDrawer, show, shown } = start();
    await show(5);
    expect(shown()).toEqual([5, [[50, 55]]]);
    // The bands of event 6 take a second, while its spectrum comes at once.
    fakeCloud.answers(bandsAt(6), after(1000, { narrowbands: [band('BPFO, X', 60)] }));
    await show(6);
    // Until they arrive no band is shown. The one from event 5 would lie at the wrong frequency.
    expect(shown()).toEqual([6, []]);
    await show(5);
    expect(shown()).toEqual([5, [[50, 55]]]);
    // The answer for event 6 arrives within this time, but event 5 is on the screen again and its
    // bands have to stay.
    await flow.pass(2000);
    expect(shown()).toEqual([5, [[50, 55]]]);
    fakeCloud.requests();
    closeDrawer();
    await flow.pass(2000);
    // The bands of event 5 are known already, so closing the drawer asks for nothing.
    expect(fakeCloud.requests()).toEqual([]);
    await flow.actions();
  });

  it('is gone while an event has none, and back at the next one', async () => {
    const { flow, show, shown } = start();
    // Only the band that isn't marked exists at event 6. The mark has to survive this, or it
    // couldn't come back at event 5.
    fakeCloud.answers(bandsAt(6), { narrowbands: [band('Gear, X', 1)] });
    await show(6);
    expect(shown()).toEqual([6, []]);
    await show(5);
    expect(shown()).toEqual([5, [[50, 55]]]);
    await flow.actions();
  });

  it('comes by itself after a failure, of which the user hears once', async () => {
    const { flow, show, shown } = start();
    await show(5);
    await flow.actions();
    fakeCloud.refuses(bandsAt(6), 503);
    await show(6);
    await flow.pass(30_000);
    // Another chart tries again.
    flow.send(reloading(VAMasterControllerActions.applyVASettings()));
    await flow.pass(30_000);
    // Covers both waits and the other chart's new attempt: a single toast for all of them.
    expect(toastTexts(await flow.actions())).toHaveLength(1);
    expect(shown()).toEqual([6, []]);
    fakeCloud.answers(bandsAt(6), { narrowbands: [band('BPFO, X', 60)] });
    flow.send(newsMissed());
    await flow.pass(100);
    await flow.actions();
    expect(shown()).toEqual([6, [[60, 65]]]);
  });

  it('also comes when the analysis is started again meanwhile', async () => {
    const { flow, show, shown } = start();
    fakeCloud.answers(bandsAt(6), after(1000, { narrowbands: [band('BPFO, X', 60)] }));
    await show(6);
    // The bands are still on their way when the watcher that asked for them is cancelled. The new
    // one has to see that they get onto the chart.
    flow.send({ type: 'start again' });
    flow.send(VAMasterControllerActions.vaMasterControllerInitDone());
    await flow.pass(1000);
    expect(shown()).toEqual([6, [[60, 65]]]);
    await flow.actions();
  });

  it('also comes after the same sensors were chosen again', async () => {
    const { flow, state, change, closeDrawer, show, shown } = start();
    const { selectedSensors, selectedMarkNarrowbands } = state().vaMasterController.qSettings;
    change({ selectedMarkNarrowbands: [] });
    await show(5);
    // A new array with the same sensors: equal in content, but not the same object. The bands must
    // not be lost over that.
    flow.send(VAMasterControllerActions.modifyVASetting('selectedSensors', [...selectedSensors], true));
    change({ selectedMarkNarrowbands });
    closeDrawer();
    await flow.pass(200);
    expect(shown()).toEqual([5, [[50, 55]]]);
    await flow.actions();
  });

  it('follows a corrected speed', async () => {
    const { flow, show, shown } = start();
    await show(5);
    fakeCloud.answers(bandsAt(5), after(100, { narrowbands: [band('BPFO, X', 70)] }));
    flow.send(VAChangeSpeedActions.vaChangeSpeedSuccess());
    // No time has passed since the speed was corrected, so the old position is dropped at once,
    // before the new one is known.
    expect(shown()).toEqual([5, []]);
    await flow.pass(200);
    expect(shown()).toEqual([5, [[70, 75]]]);
    await flow.actions();
  });

  it('reaches over those of all sensors, each at its own event', async () => {
    const { flow, show, shown } = start();
    fakeCloud.answers(bandsAt(9, 2), { narrowbands: [band('BPFO, X', 90)] });
    // Device 2 isn't among the chosen sensors, so its spectrum request has no datapoints, while
    // its bands are asked for by those of the event.
    fakeCloud.answers('GET orgs/acme/devices/2/event_data?event_id=9&dpids=', { event_data: {} });
    await show(5, [[2, 9]]);
    // The band lies at 50 to 55 on device 1 and at 90 to 95 on device 2. The marked range runs
    // from the lowest start to the highest end.
    expect(shown()).toEqual([5, [[50, 95]]]);
    await flow.actions();
  });
});
