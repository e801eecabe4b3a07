// The whole vibration analysis without a screen: the app's own store and workflows against the local cloud.
import { DomainType } from '@/core/config/enums';
import { tonesOf } from '@/local-cloud/analysis/machine';
import { tokenFor } from '@/local-cloud/testing/cloud';
import { startCloudForApp } from '@/test/cloud';

jest.mock('@/core/identity/session', () => ({
  currentBearerHeader: async () => ({ Authorization: `Bearer ${tokenFor('admin@acme.test')}` }),
}));

let cloud: Awaited<ReturnType<typeof startCloudForApp>>;
let va: typeof import('@/test/analysis');
let VASource: (typeof import('@/features/workflow/va/vaSource'))['VASource'];

beforeAll(async () => {
  cloud = await startCloudForApp();
  va = await import('@/test/analysis');
  ({ VASource } = await import('@/features/workflow/va/vaSource'));
});
afterAll(() => {
  va.end();
  return cloud.close();
});

const week = 7 * 86_400_000;

const bandNamed = (name: string) =>
  va.analysis().vaNarrowbandList.groupedNarrowbands.find(group => group.name === name)!;

it('walks from six sensors to spectra, waveforms, another speed, traces and another window', async () => {
  await va.start(VASource.CLOUD_ONLY);
  const machines = va.deviceNames().slice(0, 2);
  va.select(machines);
  expect(va.chosen().selectedSensors).toHaveLength(6);
  expect((await va.drawn('trendlineState')).map(({ name }) => name)).toEqual(machines);
  expect(va.chosen()).toMatchObject({ yAxisUnit: 'inches/second', selectedODR: 3200 });
  const bands = va.analysis().vaNarrowbandList.groupedNarrowbands.map(({ name }) => name);
  expect(bands).toEqual(['TVE', '1X', '2X', 'Bearing', 'BPFO', 'Broadband ']);

  va.change('selectedNarrowband', bandNamed('1X'));
  await va.applyTo('trendlineState');
  const point = await va.tapPoint(3);
  const spectra = await va.drawn('eventDataState');
  expect(spectra.plotDataArray).toHaveLength(6);
  const [hz, amplitude] = va.highest(spectra.plotDataArray[0]!);
  expect(hz).toBeCloseTo(point.speedHz!, 4);
  expect(amplitude).toBeCloseTo(point.value, 3);

  va.change('selectedDomain', DomainType.TIME);
  await va.applyTo('eventDataState');
  const waveforms = await va.drawn('eventDataState');
  expect(waveforms.plotDataArray[0]).toHaveLength(4096);
  expect(Object.keys(waveforms.kurtosisAxisMap!)).toEqual(['Axial', 'Horizontal', 'Vertical']);

  va.change('selectedEvent', { ...va.chosen().selectedEvent, speedHz: 31 });
  await va.applyTo('trendlineState');
  expect(va.controller().trendlineState).toMatchObject({ status: 'UPDATING', chartData: { length: 6 } });
  const [line] = await va.drawn('trendlineState');
  expect(line!.speedHzList[line!.eventIDs.indexOf(point.eventID)]).toBe(31);

  const traces = await va.until(() => va.analysis().addTraceList.fullVAAddTraceList[0]);
  va.change('selectedTraces', [traces.sensorList.find(({ name }) => name === 'Surface Temperature')!]);
  await va.applyTo('traceDataState');
  const [trace] = await va.drawn('traceDataState');
  expect(trace).toMatchObject({ unit: '°C', name: `${traces.deviceName} - Surface Temperature` });

  const { endTS } = va.chosen().dateTimeRange;
  va.change('dateTimeRange', { startTS: endTS - week, endTS });
  await va.applyTo('trendlineState');
  const [short] = await va.drawn('trendlineState');
  expect(short!.data.length).toBeLessThan(29);
  await va.until(() => va.chosen().selectedEvent.speedHz === 31);
});

it.each([
  // One g at f Hz moves with 386.09 / (2 pi f) inches a second.
  ['G', (g: number) => g],
  ['inches/second', (g: number, hz: number) => (g * 386.0886) / (2 * Math.PI * hz)],
  ['mm/second', (g: number, hz: number) => (g * 9806.65) / (2 * Math.PI * hz)],
])('shows the peaks of the vibration in %s', async (unit, inUnit) => {
  await va.start(VASource.CLOUD_ONLY);
  va.select(va.deviceNames().slice(0, 1));
  await va.drawn('trendlineState');
  const { eventID } = await va.tapPoint(2);
  await va.drawn('eventDataState');
  va.change('yAxisUnit', unit);
  va.apply();
  await va.until(() => va.controller().appliedSettings.yAxisUnit === unit);
  const { plotDataArray } = await va.drawn('eventDataState');
  const { selectedSensors } = va.chosen();
  for (const { hz, g } of tonesOf(selectedSensors[0]!.deviceID, eventID, 'Axial').slice(0, 6)) {
    const line = plotDataArray[0]!.find(([x]) => Math.abs(x - hz) < 0.01)!;
    expect(line[1] / inUnit(g, hz)).toBeCloseTo(1, 2);
  }
});

it('ends with the last choice, in its own unit, however fast settings change', async () => {
  await va.start(VASource.CLOUD_ONLY);
  va.select(va.deviceNames().slice(0, 1));
  await va.drawn('trendlineState');
  const first = await va.tapPoint(2);
  const last = await va.tapPoint(5);
  for (const unit of ['mm/second', 'inches/second', 'G']) {
    va.change('yAxisUnit', unit);
    va.apply();
  }
  va.change('selectedODR', 25600);
  va.apply();
  va.change('selectedODR', 3200);
  va.apply();
  await va.until(() => va.controller().appliedSettings.yAxisUnit === 'G');
  const { plotDataArray } = await va.drawn('eventDataState');
  const [strongest] = tonesOf(va.chosen().selectedSensors[0]!.deviceID, last.eventID, 'Axial');
  expect(first.eventID).not.toBe(last.eventID);
  const line = plotDataArray[0]!.find(([x]) => Math.abs(x - strongest!.hz) < 0.01)!;
  expect(line[1]).toBeCloseTo(strongest!.g, 3);
  await va.until(() => va.analysis().vaNarrowbandList.narrowbandYAxisUnit === 'G');
});

it('keeps a unit that was chosen just before the analysis is left', async () => {
  const { httpGet } = await import('@/core/api/verbs');
  const begin = async () => {
    await va.start(VASource.CLOUD_ONLY);
    va.select(va.deviceNames().slice(0, 1));
    await va.drawn('trendlineState');
  };
  await begin();
  const next = va.chosen().yAxisUnit === 'G' ? 'mm/second' : 'G';
  va.change('yAxisUnit', next);
  await begin();
  expect(va.chosen().yAxisUnit).toBe(next);
  expect(await httpGet('orgs/acme/users/units')).toMatchObject({ user_unit: next });
});

it('keeps figures under their unit when the same user chooses another one on another phone', async () => {
  const { httpPut } = await import('@/core/api/verbs');
  await httpPut('orgs/acme/users/units', { user_unit: 'mm/second' });
  await va.start(VASource.CLOUD_ONLY);
  va.select(va.deviceNames().slice(0, 1));
  await va.drawn('trendlineState');
  await httpPut('orgs/acme/users/units', { user_unit: 'G' });
  const { eventID } = await va.tapPoint(5);
  const tones = tonesOf(va.chosen().selectedSensors[0]!.deviceID, eventID, 'Axial');
  const [{ hz, g }] = tones as [(typeof tones)[0]];
  const spectrum = (await va.drawn('eventDataState')).plotDataArray[0]!;
  expect(va.controller().eventDataState.yAxisUnit).toBe('mm/second');
  expect(spectrum.find(([x]) => Math.abs(x - hz) < 0.01)![1] / ((g * 9806.65) / (2 * Math.PI * hz))).toBeCloseTo(1, 2);

  va.change('selectedDomain', DomainType.TIME);
  await va.applyTo('eventDataState');
  const waveform = (await va.drawn('eventDataState')).plotDataArray[0]!;
  expect(va.controller().eventDataState.yAxisUnit).toBe('G');
  const most = tones.reduce((sum, tone) => sum + tone.g, 0);
  expect(Math.max(...waveform.map(([, value]) => Math.abs(value))) / most).toBeLessThan(1.01);
});

describe('a link opens the analysis as it was shared:', () => {
  it('spectra with their event, units and marks', async () => {
    await va.start(VASource.CLOUD_ONLY);
    va.select(va.deviceNames().slice(0, 2));
    await va.drawn('trendlineState');
    // Ten days ago the machines ran at another speed than now.
    const { eventID, speedHz } = await va.tapPoint(35);
    await va.drawn('eventDataState');
    va.change('selectedMarkNarrowbands', [bandNamed('BPFO')]);
    va.change('valueType', 'RMS');
    va.change('frequencyUnit', 'Orders');
    const shared = va.chosen();
    await va.open(VASource.CLOUD_ONLY, va.bookmark());
    await va.drawn('eventDataState');
    await va.until(() => va.chosen().selectedEvent.speedHz);
    const opened = va.chosen();
    expect(opened.selectedEvent).toEqual({ ...shared.selectedEvent, nbDPID: expect.anything() });
    expect(opened.selectedMarkNarrowbands.map(({ name }) => name)).toEqual(['BPFO']);
    const bands = await va.until(
      () => va.controller().eventBands.eventID === eventID && va.controller().eventBands.bands,
    );
    expect(bands.find(({ name }) => name === 'BPFO')!.fmin / speedHz).toBeCloseTo(3.3);
    for (const key of ['dateTimeRange', 'valueType', 'frequencyUnit', 'yAxisUnit', 'selectedODR'] as const) {
      expect(opened[key]).toEqual(shared[key]);
    }
    expect(opened.selectedSensors.map(({ name }) => name)).toEqual(shared.selectedSensors.map(({ name }) => name));
  });

  it('a waterfall with its unit and as many events', async () => {
    await va.start(VASource.WATERFALL_CHART);
    await va.selectForTrend(true, ({ odr, dp_name }) => odr === 3200 && dp_name.startsWith('Axial'));
    expect((await va.drawn('waterfallDataState')).plotDataArray).toHaveLength(20);
    va.change('maxWaterfallEventCount', 5);
    va.change('yAxisUnit', 'G');
    await va.applyTo('waterfallDataState');
    const { plotDataArray, eventArray } = await va.drawn('waterfallDataState');
    expect(plotDataArray).toHaveLength(5);
    const [hz, g] = va.highest(plotDataArray[4]!);
    expect(tonesOf(va.chosen().selectedSensors[0]!.deviceID, Number(eventArray[4]!.event_id), 'Axial')).toContainEqual(
      expect.objectContaining({ hz, g: expect.closeTo(g, 3) }),
    );
    const url = va.waterfallBookmark();
    va.change('yAxisUnit', 'inches/second');
    await va.open(VASource.WATERFALL_CHART, url);
    expect((await va.drawn('waterfallDataState')).plotDataArray).toEqual(plotDataArray);
  });

  it('orbits of one event', async () => {
    await va.start(VASource.ORBIT_PLOT);
    await va.selectForTrend(false);
    await va.drawn('trendlineState');
    va.change('selectedODR', 3200);
    va.change(
      'selectedOrbitPlotDP',
      va.controller().orbitPlotDatapoints.find(({ name }) => name === '1X')!,
    );
    await va.tapPoint(2);
    const orbits = await va.drawn('orbitPlotDataState');
    expect(orbits.horizontal_vertical_orbit_plot.phase_degrees).toBeCloseTo(90);
    await va.open(VASource.ORBIT_PLOT, va.orbitBookmark());
    expect(await va.drawn('orbitPlotDataState')).toEqual(orbits);
  });
});
