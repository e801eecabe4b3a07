import { type ChartTools, changedTools, noReports } from './chartTools';
import { getFormattedSpeedText } from './speedText';
import { toolsFromLink } from './toolsFromLink';

const range = { minYValue: 0, maxYValue: 2 };
const start = changedTools({} as ChartTools, {}, range);
const on = (tools: ChartTools) => Object.keys(tools).filter(key => tools[key as keyof ChartTools] === true);

const after = (...changes: Partial<ChartTools>[]) =>
  on(changes.reduce((tools: ChartTools, change) => changedTools(tools, change, range), start));

it.each<[string, Partial<ChartTools>[], string[]]>([
  [
    'a second tool ends the first',
    [{ isPeakSearchEnabled: true }, { isHarmonicsEnabled: true }],
    ['isHarmonicsEnabled'],
  ],
  [
    'tools of the other domain stay',
    [{ isPeakSearchEnabled: true }, { isSlidingWindowEnabled: true }, { isDeltaMarkersEnabled: true }],
    ['isPeakSearchEnabled', 'isDeltaMarkersEnabled'],
  ],
  ['two at once end each other', [{ isPeakSearchEnabled: true, isHarmonicsEnabled: true }], []],
  [
    'a lock goes with what it locks',
    [
      { isSidebandEnabled: true },
      { isCarrierFreqLocked: true },
      { isSidebandLocked: true },
      { isCarrierFreqLocked: false },
    ],
    ['isSidebandEnabled'],
  ],
  [
    'both markers are free once they are off',
    [
      { isDeltaMarkersEnabled: true },
      { isInitialDeltaMarkersLocked: true },
      { isFinalDeltaMarkersLocked: true },
      { isDeltaMarkersEnabled: false },
    ],
    [],
  ],
])('%s', (_, changes, expected) => expect(after(...changes)).toEqual(expected));

it('gives the range of the chart back when the own one is switched off', () => {
  const own = changedTools(start, { isManualYAxisEnabled: true, maxYValue: 9 }, range);
  expect(own.maxYValue).toBe(9);
  expect(changedTools(own, { isManualYAxisEnabled: false }, range)).toMatchObject(range);
});

it('opens a shared view with its tools, and uses each setting once', () => {
  const { tools, reports, used } = toolsFromLink({
    peakCount: 0,
    harmonicsConfig: { count: 8, freqHz1x: 24.6, firstIndex: 31, sensorKey: '7_1' },
    deltaMarkersData: { initialTS: 1, finalTS: 2 },
    legendVisibleEventDataSeriesSensorKeys: [],
  });
  expect(on(tools as ChartTools)).toEqual([
    'isHarmonicsEnabled',
    'isHarmonicsLocked',
    'isDeltaMarkersEnabled',
    'isInitialDeltaMarkersLocked',
    'isFinalDeltaMarkersLocked',
  ]);
  expect(reports).toEqual({
    ...noReports,
    current1xHarmonicsConfig: { freqHz: 24.6, pointIndex: 31, sensorKey: '7_1' },
    deltaMarkersLockedData: { initialTS: 1, finalTS: 2 },
  });
  expect(used).toEqual(['legendVisibleEventDataSeriesSensorKeys', 'harmonicsConfig', 'deltaMarkersData']);
});

it.each([
  [25, 'CPM', '1500.00'],
  ['25.5', 'Hz', '25.50'],
  [null, 'Hz', '--'],
  ['', 'CPM', '--'],
])('writes a speed of %s in %s', (speed, unit, text) => expect(getFormattedSpeedText(speed, unit)).toBe(text));
