/*
 * Runs the watchers that fill the event chart inside a started workflow and reads the outcome from
 * eventDataState. A cloud test registers answers with the faked cloud, changes settings, applies
 * them, lets time pass and then looks at the state. The order matters: an answer registered later
 * for the same address takes the place of the earlier one, which is how a failure is followed by a
 * recovery. The live tests hand a reading to the live watchers instead, and two tests in between
 * call the chart functions directly.
 */
import { all, call } from 'typed-redux-saga';
import { newsMissed } from '@/core/channels/missedNews';
import { DomainType } from '@/core/config/enums';
import { fakeCloud } from '@/test/fakeCloud';
import { toastTexts } from '@/test/toasts';
import { startVAWorkflow } from '@/test/vaWorkflow';
import type { VATrendlineSeries } from '../chartTypes';
import { VAMasterControllerActions } from '../controller/actions';
import { noSelectedEvent } from '../controller/selectedEvent';
import { type LiveModeSensorData, liveModeDeviceId, liveModeTVEEventID } from '../liveMode';
import { speedOfNarrowbands } from '../trendline/eventOnTrendline';
import { watchLatestVALiveUnprovTrendlineSettingsAction } from '../trendline/liveWatcher';
import type { VASensorListEntry } from '../types';
import { transformEventOrTimeDomainDataToChartData, withKurtosisAndCrestFactor } from './chartData';
import { watchLatestVAApplyEventDataSettingsAction } from './cloudWatcher';
import { watchLatestVALiveUnprovEventDataSettingsAction } from './liveWatcher';

/**
 * Datapoint ids come from the device: sensor(1) has 10 at rate 100 and 11 at rate 3200, sensor(2)
 * has 20 and 21. The helpers below rely on the id at 3200 ending in 1.
 */
const sensor = (deviceID: number): VASensorListEntry => ({
  deviceID,
  deviceName: `Pump ${deviceID}`,
  name: 'Axial',
  dpids: [100, 3200].map((odr, place) => ({ id: deviceID * 10 + place, name: `Axial ${odr}`, odr })),
  isSelected: true,
});
/**
 * The data hangs on the datapoint of rate 3200, so answer(2) fills key 21. An empty list as data
 * stands for a device that answered but has nothing to draw.
 */
const answer = (deviceID: number, data: [number, number][] = [[1, 2]]) => ({
  device_name: `Pump ${deviceID}`,
  event_data: { [deviceID * 10 + 1]: { data, raw_dp_name: 'Axial 3200' } },
});
/**
 * Writing a 1 behind the device gives the same id as deviceID * 10 + 1, so path(2) asks for
 * datapoint 21. With a unit, as in path(1, 5, 'G'), the address differs, which lets a test answer
 * each unit with other values.
 */
const path = (id: number, event = 5, unit = '') =>
  `GET orgs/acme/devices/${id}/event_data?event_id=${event}&dpids=${id}1${unit && `&unit=${unit}`}` as const;
/**
 * Each pair says which event a device recorded: recorded([1, 5], [2, 5]) has event 5 on both
 * devices. The watcher learns from this answer which spectra it can ask for.
 */
const recorded = (...events: [device: number, event: number][]) => ({
  events: events.map(([device_id, event_id]) => ({ device_id, event_id, dpids: [], ts: 0 })),
});

/**
 * Both sensors and the rate are set but not yet applied, so a test can add its own changes first
 * and have them all taken up by one apply.
 */
const start = () => {
  const va = startVAWorkflow(() => watchLatestVAApplyEventDataSettingsAction('acme'));
  va.change({ selectedSensors: [sensor(1), sensor(2)], selectedODR: 3200 });
  return va;
};
/**
 * Stands for a point picked on the trendline of device 1. Only eventID varies; a test that needs
 * another speed or device overrides it.
 */
const event = (eventID: number) => ({ eventID, deviceID: 1, nbDPID: 9, speedHz: 25 });

describe('spectra of an event', () => {
  // Each key joins the device with the ids of its sensor's datapoints: device 1 with 10 and 11
  // gives '1_10_11'. Both sensors are called Axial, yet each gets a colour of its own.
  it('carry a key for each sensor and the colours of its axis', async () => {
    fakeCloud.answers('POST orgs/acme/device_events', recorded([1, 5], [2, 5]));
    fakeCloud.answers(path(1), answer(1));
    fakeCloud.answers(path(2), answer(2));
    const { flow, state, change, apply } = start();
    change({ selectedEvent: event(5) });
    apply();
    await flow.pass(100);
    await flow.actions();
    expect(state().vaMasterController.eventDataState.chartData).toEqual({
      plotDataArray: [[[1, 2]], [[1, 2]]],
      sensorNameArray: ['Pump 1 - Axial', 'Pump 2 - Axial'],
      sensorColorArray: ['#A1B64F', '#b54f4f'],
      sensorKeys: ['1_10_11', '2_20_21'],
    });
    // Another speed of the same event has the same spectrum.
    fakeCloud.requests();
    // Only speedHz differs from the event already shown. The requests made so far were taken off
    // the list just before, so whatever the list holds at the end was caused by this change.
    change({ selectedEvent: { ...event(5), speedHz: 30 } });
    apply();
    await flow.pass(100);
    expect(fakeCloud.requests()).toEqual([]);
  });

  // The second press sets exactly the same values as the first, so a mere comparison of settings
  // would find nothing to load. The failure has to count as well.
  it('are asked for again after a failure when the same point is pressed', async () => {
    fakeCloud.answers('POST orgs/acme/device_events', recorded([1, 5]));
    fakeCloud.refuses(path(1), 503);
    const { flow, state, change, apply } = start();
    const press = async () => {
      change({ selectedEvent: event(5) });
      apply();
      await flow.pass(100);
      await flow.actions();
      return state().vaMasterController.eventDataState.status;
    };
    expect(await press()).toBe('ERROR');
    // Replaces the refusal for the same address, so the second press differs from the first only
    // in what the cloud says.
    fakeCloud.answers(path(1), answer(1));
    expect(await press()).toBe('SUCCESS');
  });

  it('stay those of the chosen event when the window has brought other events', async () => {
    fakeCloud.answers('POST orgs/acme/device_events', recorded([1, 5]));
    fakeCloud.answers(path(1), answer(1));
    const { flow, state, change, apply } = start();
    change({ selectedEvent: event(5) });
    apply();
    await flow.pass(100);
    // In G there is an answer for event 5 only. A request for event 8, which deviceEvents holds
    // from the next line on, would not find one.
    fakeCloud.answers(path(1, 5, 'G'), answer(1));
    change({ deviceEvents: recorded([1, 8]).events, yAxisUnit: 'G' });
    apply();
    await flow.pass(100);
    await flow.actions();
    expect(state().vaMasterController.eventDataState.status).toBe('SUCCESS');
  });

  // Two events are in play: 8 is the newest in deviceEvents, while 5 is the one picked. The chart
  // follows the picked one and the narrowbands follow the newest.
  it('leave the narrowbands those of the newest event, whose peaks they list', async () => {
    fakeCloud.answers('POST orgs/acme/device_events', recorded([1, 5]));
    fakeCloud.answers(path(1), answer(1));
    const { flow, state, change, apply } = start();
    const { events: deviceEvents } = recorded([1, 8]);
    change({ deviceEvents, selectedEvent: event(5) });
    apply();
    await flow.pass(100);
    // Speeds stand at the same place as their events: event 5 ran at 25 Hz and event 8 at 30 Hz.
    // The expected 30 therefore proves that the narrowbands go by event 8, although the picked
    // event has 25.
    const line = {
      deviceID: 1,
      eventIDs: [5, 8],
      data: [
        [1, 1],
        [2, 1],
      ],
      speedHzList: [25, 30],
    };
    flow.send(VAMasterControllerActions.trendlineChartDataReady([line as unknown as VATrendlineSeries]));
    await flow.actions();
    // Loading event 5 brought an answer about device events too. It must not overwrite the list in
    // the settings, or the narrowbands would move to the picked event.
    expect(state().vaMasterController.qSettings.deviceEvents).toEqual(deviceEvents);
    expect(speedOfNarrowbands(state().vaMasterController)).toBe(30);
  });

  it('are those of the last picked event, even when the next choice comes at once', async () => {
    fakeCloud.answers('POST orgs/acme/device_events', recorded([1, 5]));
    fakeCloud.answers(path(1), answer(1));
    const { flow, state, change, apply } = start();
    change({ selectedEvent: event(5) });
    apply();
    await flow.pass(100);
    fakeCloud.answers('POST orgs/acme/device_events', recorded([1, 6]));
    // Event 6 is answered in G alone and with a point of its own, so [6, 6] can't be mistaken for
    // the [1, 2] of event 5.
    fakeCloud.answers(path(1, 6, 'G'), answer(1, [[6, 6]]));
    // No time passes between the two applies. The second one changes only the unit and arrives
    // before the cloud has said who recorded event 6, so falling back to what was last loaded
    // would bring event 5 again.
    change({ selectedEvent: event(6) });
    apply();
    change({ yAxisUnit: 'G' });
    apply();
    await flow.pass(100);
    await flow.actions();
    expect(state().vaMasterController.eventDataState.chartData?.plotDataArray).toEqual([[[6, 6]]]);
  });

  it('are not shown once the trendline has failed, from which their event was picked', async () => {
    fakeCloud.answers('POST orgs/acme/device_events', recorded([1, 5]));
    // Holds the spectrum back for 500 ms, so that the trendline can fail while the request is
    // still under way.
    fakeCloud.answers(path(1), () => new Promise(resolve => setTimeout(() => resolve(answer(1)), 500)));
    const { flow, state, change, apply } = start();
    change({ selectedEvent: event(5) });
    apply();
    // At 300 ms the answer is still due. The further 500 ms below lead to 800 ms, well past it, so
    // a late success would show up in the status.
    await flow.pass(300);
    flow.send(VAMasterControllerActions.eventChartDataError('No data available.'));
    change({ selectedEvent: noSelectedEvent });
    await flow.pass(500);
    await flow.actions();
    expect(state().vaMasterController.eventDataState.status).toBe('ERROR');
  });

  it('come in the unit that they are asked for in, whatever the user has chosen elsewhere', async () => {
    fakeCloud.answers('POST orgs/acme/device_events', recorded([1, 5]));
    fakeCloud.answers(path(1, 5, 'mm'), answer(1, [[1, 25]]));
    fakeCloud.answers(path(1, 5, 'G'), answer(1, [[1, 9]]));
    const { flow, state, change, apply } = start();
    // Gives the unit stored with the chart and the amplitude of its first point. Checking both
    // together catches values of one unit labelled with the other.
    const shown = async () => {
      await flow.pass(100);
      await flow.actions();
      const { yAxisUnit, chartData } = state().vaMasterController.eventDataState;
      return [yAxisUnit, chartData?.plotDataArray[0]?.[0]?.[1]];
    };
    change({ selectedEvent: event(5), yAxisUnit: 'mm' });
    apply();
    expect(await shown()).toEqual(['mm', 25]);
    // Another chart has marked the unit as applied: this one still has to load its data in it.
    change({ yAxisUnit: 'G' });
    flow.send(VAMasterControllerActions.vaSettingApplied(['yAxisUnit']));
    apply();
    expect(await shown()).toEqual(['G', 9]);
  });

  // The address of the waveforms names no unit, unlike that of the spectra, so the values come in
  // whatever unit the cloud holds for the user. The chart has to take its label from there and not
  // from the settings.
  it('say as waveforms in which unit the user has them now, if another phone has chosen it', async () => {
    let unit = 'mm';
    const waveform = () => ({ tda: { 11: { data: [[1, unit === 'mm' ? 25 : 9]], raw_dp_name: 'Axial 3200' } } });
    fakeCloud.answers('POST orgs/acme/device_events', recorded([1, 5]));
    fakeCloud.answers('GET orgs/acme/devices/1/time_domain_analysis?event_id=5&dpids=11', waveform);
    fakeCloud.answers('GET orgs/acme/users/units', () => ({ units: ['mm', 'G'], user_unit: unit }));
    const { flow, state, change, apply, takeOverUnit } = start();
    takeOverUnit('mm');
    // Changes the unit in the cloud only. The app still believes in mm, but the waveform now has 9
    // and the user's units say G.
    unit = 'G';
    change({ selectedEvent: event(5), selectedDomain: DomainType.TIME });
    apply();
    await flow.pass(100);
    await flow.actions();
    const { yAxisUnit, chartData } = state().vaMasterController.eventDataState;
    expect([yAxisUnit, chartData?.plotDataArray]).toEqual(['G', [[[1, 9]]]]);
  });

  it('come by themselves once the cloud answers again, and the user hears of one failure', async () => {
    fakeCloud.answers('POST orgs/acme/device_events', recorded([1, 5]));
    fakeCloud.refuses(path(1), 503);
    const { flow, state, change, apply } = start();
    change({ selectedEvent: event(5) });
    apply();
    await flow.pass(100);
    expect(toastTexts(await flow.actions())).toHaveLength(1);
    // Whatever happens in these 20 seconds may not add a second toast, while the chart keeps its
    // error.
    await flow.pass(20_000);
    expect(toastTexts(await flow.actions())).toEqual([]);
    expect(state().vaMasterController.eventDataState.status).toBe('ERROR');
    fakeCloud.answers(path(1), answer(1));
    // Stands for the moment when the connection is back. No setting changes and nothing is
    // applied, so the reload has to start from this message.
    flow.send(newsMissed());
    await flow.pass(100);
    await flow.actions();
    expect(state().vaMasterController.eventDataState.status).toBe('SUCCESS');
    fakeCloud.requests();
    // Ten minutes without a request show that no repeated attempt is left running after the
    // success.
    await flow.pass(600_000);
    expect(fakeCloud.requests()).toEqual([]);
  });

  // No answer is registered and no time passes: without a rate there is no datapoint to ask for,
  // so the error comes before any request.
  it('need a rate, and the chart says so', async () => {
    const { flow, state, change, apply } = start();
    change({ selectedODR: null, selectedEvent: event(5) });
    apply();
    await flow.actions();
    expect(state().vaMasterController.eventDataState).toMatchObject({
      status: 'ERROR',
      error: 'Selected sensors does not have any ODRs associated.',
    });
  });

  // Each row holds a name, the faults to bring about and the expected text. In the first row
  // device 1 does answer, and still no chart appears; the text is that of the device that failed.
  // The other rows end without a single point and share one text.
  it.each([
    ['one of two', [() => fakeCloud.refuses(path(2), 500, 'Broken')], 'Broken'],
    [
      'nobody has data',
      [() => fakeCloud.answers(path(1), answer(1, [])), () => fakeCloud.answers(path(2), answer(2, []))],
      'No data available for the selected event. Please select a different event.',
    ],
    [
      'nobody recorded it',
      [() => fakeCloud.answers('POST orgs/acme/device_events', recorded())],
      'No data available for the selected event. Please select a different event.',
    ],
    [
      'the answer has no list',
      [() => fakeCloud.answers('POST orgs/acme/device_events', { events: null })],
      'No data available for the selected event. Please select a different event.',
    ],
  ])('are not drawn when %s fails', async (_, faults, error) => {
    fakeCloud.answers('POST orgs/acme/device_events', recorded([1, 5], [2, 5]));
    fakeCloud.answers(path(1), answer(1));
    fakeCloud.answers(path(2), answer(2));
    // Runs after the good answers above are registered, so each fault replaces just the ones it
    // concerns.
    for (const fault of faults) fault();
    const { flow, state, change, apply } = start();
    change({ selectedEvent: event(5) });
    apply();
    await flow.pass(100);
    await flow.actions();
    expect(state().vaMasterController.eventDataState).toMatchObject({ status: 'ERROR', error, chartData: null });
  });
});

// Device 120 begins with the same digits as 12 and has an Axial sensor too. Matching by the start
// of the id alone would mix its waveform into the Axial values of device 12.
it('describes only the waveforms of the device whose event was picked', () => {
  const chart = {
    plotDataArray: [
      [
        [0, 1],
        [1, 2],
        [2, 3],
        [3, 4],
      ],
      [[0, 5]],
      [[0, 5]],
    ] as [number, number][][],
    sensorNameArray: ['Pump 12 - Axial', 'Pump 12 - Vertical', 'Pump 120 - Axial'],
    sensorColorArray: ['', '', ''],
    sensorKeys: ['12_1', '12_2', '120_1'],
  };
  const { kurtosisAxisMap, crestFactorAxisMap } = withKurtosisAndCrestFactor({ ...event(1), deviceID: 12 }, chart);
  // The samples 1, 2, 3, 4 have a variance of 1.25 and a fourth moment of 2.5625, so the kurtosis
  // is 2.5625 / 1.5625 - 3 = -1.36. A single sample has no variance, and dividing by zero gives
  // NaN.
  expect(kurtosisAxisMap).toEqual({ Axial: '-1.3600', Vertical: 'NaN' });
  // The peak of 4 over the root mean square of 2.7386 gives 1.4606. For a single sample both are
  // 5, hence 1.
  expect(crestFactorAxisMap).toEqual({ Axial: '1.4606', Vertical: '1.0000' });
  // Without a device no waveform qualifies, and the result is an empty map, not an error.
  expect(withKurtosisAndCrestFactor({ ...event(1), deviceID: null }, chart).kurtosisAxisMap).toEqual({});
});

// The list of chosen sensors is empty, so the part of the key behind the underscore, which lists
// the sensor's datapoints, stays empty.
it('names a datapoint of no chosen sensor by its device alone', () => {
  expect(transformEventOrTimeDomainDataToChartData(answer(3), 3, new Map(), []).sensorKeys).toEqual(['3_']);
});

describe('a live reading', () => {
  const reading = (odr: number, sensorName: string): LiveModeSensorData => ({
    sensorData: [1, 0, -1, 0],
    sensorCustomSettings: { sampling_freq: odr },
    odr,
    sensorName,
    noOfReadings: 1,
    startTSus: 1000,
  });
  // Two rates in one reading: at 3200 there are two axes, at 25600 one. The capital Y checks that
  // the colour is found whatever the case of the name.
  const readings = [reading(25600, 'x'), reading(3200, 'Y'), reading(3200, 'z')];
  // A peak of 0 is a valid energy and has to be drawn as a point like any other.
  const energy = { fMin: 2, fMax: 10, tvePeakAmp: 0, tveFreqAtPeakAmp: 6 };

  // Both live watchers loop without end, so they run side by side. The reading is sent only after
  // they have started, because the event watcher keeps just what arrives once it listens.
  const begin = () => {
    const va = startVAWorkflow(function* watch() {
      yield* all([
        call(watchLatestVALiveUnprovTrendlineSettingsAction),
        call(watchLatestVALiveUnprovEventDataSettingsAction),
      ]);
    });
    va.flow.send(VAMasterControllerActions.setLiveModeData(readings, energy, 1_700_000_000_000_000));
    return va;
  };

  it('is drawn as the waveforms of the chosen rate', async () => {
    const { flow, state, change, apply } = begin();
    change({ selectedODR: 3200, selectedDomain: DomainType.TIME });
    apply();
    // The watcher waits 500 ms before it draws, so a shorter time would find no chart.
    await flow.pass(500);
    await flow.actions();
    const { chartData } = state().vaMasterController.eventDataState;
    // At 3200 Hz a sample lasts 312.5 µs. From the start at 1000 the offsets 312.5, 625 and 937.5
    // are rounded one by one to 313, 625 and 938.
    expect(chartData).toMatchObject({
      plotDataArray: [
        [
          [1000, 1],
          [1313, 0],
          [1625, -1],
          [1938, 0],
        ],
        { length: 4 },
      ],
      sensorNameArray: ['Y', 'z'],
      sensorColorArray: ['#21436C', '#53CCD1'],
      sensorKeys: [`${liveModeDeviceId}_0`, `${liveModeDeviceId}_1`],
    });
    expect(Object.keys(chartData!.kurtosisAxisMap!)).toHaveLength(2);
  });

  it('says so when it lacks the rate', async () => {
    const { flow, state, change, apply } = begin();
    // The reading has only 3200 and 25600, so no group matches.
    change({ selectedODR: 100 });
    apply();
    await flow.pass(500);
    await flow.actions();
    expect(state().vaMasterController.eventDataState.error).toBe('Could not find event data for the selected ODR');
  });

  it('has one point of energy, drawn once', async () => {
    const { flow, state, change, apply } = begin();
    apply();
    await flow.pass(500);
    await flow.actions();
    const { trendlineState, qSettings } = state().vaMasterController;
    // The time was handed over in microseconds and is drawn in milliseconds, a thousandth of it.
    expect(trendlineState.chartData).toMatchObject([{ name: 'TVE', data: [[1_700_000_000_000, 0]], color: '#3134D7' }]);
    expect(qSettings).toMatchObject({ yAxisUnit: 'inches/second', selectedNarrowband: { fmin: 2, fmax: 10 } });
    change({ selectedEvent: { eventID: liveModeTVEEventID, deviceID: liveModeDeviceId, nbDPID: 1, speedHz: null } });
    apply();
    await flow.pass(500);
    await flow.actions();
    // Compares the object itself, not its content: picking the energy point must leave the
    // trendline untouched, and even an equal copy would fail here.
    expect(state().vaMasterController.trendlineState).toBe(trendlineState);
  });
});
