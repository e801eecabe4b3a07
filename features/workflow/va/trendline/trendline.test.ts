import type { HistoricalDataResponse } from '@/core/records/datapoint';
import { fakeCloud } from '@/test/fakeCloud';
import { startVAWorkflow, typesOf } from '@/test/vaWorkflow';
import { VAMasterControllerActions } from '../controller/actions';
import { tappedEvent } from '../controller/selectedEvent';
import { watchLatestVAMiscSettingsAction } from '../traces/traceWatcher';
import type { VAGroupedNarrowband, VASensorListEntry, VATraceEntry } from '../types';
import { VASource } from '../vaSource';
import { watchLatestVAApplyTrendlineSettingsAction } from './trendlineWatcher';

const dateTimeRange = { startTS: 1, endTS: 2 };
const sensor = (deviceID: number, rawDpid: number): VASensorListEntry => ({
  deviceID,
  deviceName: `Pump ${deviceID}`,
  name: 'Axial',
  dpids: [{ id: rawDpid, name: 'Axial 3200' }],
  isSelected: true,
});
/** Two axes a device; only the first one's sensor is chosen. */
const bands = (first: number) => ({
  dpids: [first, first + 1],
  raw_dpids: [first + 100, first + 101],
  raw_dp_names: ['Axial 3200', 'Vertical 3200'],
});
const group = (name: string, nb_type = 'narrowband'): VAGroupedNarrowband => ({
  name,
  nb_type,
  fmin: 1,
  fmax: 2,
  peak_amplitude: 1,
  frequency_at_peak_amp: 1,
  deviceNBDataMap: { 12: bands(20), 7: bands(10) },
});
const points = (value = 3) => [{ ts: 1500, value, speed_hz: 25, event_id: 5 }];
const path = (id: number, dpids: string, unit = '') =>
  `GET orgs/acme/devices/${id}/datapoints/narrowband_data?dpids=${encodeURIComponent(dpids)}&start=1&end=2${unit}` as const;

const start = (source = VASource.CLOUD_ONLY) => {
  const va = startVAWorkflow(() => watchLatestVAApplyTrendlineSettingsAction('acme', source));
  va.change({ dateTimeRange, selectedSensors: [sensor(12, 120), sensor(7, 110)] });
  return va;
};

it('draws the chosen axes of each device, the lower id first', async () => {
  fakeCloud.answers(path(7, '10'), { data: { 10: points() } });
  fakeCloud.answers(path(12, '20'), { data: { 20: points() } });
  const { flow, state, change, apply } = start();
  change({ selectedNarrowband: group('Bearing') });
  apply();
  await flow.pass(100);
  await flow.actions();
  expect(state().vaMasterController.trendlineState.chartData).toMatchObject([
    {
      nbDpidKey: '7_10',
      name: 'Pump 7 - Axial 3200',
      color: '#A1B64F',
      data: [[1.5, 3]],
      speedHzList: [25],
      eventIDs: [5],
    },
    { nbDpidKey: '12_20', name: 'Pump 12 - Axial 3200', color: '#b54f4f', index: 1 },
  ]);
});

it('draws all energies for orbits, in their unit and colour', async () => {
  const unit = '&unit=inches%2Fsecond';
  fakeCloud.answers(path(7, '10,11', unit), { data: { 10: points(), 11: points() } });
  fakeCloud.refuses(path(12, '20,21', unit), 500, 'Busy');
  const { flow, state, change, apply } = start(VASource.ORBIT_PLOT);
  change({ selectedNarrowband: group('TVE', 'tve') });
  apply();
  await flow.pass(100);
  expect(await flow.actions()).toContainEqual(
    expect.objectContaining({
      notification: expect.objectContaining({ title: 'Narrowband data fetching failed', message: 'Busy' }),
    }),
  );
  expect(state().vaMasterController.trendlineState).toMatchObject({
    status: 'SUCCESS',
    chartData: [{ name: 'Pump 7 - TVE', color: '#7cb5ec' }, { name: 'Pump 7 - TVE' }],
  });
});

it('shows no chart at all without a point', async () => {
  fakeCloud.answers(path(7, '10'), { data: {} });
  fakeCloud.answers(path(12, '20'), { data: { 20: [] } });
  const { flow, state, change, apply } = start();
  change({ selectedNarrowband: group('Bearing') });
  apply();
  await flow.pass(100);
  await flow.actions();
  expect(state().vaMasterController).toMatchObject({
    trendlineState: { status: 'ERROR', error: 'No data to display' },
    eventDataState: { status: 'ERROR' },
  });
});

it('reads the speed of an event that was chosen without one', async () => {
  // Both devices have recorded the event, each at its own speed.
  fakeCloud.answers(path(7, '10'), { data: { 10: points() } });
  fakeCloud.answers(path(12, '20'), { data: { 20: points().map(point => ({ ...point, speed_hz: 30 })) } });
  const { flow, state, change, apply } = start();
  const event = { eventID: 5, deviceID: 12, nbDPID: '20', speedHz: null };
  change({ selectedNarrowband: group('Bearing'), selectedEvent: event });
  apply();
  await flow.pass(100);
  await flow.actions();
  expect(state().vaMasterController.qSettings.selectedEvent).toEqual({ ...event, speedHz: 30 });
  // The speed came from the trendline, so it must not be sent as a correction.
  fakeCloud.requests();
  apply();
  await flow.pass(100);
  expect([await flow.actions(), fakeCloud.requests()]).toEqual([[], []]);
});

it('shows the speed that a colleague has corrected, unless the user has corrected it himself', async () => {
  const speed_hz = { now: 25 };
  const answer = (id: number) => () => ({ data: { [id]: [{ ...points()[0], speed_hz: speed_hz.now }] } });
  fakeCloud.answers(path(7, '10'), answer(10));
  fakeCloud.answers(path(12, '20'), answer(20));
  fakeCloud.answers('POST orgs/acme/devices/7/narrowband/change_speed', {});
  const { flow, state, change, apply } = start();
  const event = { eventID: 5, deviceID: 7, nbDPID: '10', speedHz: 25 };
  const speedAfter = async (settings: Parameters<typeof change>[0]) => {
    change(settings);
    apply();
    await flow.pass(100);
    await flow.actions();
    return state().vaMasterController.qSettings.selectedEvent.speedHz;
  };
  await speedAfter({ selectedNarrowband: group('Bearing'), selectedEvent: event });
  flow.send(VAMasterControllerActions.eventBandsReady(5, [group('Gear')]));
  speed_hz.now = 40;
  expect(await speedAfter({ selectedNarrowband: group('Gear') })).toBe(40);
  expect(state().vaMasterController.eventBands.bands).toEqual([]);
  expect(fakeCloud.requests().filter(({ method }) => method === 'POST')).toEqual([]);
  // The cloud may need a moment to take a correction over.
  expect(await speedAfter({ selectedEvent: { ...event, speedHz: 30 } })).toBe(30);
});

it('sends a corrected speed, and takes it back when the cloud refuses', async () => {
  const speed = 'POST orgs/acme/devices/7/narrowband/change_speed';
  fakeCloud.answers(path(7, '10'), { data: { 10: points() } });
  fakeCloud.answers(path(12, '20'), { data: { 20: points() } });
  const { flow, state, change, apply } = start();
  const event = { eventID: 5, deviceID: 7, nbDPID: '10', speedHz: 25 };
  change({ selectedNarrowband: group('Bearing'), selectedEvent: event });
  apply();
  await flow.pass(100);
  await flow.actions();
  fakeCloud.requests();
  fakeCloud.refuses(speed, 400, 'Too fast');
  change({ selectedEvent: { ...event, speedHz: 99 } });
  apply();
  expect(state().vaMasterController.trendlineState).toMatchObject({ status: 'UPDATING', chartData: { length: 2 } });
  await flow.pass(100);
  await flow.actions();
  expect(fakeCloud.requests()[0]).toMatchObject({ method: 'POST', body: { speed: 99, event_id: 5 } });
  const { qSettings, appliedSettings } = state().vaMasterController;
  expect([qSettings.selectedEvent, appliedSettings.selectedEvent]).toEqual([event, event]);
  // Somebody else may still correct it.
  for (const [device, dpid] of [
    [7, 10],
    [12, 20],
  ] as const)
    fakeCloud.answers(path(device, String(dpid)), { data: { [dpid]: [{ ...points()[0], speed_hz: 40 }] } });
  change({ selectedNarrowband: group('Gear') });
  apply();
  await flow.pass(100);
  await flow.actions();
  expect(state().vaMasterController.qSettings.selectedEvent).toEqual({ ...event, speedHz: 40 });
  // Another event is another point on the same line.
  change({ selectedEvent: { ...event, eventID: 6 } });
  apply();
  expect(await flow.actions()).toEqual([]);
});

it("keeps the cloud's answer to a corrected speed, even if another window ends the run that sent it", async () => {
  const late = () => new Promise((_, refuse) => setTimeout(() => refuse(new TypeError('Away')), 1000));
  fakeCloud.answers('POST orgs/acme/devices/7/narrowband/change_speed', late);
  const { flow, state, change, apply } = start();
  const event = { eventID: 5, deviceID: 7, nbDPID: '10', speedHz: 25 };
  change({ selectedNarrowband: group('Bearing'), selectedEvent: event });
  flow.send(VAMasterControllerActions.vaSettingApplied(['selectedEvent']));
  change({ selectedEvent: { ...event, speedHz: 99 } });
  apply();
  await flow.pass(500);
  change({ dateTimeRange: { startTS: 0, endTS: 2 } });
  apply();
  await flow.pass(500);
  const told = (await flow.actions()).filter(({ type }) => type === 'FRAMEWORK/TOAST/SHOW');
  expect(told).toMatchObject([{ notification: { title: 'Failed to update speed' } }]);
  expect(state().vaMasterController.qSettings.selectedEvent).toEqual(event);
  await flow.pass(1000);
  await flow.actions();
});

it('goes back to the speed that the cloud holds when it refuses two, one after the other', async () => {
  fakeCloud.answers(path(7, '10'), { data: { 10: points() } });
  fakeCloud.answers(path(12, '20'), { data: { 20: points() } });
  const late = () => new Promise((_, refuse) => setTimeout(() => refuse(new TypeError('Away')), 500));
  fakeCloud.answers('POST orgs/acme/devices/7/narrowband/change_speed', late);
  const { flow, state, change, apply } = start();
  const event = { eventID: 5, deviceID: 7, nbDPID: '10', speedHz: 25 };
  change({ selectedNarrowband: group('Bearing'), selectedEvent: event });
  flow.send(VAMasterControllerActions.vaSettingApplied(['selectedEvent']));
  for (const speedHz of [99, 98]) {
    change({ selectedEvent: { ...event, speedHz } });
    apply();
    await flow.pass(100);
  }
  await flow.pass(2000);
  await flow.actions();
  expect(state().vaMasterController.qSettings.selectedEvent).toEqual(event);
});

it.each([
  ['the same event keeps a corrected speed', 5, 7, 30],
  ['another event has its own', 6, 7, 25],
  ['another sensor has its own', 5, 8, 25],
])('a tap on %s', (_, eventID, deviceID, speedHz) => {
  const chosen = { eventID: 5, deviceID: 7, nbDPID: '10', speedHz: 30 };
  expect(tappedEvent(chosen, { eventID, deviceID, nbDPID: '11', speedHz: 25 }).speedHz).toBe(speedHz);
});

it('comes in the unit that it is asked for in, whatever the user has chosen elsewhere', async () => {
  fakeCloud.answers(path(12, '20', '&unit=mm'), { data: {} });
  fakeCloud.answers(path(7, '10', '&unit=mm'), { data: { 10: points(25) } });
  fakeCloud.answers(path(12, '20', '&unit=G'), { data: {} });
  fakeCloud.answers(path(7, '10', '&unit=G'), { data: { 10: points(9) } });
  const { flow, state, change, apply } = start();
  const shown = async () => {
    await flow.pass(100);
    await flow.actions();
    const { yAxisUnit, chartData } = state().vaMasterController.trendlineState;
    return [yAxisUnit, chartData[0]?.data[0]?.[1]];
  };
  change({ selectedNarrowband: group('Bearing'), yAxisUnit: 'mm' });
  apply();
  expect(await shown()).toEqual(['mm', 25]);
  // Another chart has marked the unit as applied: this one still has to load its data in it.
  change({ yAxisUnit: 'G' });
  flow.send(VAMasterControllerActions.vaSettingApplied(['yAxisUnit']));
  apply();
  expect(await shown()).toEqual(['G', 9]);
});

describe('traces', () => {
  const trace = (deviceID: number, id: number, unit?: string): VATraceEntry => ({
    ...sensor(deviceID, id),
    dpids: [{ id, name: 'Temperature' }],
    unit,
  });

  /** Histories by device and datapoint. */
  const begin = (histories: Record<string, HistoricalDataResponse>) => {
    for (const [target, history] of Object.entries(histories)) {
      const [device, dpid] = target.split('_');
      const path = `orgs/acme/devices/${device}/datapoints/historical_data_without_sampling`;
      fakeCloud.answers(`GET ${path}?dpids=${dpid}&start=1&end=2`, history);
    }
    const va = startVAWorkflow(() => watchLatestVAMiscSettingsAction('acme'));
    va.change({ dateTimeRange });
    return va;
  };

  it('run over time with numbers and short units', async () => {
    const { flow, state, change, apply } = begin({
      '7_1': {
        data: {
          1: [
            [3000, '3.5'],
            [2000, 4],
          ],
        },
      },
      '42_2': { data: { 2: [[0, 2000, { peak_amplitude: 1 }]] } },
    });
    change({ selectedTraces: [trace(42, 2), trace(7, 1, 'inches/second')] });
    apply();
    await flow.actions();
    expect(state().vaMasterController.traceDataState.chartData).toMatchObject([
      {
        dpidKey: '7_1',
        data: [
          [2, 4],
          [3, 3.5],
        ],
        unit: 'in/s',
        color: '#FF00FF',
        name: 'Pump 7 - Temperature',
      },
      // Of a recording the peak counts.
      { dpidKey: '42_2', data: [[2, 1]], unit: '--', color: '#994d00' },
    ]);
  });

  it('of one device have each its own unit, in whatever order they were picked', async () => {
    const data: HistoricalDataResponse['data'] = { 1: [[1000, 5]], 2: [[1000, 6]] };
    const { flow, state, change, apply } = begin({ '7_2%2C1': { data } });
    change({ selectedTraces: [trace(7, 2, 'percent'), trace(7, 1, 'G')] });
    apply();
    await flow.actions();
    expect(state().vaMasterController.traceDataState.chartData).toMatchObject([
      { dpidKey: '7_1', unit: 'G' },
      { dpidKey: '7_2', unit: '%' },
    ]);
  });

  it('are removed quietly when none is chosen any more', async () => {
    const { flow, state, change, apply } = begin({});
    apply();
    expect(typesOf(await flow.actions())).toEqual(['VA_SETTING_APPLIED']);
    change({ selectedTraces: [trace(7, 1)] });
    apply();
    expect(typesOf(await flow.actions())).toContain('SHOW');
    change({ selectedTraces: [] });
    apply();
    expect(typesOf(await flow.actions())).toEqual([
      'VA_SETTING_APPLIED',
      'VA_TRACE_DATA_LOADING',
      'VA_TRACE_DATA_UPDATED',
    ]);
    expect(state().vaMasterController.traceDataState).toMatchObject({ status: 'SUCCESS', chartData: [] });
  });
});
