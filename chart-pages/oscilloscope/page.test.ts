import type { AnalysisPageMessage } from '@/components/webview/contracts/analysis';
import { DomainType } from '@/core/config/enums';
import { findPeaks } from './marks/peaks';
import { marksOf } from './marks/marksOf';
import { paintMarks } from './marks/paintMarks';
import { createPage } from './page';
import { spectrumPlan } from './plans/spectrumPlan';
import { xFactor, yFactor } from './state/display';
import { gripOf } from './state/touch';

// There is no document here to build the box from.
jest.mock('../charts/tip', () => ({ tipBox: (title: string, rows: object[]) => ({ title, rows }) }));

const peaksAt = (...places: number[]) =>
  Array.from({ length: 100 }, (_, hz): [number, number] => [hz, places.includes(hz) ? 10 + hz / 100 : 0.1]);

const chart = {
  currentDomainType: DomainType.FREQUENCY,
  unit: 'inches/second',
  sensorNameArray: ['Axial', 'Vertical'],
  sensorColorArray: ['#111111', '#222222'],
  sensorKeys: ['12_1_4', '12_2'],
  plotDataArray: [peaksAt(25, 50), peaksAt(30)],
  timeUnit: 's',
  decimalScale: 4,
  selectedEventSpeedHz: 25,
  currentValueFrequencyUnit: 'Hz',
  targetFrequencyUnit: 'Hz',
  currentValueType: 'Peak',
  targetValueType: 'Peak',
  nbPlotData: [],
};

const openPage = (data: object = {}) => {
  const posts: [string, unknown][] = [];
  const page = createPage((type, content) => posts.push([type, content]));
  const send = (type: string, content: object = {}) =>
    page.receive({ type: `type.${type}`, data: content } as AnalysisPageMessage);
  send('allSensorData', { ...chart, ...data });
  const touchAt = (x: number) => page.touch({ series: 0, point: x, x }, gripOf(page.get(), x), [0, 99]);
  return { page, posts, send, touchAt, told: () => posts.splice(0) };
};

it('keeps a range set by hand until the amplitudes are read as another value type', () => {
  const { page, send } = openPage();
  send('yAxisScale', { isManualYAxisEnabled: true, minYValue: 1, maxYValue: 5 });
  send('valueTypeChange', { valueType: 'Peak' });
  expect(page.get().yRange).toEqual({ minYValue: 1, maxYValue: 5 });
  send('valueTypeChange', { valueType: 'RMS' });
  expect(page.get().yRange).toBeNull();
  expect(yFactor(page.get())).toBeCloseTo(Math.SQRT1_2, 4);
});

it('forgets a range that the user gives up while the next spectrum loads', () => {
  const { page, send } = openPage();
  send('yAxisScale', { isManualYAxisEnabled: true, minYValue: 1, maxYValue: 5 });
  send('resetChartData');
  send('yAxisScale', { isManualYAxisEnabled: false, minYValue: 0, maxYValue: 15 });
  send('allSensorData', chart);
  expect(page.get().yRange).toBeNull();
});

it('tells its own range again once a shared one is given up', () => {
  const { page, send, told } = openPage({ manualYAxisScaleData: { minYValue: 1, maxYValue: 5 } });
  send('yAxisScale', { isManualYAxisEnabled: false, minYValue: 1, maxYValue: 5 });
  told();
  send('allSensorData', {
    ...chart,
    plotDataArray: [
      [
        [0, 0],
        [99, 900],
      ],
    ],
  });
  page.tellView([0, 99]);
  expect(told()).toContainEqual(['type.initialYAxisScale', { minYValue: 0, maxYValue: 1000 }]);
});

it('chooses its own range again for another unit, and tells it though a shared view brought one', () => {
  const manualYAxisScaleData = { minYValue: 1, maxYValue: 5 };
  const { page, send, told } = openPage();
  page.tellView([0, 99]);
  send('allSensorData', { ...chart, manualYAxisScaleData });
  page.tellView([0, 99]);
  expect(page.get().yRange).toEqual(manualYAxisScaleData);
  send('allSensorData', { ...chart, unit: 'G', manualYAxisScaleData });
  expect(page.get().yRange).toBeNull();
  told();
  page.tellView([0, 99]);
  expect(told()).toEqual([['type.initialYAxisScale', { minYValue: 0, maxYValue: 15 }]]);
});

it('keeps harmonics at their frequency when the chart changes its units, and tells it in Hz', () => {
  const { page, send, touchAt, told } = openPage();
  send('harmonicsConfig', { isEnabled: true, isLocked: false, count: 3 });
  touchAt(25);
  send('frequencyUnitChange', { frequencyUnit: 'Orders' });
  send('speedHzChange', { speedHz: 0 });
  expect(marksOf(page.get(), [0, 99])[0]).toMatchObject({ x: 25, label: '25 Hz' });
  send('speedHzChange', { speedHz: 25 });
  expect(xFactor(page.get())).toBe(1 / 25);
  expect(marksOf(page.get(), [0, 99])).toMatchObject([
    { x: 25, label: '1 Orders' },
    { x: 25 },
    { x: 25 },
    { x: 50, label: '2x' },
    { x: 50 },
    { x: 50 },
    { x: 75, label: '3x' },
    { x: 75 },
    { x: 75 },
  ]);
  expect(told()).toEqual([]);
  send('harmonicsConfig', { isEnabled: true, isLocked: true, count: 3 });
  expect(told()).toEqual([['type.harmonics1xFreqHzConfig', { freqHz: 25, pointIndex: 25, sensorKey: '12_1_4' }]]);
  touchAt(60);
  expect(page.get().harmonics.firstHz).toBe(25);
});

it.each([
  ['harmonics', 'harmonicsConfig', { isEnabled: true, isLocked: true, count: 3 }, { freqHz: 50, sensorKey: '12_1_4' }],
  [
    'sidebands',
    'sidebandConfig',
    { isEnabled: true, isCFLocked: true, isSBLocked: false },
    { middleSidebandHzX: 50, sidebandSeriesId: '12_1_4' },
  ],
])('names the sensor of %s that nobody has moved', (_, type, config, expected) => {
  const { send, told } = openPage();
  send(type, config);
  expect(told()).toEqual([[expect.any(String), expect.objectContaining(expected)]]);
});

it('leaves the app what it knows of shared tools', () => {
  const sidebandData = { middleSidebandHzX: 50, sidebandDelta: 5, sidebandSeriesId: '12_2' };
  const locks = { isEnabled: true, isCFLocked: true, isSBLocked: true };
  const { send, told, touchAt } = openPage({
    harmonicsData: { count: 4, freqHz1x: 25 },
    sidebandData: { ...sidebandData, ...locks },
  });
  const harmonics = { isEnabled: true, isLocked: true, count: 4 };
  send('harmonicsConfig', harmonics);
  send('sidebandConfig', locks);
  expect(told()).toEqual([['type.sidebandData', { ...sidebandData, ...locks }]]);
  send('sidebandConfig', { isEnabled: false, isCFLocked: false, isSBLocked: false });
  send('harmonicsConfig', { ...harmonics, isLocked: false });
  touchAt(30);
  send('harmonicsConfig', harmonics);
  expect(told()).toEqual([['type.harmonics1xFreqHzConfig', { freqHz: 30, pointIndex: 30, sensorKey: '12_1_4' }]]);
});

it.each([
  ['the stretch that was looked at', [10, 60] as const, false, { fMinHz: 10, fMaxHz: 60 }],
  ['all of it, however far it reaches', [0, 99] as const, false, null],
  ['all of it, also after a waveform', [0, 99] as const, true, null],
])('another spectrum opens on %s', (_, shown, hasWaveform, expected) => {
  const { page, send, told } = openPage({ fftFreqLimit: { fMinHz: 1, fMaxHz: 2 } });
  page.tellView(shown);
  const [, fftFreqLimit] = told().find(([type]) => type === 'type.fftFreqLimitConfig')!;
  if (hasWaveform) send('allSensorData', { ...chart, ...wave, fftFreqLimit });
  send('allSensorData', { ...chart, plotDataArray: [[...peaksAt(25), [5000, 0]], peaksAt()], fftFreqLimit });
  expect(page.get().peakLimit).toEqual(expected);
});

it('places sidebands evenly about their carrier and tells them once they are locked', () => {
  const { page, send, touchAt, told } = openPage();
  const config = { isEnabled: true, isCFLocked: false, isSBLocked: false };
  send('sidebandConfig', config);
  touchAt(50);
  send('sidebandConfig', { ...config, isCFLocked: true });
  touchAt(45);
  // Ignored: with the lower sideband at 0, the upper one would lie outside the view.
  touchAt(0);
  expect(page.get().sidebands).toMatchObject({ carrierHz: 50, lowerHz: 45, upperHz: 55 });
  send('sidebandConfig', { isEnabled: true, isCFLocked: true, isSBLocked: true });
  expect(told().map(([, data]) => data)).toMatchObject([
    { middleSidebandHzX: 50, sidebandDelta: 0 },
    { middleSidebandHzX: 50, sidebandDelta: 5, sidebandSeriesId: '12_1_4' },
  ]);
});

it('opens a shared view as it was left', () => {
  const { page, told } = openPage({
    targetFrequencyUnit: 'CPM',
    selectedSeriesSensorKeys: ['12_4_1'],
    peakCount: 7,
    fftFreqLimit: { fMinHz: 10, fMaxHz: 60 },
    harmonicsData: { count: 4, freqHz1x: 25 },
    sidebandData: { middleSidebandHzX: 50, sidebandDelta: 5, isEnabled: true, isCFLocked: true, isSBLocked: true },
    manualYAxisScaleData: { minYValue: 1, maxYValue: 9 },
  });
  expect(page.get()).toMatchObject({
    series: [{ isShown: true }, { isShown: false }],
    peaks: { isOn: true, count: 7 },
    peakLimit: { fMinHz: 10, fMaxHz: 60 },
    harmonics: { isOn: true, isLocked: true, count: 4, firstHz: 25 },
    sidebands: { lowerHz: 45, upperHz: 55 },
    yRange: { minYValue: 1, maxYValue: 9 },
  });
  told();
  page.tellView([600, 3600]);
  expect(told()).toEqual([['type.fftFreqLimitConfig', { fMinHz: 10, fMaxHz: 60 }]]);
});

it('shows a waveform as a whole after a zoomed spectrum, which then opens as it was left', () => {
  const zoomed = { fftFreqLimit: { fMinHz: 10, fMaxHz: 60 } };
  const { page, send } = openPage(zoomed);
  send('allSensorData', { ...chart, ...zoomed, currentDomainType: DomainType.TIME });
  expect(page.get().peakLimit).toBeNull();
  send('allSensorData', { ...chart, ...zoomed });
  expect(page.get().peakLimit).toEqual(zoomed.fftFreqLimit);
});

it.each([
  { isManualYAxisEnabled: false, minYValue: 1, maxYValue: 5 },
  { isManualYAxisEnabled: true, minYValue: 0, maxYValue: 0 },
  { isManualYAxisEnabled: true, minYValue: 6, maxYValue: 5 },
])('chooses its own range of amplitudes again for %o', scale => {
  const { page, send, told } = openPage();
  send('yAxisScale', { isManualYAxisEnabled: true, minYValue: -1, maxYValue: 5 });
  expect(page.get().yRange).toEqual({ minYValue: -1, maxYValue: 5 });
  send('yAxisScale', scale);
  expect(page.get().yRange).toBeNull();
  expect(told()).toEqual([['type.initialYAxisScale', { minYValue: 0, maxYValue: 15 }]]);
});

it('tells the range of the stretch that shows, also when the app repeats its own settings', () => {
  const { page, send, told } = openPage({ plotDataArray: [peaksAt(25)] });
  page.tellView([60, 99]);
  send('yAxisScale', { isManualYAxisEnabled: false, minYValue: 0, maxYValue: 0.15 });
  const ranges = told().filter(([type]) => type === 'type.initialYAxisScale');
  expect(ranges.at(-1)).toEqual(['type.initialYAxisScale', { minYValue: 0, maxYValue: 0.12 }]);
});

it('takes no rounding errors for a signal', () => {
  const quiet = peaksAt(25).map(([x, y]): [number, number] => [x, x < 50 ? y : 1e-16]);
  const { page, told } = openPage({ plotDataArray: [quiet] });
  page.tellView([60, 99]);
  expect(told()).toContainEqual(['type.initialYAxisScale', { minYValue: 0, maxYValue: 15 }]);
});

it('tells which series still show', () => {
  const { page, told } = openPage();
  page.pressLegend(0);
  expect(told()).toEqual([['type.selectedChartSeriesSensorKeys', { sensorKeys: ['12_2'] }]]);
});

const wave = { currentDomainType: DomainType.TIME, plotDataArray: [Array.from({ length: 1001 }, (_, us) => [us, 0])] };

it('stretches windows anew beside those that stand, and slides them from inside', () => {
  const { page, send } = openPage({ ...wave, sensorNameArray: ['Axial'] });
  send('slidingWindowConfig', { isEnabled: true, count: 2 });
  expect(page.get().windows).toMatchObject({ startUs: 250, widthUs: 250 });
  const drag = (from: number, to: number) => {
    const grip = gripOf(page.get(), from);
    for (const x of [from, to]) page.touch({ series: 0, point: x, x }, grip, [0, 1000]);
    return page.get().windows;
  };
  expect(drag(100, 140)).toMatchObject({ startUs: 100, widthUs: 40 });
  expect(drag(150, 200)).toMatchObject({ startUs: 150, widthUs: 40 });
  expect(marksOf(page.get(), [0, 1000])[0]?.label).toBe('0.04 ms | 25000 Hz');
});

it('tells the times of delta markers once both are locked', () => {
  const { page, send, touchAt, told } = openPage({ ...wave, sensorNameArray: ['Axial'] });
  send('deltaMarkersConfig', { isEnabled: true, initialLocked: false, finalLocked: false });
  touchAt(100);
  send('deltaMarkersConfig', { isEnabled: true, initialLocked: true, finalLocked: false });
  touchAt(400);
  send('deltaMarkersConfig', { isEnabled: true, initialLocked: true, finalLocked: true });
  touchAt(900);
  expect(page.get().markers).toMatchObject({ initialTS: 100, finalTS: 400 });
  expect(told()).toEqual([['type.deltaMarkersLockedData', { initialTS: 100, finalTS: 400 }]]);
});

const strokes = ['fillRect', 'setLineDash', 'beginPath', 'moveTo', 'lineTo', 'stroke', 'arc', 'fill'];

/** What is written over a chart of 100 x 100 pixels, by the height at which it stands. */
const textsOver = (data: object, [from, to]: readonly [number, number]) => {
  const texts = new Map<number, string>();
  const pen = {
    ...Object.fromEntries(strokes.map(name => [name, () => undefined])),
    measureText: (text: string) => ({ width: text.length * 6 }),
    fillText: (text: string, _x: number, y: number) => texts.set(y, text),
  };
  const toX = (x: number) => ((x - from) / (to - from)) * 100;
  const scale = { left: 0, top: 0, width: 100, height: 100, toX, toY: (y: number) => 100 - y * 5 };
  const marks = marksOf(openPage(data).page.get(), [from, to]);
  paintMarks(pen as unknown as CanvasRenderingContext2D, marks, scale);
  return [...texts.values()];
};

it.each([
  [
    'the distance of close markers',
    { ...wave, deltaMarkersLockedData: { initialTS: 400, finalTS: 420 } },
    [0, 1000] as const,
    ['0.4 ms', '\u0394 0.02 ms | 50000 Hz'],
  ],
  [
    'the distance of close sidebands',
    {
      sidebandData: { middleSidebandHzX: 50, sidebandDelta: 2, isEnabled: true, isCFLocked: true, isSBLocked: true },
    },
    [0, 99] as const,
    ['CF 50 Hz \u00b1 2 Hz'],
  ],
  [
    'the highest peak, whichever line it belongs to',
    { plotDataArray: [peaksAt(48), peaksAt(50)], peakCount: 1 },
    [0, 99] as const,
    ['50 Hz', '10.5'],
  ],
])('a narrow chart has room for %s', (_, data, shown, texts) => expect(textsOver(data, shown)).toEqual(texts));

it('keeps windows where they were drawn when a spectrum or another event comes between', () => {
  const { page, send } = openPage(wave);
  const slidingWindowConfig = { isEnabled: true, count: 2 };
  send('slidingWindowConfig', slidingWindowConfig);
  const grip = gripOf(page.get(), 100);
  for (const x of [100, 140]) page.touch({ series: 0, point: x, x }, grip, [0, 1000]);
  send('slidingWindowConfig', { isEnabled: false, count: 2 });
  send('allSensorData', chart);
  send('slidingWindowConfig', slidingWindowConfig);
  const plotDataArray = wave.plotDataArray.map(line => line.map(([x, y]) => [x! + 5000, y]));
  send('allSensorData', { ...chart, ...wave, plotDataArray, slidingWindowConfig });
  expect(page.get().windows).toMatchObject({ startUs: 5100, widthUs: 40 });
});

describe('delta markers in the chart of another event', () => {
  const later = { ...wave, plotDataArray: wave.plotDataArray.map(line => line.map(([x, y]) => [x! + 5000, y])) };
  const config = (lock: boolean) => ({ isEnabled: true, initialLocked: lock, finalLocked: lock });

  it('keep their distance from its start, locked or not', () => {
    const { page, send, touchAt, told } = openPage(wave);
    send('deltaMarkersConfig', config(false));
    touchAt(100);
    send('deltaMarkersConfig', { ...config(false), initialLocked: true });
    touchAt(400);
    send('allSensorData', { ...chart, ...later });
    expect(page.get().markers).toMatchObject({ isOn: true, initialTS: 5100, finalTS: 5400 });
    send('deltaMarkersConfig', config(true));
    const [[, deltaMarkersLockedData]] = told() as [[string, object]];
    send('allSensorData', { ...chart, ...wave, deltaMarkersLockedData });
    expect(page.get().markers).toMatchObject({ isOn: true, isFinalLocked: true, initialTS: 100, finalTS: 400 });
    expect(told()).toEqual([['type.deltaMarkersLockedData', { initialTS: 100, finalTS: 400 }]]);
  });

  it('stand where a shared view had them', () => {
    const deltaMarkersLockedData = { initialTS: 5200, finalTS: 5300 };
    const { page } = openPage({ ...later, deltaMarkersLockedData });
    expect(page.get().markers).toMatchObject({ isOn: true, isFinalLocked: true, ...deltaMarkersLockedData });
  });
});

it.each([
  ['harmonics', 'harmonicsConfig', { isEnabled: true, isLocked: false, count: 3 }, '50 Hz'],
  ['sidebands', 'sidebandConfig', { isEnabled: true, isCFLocked: false, isSBLocked: false }, 'CF 50 Hz'],
])('draws %s again that a page hears of before its data', (_, type, config, label) => {
  const page = createPage(() => undefined);
  const send = (name: string, data: object) => page.receive({ type: `type.${name}`, data } as AnalysisPageMessage);
  send(type, config);
  send('allSensorData', chart);
  expect(marksOf(page.get(), [0, 99])).toContainEqual(expect.objectContaining({ x: 50, label }));
});

it('adds single readings to a chart that began without any, and holds the view once the user has moved it', () => {
  const { page, send, told } = openPage();
  send('configData', { currentDomainType: DomainType.TIME, isSingleValueSensor: true });
  send('resetChartData');
  send('singleValueSensorData', { epoch: 1, value: 5, interval: 700 });
  send('allSensorData', {
    ...chart,
    currentDomainType: DomainType.TIME,
    sensorNameArray: ['Surface'],
    plotDataArray: [],
  });
  send('singleValueSensorData', { epoch: 2, value: 6, interval: 900 });
  expect(page.get()).toMatchObject({ intervalMs: 900, series: [{ points: [[2, 6]] }] });
  page.leaveNewest();
  page.leaveNewest();
  expect(told()).toEqual([['type.extremesChanged', {}]]);
  send('extremesChanged');
  expect(page.get().followsNewest).toBe(true);
});

it('reads the peak beside which a finger presses', () => {
  const state = openPage().page.get();
  const plan = spectrumPlan(state, state.series, { width: 400, height: 200 });
  const tip = plan.tipFor?.(0.25) as (touched: { axisValue: number }[]) => unknown;
  expect(tip([{ axisValue: 51 }])).toMatchObject({ title: '50 Hz', rows: [{ value: '10.5000 in/s Pk' }, {}] });
});

it('finds peaks, not the bumps at their feet', () => {
  const points = [0, 1, 9, 4, 5, 4, 0, 0, 0, 3, 0, 0, 0, 6].map((y, x): [number, number] => [x, y]);
  expect(findPeaks(points, 0, 20, 5)).toEqual([
    [2, 9],
    [13, 6],
    [9, 3],
  ]);
  expect(findPeaks(points, 3, 20, 1)).toEqual([[13, 6]]);
  expect(
    findPeaks(
      [
        [0, 0],
        [1, 1e-16],
        [2, 0],
      ],
      0,
      20,
      1,
    ),
  ).toEqual([]);
});
