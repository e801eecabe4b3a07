/*
 * Checks links in both directions: settings become the exact text of a link, and parameters become
 * settings again. The cases under "opening" then run the saga that handles route parameters in a
 * test workflow: they send it actions, await flow.actions(), and look at the actions or the state
 * that result. The samples near the top are shared, so a case that needs other values spreads them
 * into a new object instead of changing them. The last case covers the pause between two share
 * sheets.
 */
import type { Dispatch } from 'redux';
import { DomainType, VANavigationSource } from '@/core/config/enums';
import { phoneRecords } from '@/core/phone/records';
import type { StoreAction } from '@/core/reducer';
import { MergedAssetListActions } from '@/features/device/assets/public';
import { sampleDevice } from '@/test/sampleSite';
import { startVAWorkflow, typesOf } from '@/test/vaWorkflow';
import { VAMasterControllerActions } from '../controller/actions';
import { builtInVASettings } from '../controller/settingRules';
import type { LiveModeSensorData } from '../liveMode';
import { VASensorListActions } from '../sensors/actions';
import type { VASensorListEntry, VASettings } from '../types';
import { VASource } from '../vaSource';
import { VARouteParamHandlerActions } from './actions';
import {
  type ChartAnalysisState,
  getBookmarkFromVASettings,
  getOrbitPlotBookmarkURL,
  getWaterfallChartBookmarkURL,
} from './bookmarks';
import { handleWorkflowQueryParamsNavigation } from './openAnalysis';
import { settingsFromParams } from './paramSettings';
import { watchVARouteParamHandlerSaga } from './routeParamHandler';
import { shareBookmarkURL } from './shareBookmark';
import { extractNBDPIDListFromMarkNBKeys, parseSensorKeys } from './sensorKeys';
import type { VANavigationParams } from './types';

/**
 * The first id gives the sensor its name, so sensor(12, 344, 345) is "Sensor 344" with two data
 * points, both at a rate of 3200.
 */
const sensor = (deviceID: number, ...ids: number[]): VASensorListEntry => ({
  deviceID,
  deviceName: `Pump ${deviceID}`,
  name: `Sensor ${ids[0]}`,
  dpids: ids.map(id => ({ id, name: '', odr: 3200 })),
  isSelected: false,
});
/**
 * Pump 12 has a sensor with two data points, so a key can name a sensor by a data point that isn't
 * its first.
 */
const devices = [
  { deviceID: 12, deviceName: 'Pump 12', sensorList: [sensor(12, 344, 345), sensor(12, 346)] },
  { deviceID: 13, deviceName: 'Pump 13', sensorList: [sensor(13, 1), sensor(13, 2)] },
];

// In the first row, 345 is the second data point of the sensor that starts with 344, so that
// sensor is found, and 13 alone takes both sensors of its device. A third part, as in 12_345_9,
// changes nothing, and an empty second part, as in 12_, acts as if only the device were named. A
// device that isn't a number or isn't in the list yields no entry.
it.each([
  ['12_345,13', [[344], [1, 2]]],
  ['12_345_9', [[344]]],
  ['12_', [[344, 346]]],
  ['x_1,99', []],
])('the keys %s name the sensors %j', (keys, expected) => {
  const found = parseSensorKeys(keys, devices);
  // Each sensor is known by its first data point, grouped by device, which keeps the expected
  // lists short.
  expect(found.map(({ sensorList }) => sensorList.map(({ dpids }) => dpids[0]!.id))).toEqual(expected);
});

// Each key has three parts, and the narrowband is the last: 7_100_200 gives 200. The ids stay
// texts.
it('reads the narrowbands of marks', () => {
  expect(extractNBDPIDListFromMarkNBKeys('7_100_200,12_101_201')).toEqual(['200', '201']);
});

/**
 * Only the map from device to data points matters to the links; the other fields are there to
 * satisfy the type.
 */
const narrowband = (deviceNBDataMap: NonNullable<VASettings['selectedNarrowband']>['deviceNBDataMap']) => ({
  name: 'Gear',
  fmin: 1,
  fmax: 2,
  nb_type: '',
  peak_amplitude: 1,
  frequency_at_peak_amp: 1,
  deviceNBDataMap,
});
/**
 * The first sensor has two data points yet stands in the link as 7_71, by its first one.
 */
const settings: VASettings = {
  ...builtInVASettings(),
  dateTimeRange: { startTS: 1000, endTS: 2000 },
  selectedSensors: [sensor(7, 71, 72), sensor(12, 121)],
  selectedODR: 3200,
  yAxisUnit: 'inches/second',
  valueType: 'Peak-to-Peak',
};
/**
 * Harmonics are on and locked and the Y axis is manual, so both show up in the link; the sideband
 * is off and there is no frequency limit, so neither of these does.
 */
const chart: ChartAnalysisState = {
  isPeakSearchEnabled: true,
  peakCount: 9,
  isHarmonicsEnabled: true,
  isHarmonicsLocked: true,
  harmonicsCount: 8,
  current1xHarmonicsConfig: { freqHz: 12.5, pointIndex: 3, sensorKey: '7_71' },
  isSidebandEnabled: false,
  isCarrierFreqLocked: false,
  isSidebandLocked: false,
  isManualYAxisEnabled: true,
  minYValue: -5,
  maxYValue: 20,
  selectedEventDataSeriesSensorKeys: ['7_71', '12_121'],
  selectedTrendlineSeriesNBDpidKeys: [],
};

it('writes links in the form that the portal reads', () => {
  // Device 12 is written before 7, but JavaScript lists integer keys in ascending order, so the
  // expected text starts with 7. Each mark joins device, raw data point and narrowband data point:
  // 7_100_200.
  const marked = narrowband({
    12: { dpids: [201], raw_dpids: [101], raw_dp_names: [''] },
    7: { dpids: [200], raw_dpids: [100], raw_dp_names: [''] },
  });
  const event = { eventID: 5, deviceID: 7, nbDPID: '200', speedHz: null };
  const all = { ...settings, selectedMarkNarrowbands: [marked], selectedEvent: event };
  // Cutting at the slug leaves out the base path, which comes from the deployment settings.
  // Comparing the whole remainder pins the order of the keys and the escaping as well, such as %2C
  // for a comma.
  expect(getBookmarkFromVASettings('acme', all, chart, { deltaMarkersLockedData: null }).split('acme')[1]).toBe(
    '/app/workflow/vibration-analysis?fftDomainType=frequency&amplitude=Peak_to_Peak&motionUnit=inches%2Fsecond' +
      '&frequencyUnit=CPM&sensorKeys=7_71%2C12_121&nbDpid=7_200&eventId=5&odr=3200' +
      '&markNBKeys=7_100_200%2C12_101_201&startts=1000&endts=2000&peakCount=9&harmonicsx=12.5&harmonicsFirstIndex=3' +
      '&harmonicsCount=8&harmonicsSpectrumKey=7_71&fftChartScaleYaxis=-5_20' +
      '&legendVisibleEventDataSeriesSensorKeys=7_71%2C12_121',
  );
  // A mark without any data point counts as no mark, so the link must say checkednb=false.
  const unmarked = {
    ...settings,
    selectedMarkNarrowbands: [narrowband({ 7: { dpids: [], raw_dpids: [], raw_dp_names: [] } })],
  };
  const link = getBookmarkFromVASettings('acme', unmarked, chart, {});
  expect(link).toContain('&checkednb=false&');
  // These settings keep the built-in event, which lacks the ids that a link needs, so both event
  // keys are missing.
  expect(link).not.toContain('eventId');
  // With the rate set to null and neither event nor data point chosen, the link ends after the
  // time range. The space in the device's name becomes %20.
  expect(getOrbitPlotBookmarkURL('acme', { ...settings, selectedODR: null }).split('acme')[1]).toBe(
    '/app/workflow/trend-analysis?trendType=orbitPlot&deviceId=7&deviceName=Pump%207&startts=1000&endts=2000',
  );
  // Without a sensor the deviceId key stays, but empty. The counts of 20 and 0 come from the
  // built-in settings.
  expect(getWaterfallChartBookmarkURL('acme', { ...settings, selectedSensors: [] }).split('acme')[1]).toBe(
    '/app/workflow/trend-analysis?trendType=waterfall&deviceId=&startts=1000&endts=2000&frequencyUnit=CPM' +
      '&eventCount=20&skipCount=0&motionUnit=inches%2Fsecond',
  );
});

it.each([
  ['the band in which it was picked', { 7: { dpids: [200, 201], raw_dpids: [], raw_dp_names: [] } }, '7_201'],
  ['another band, chosen since', { 7: { dpids: [300, 301], raw_dpids: [], raw_dp_names: [] } }, '7_300'],
])('names an event by %s', (_, deviceNBDataMap, key) => {
  // The event holds its id as a text while the narrowband lists numbers; 201 still has to be
  // recognised in the first row for the key to stay 7_201.
  const selectedEvent = { eventID: 5, deviceID: 7, nbDPID: '201', speedHz: null };
  const all = { ...settings, selectedEvent, selectedNarrowband: narrowband(deviceNBDataMap) };
  expect(getBookmarkFromVASettings('acme', all, chart, {})).toContain(`&nbDpid=${key}&eventId=5&`);
});

// Several rows pin a fallback. "Time" isn't exactly "time" and so means frequency, an unknown
// amplitude means Peak, an unknown unit Hz, and an unreadable rate 3200. Peak counts of 2 and 100
// move to the bounds 5 and 64, whereas an unreadable one sets nothing. An empty lower zoom limit
// reads as 0, but a time range of zeros is dropped. An event id alone sets nothing, since it needs
// a device too.
it.each<[VANavigationParams, Record<string, unknown>]>([
  [
    { fftDomainType: 'time', amplitude: 'PEAK_TO_PEAK', frequencyUnit: 'Order' },
    { selectedDomain: DomainType.TIME, valueType: 'Peak-to-Peak', frequencyUnit: 'Orders' },
  ],
  [
    { fftDomainType: 'Time', amplitude: 'x', frequencyUnit: 'rpm' },
    { selectedDomain: DomainType.FREQUENCY, valueType: 'Peak', frequencyUnit: 'Hz' },
  ],
  [
    { unit: 'cpm', odr: 'abc' },
    { frequencyUnit: 'CPM', selectedODR: 3200 },
  ],
  [{ peakCount: 2 }, { peakCount: 5 }],
  [{ peakCount: '100' }, { peakCount: 64 }],
  [{ peakCount: 'many', harmonicsCount: 8, harmonicsx: 0 }, {}],
  [
    { harmonicsCount: 8, harmonicsx: 12.5 },
    { harmonicsConfig: { count: 8, freqHz1x: 12.5, firstIndex: 0, sensorKey: '' } },
  ],
  [{ fftChartScaleYaxis: '-5_20' }, { manualYAxisConfig: { minYValue: -5, maxYValue: 20 } }],
  [{ fftChartScaleYaxis: '5' }, {}],
  [{ fftFMinZoomHz: '', fftFMaxZoomHz: 500 }, { fftFreqLimitConfig: { fMinHz: 0, fMaxHz: 500 } }],
  [{ startts: '0', endts: '0' }, {}],
  [{ start: '1', end: '2' }, { dateTimeRange: { startTS: 1, endTS: 2 } }],
  [{ eventId: 4 }, {}],
  [
    { nbDpid: '7_200', eventId: 4 },
    { selectedNBDPID: '200', selectedEventDetails: { eventID: 4, deviceID: 7, nbDPID: '200' } },
  ],
])('%j means %j', (params, expected) => {
  // The cast opens up the two payload fields, which the general action type doesn't offer.
  const written = settingsFromParams(params, VASource.CLOUD_ONLY) as unknown as {
    settingKey: string;
    settingValue: unknown;
  }[];
  // Turns the actions into one object by setting name, so their order doesn't count, and a setting
  // that appears twice would show only its last value.
  expect(Object.fromEntries(written.map(({ settingKey, settingValue }) => [settingKey, settingValue]))).toEqual(
    expected,
  );
});

describe('opening', () => {
  const { startVARouteParamHandling, resetVARouteParamHandling } = VARouteParamHandlerActions;
  // Unless a case says otherwise, the parameters come as a deep link into an analysis of cloud
  // data.
  const open = (
    vaNavigationParams: VANavigationParams,
    source = VANavigationSource.DEEP_LINK,
    vaSource = VASource.CLOUD_ONLY,
  ) => startVARouteParamHandling(source, vaSource, { vaNavigationParams });

  // The rows go from no parameters at all to ones that name something which can't be opened. In
  // the last, no live data was put into the store beforehand, so there is no reading to process.
  it.each([
    ['nothing', open({}), 'Invalid data.'],
    ['no sensor', open({ odr: 100 }), 'Sensor selection failed.'],
    ['a foreign sensor', open({ sensorKeys: '99_1' }), 'No matching sensors found!'],
    [
      'a machine without a powertrain',
      open({ sensorKeys: '14' }),
      'The machine of "Sensor 14" has no powertrain yet, which an analysis needs.',
    ],
    ['an empty live reading', open({ sensorKeys: 1 }, VANavigationSource.LIVE_MODE), 'Failed to process sensor data.'],
  ])('%s says so', async (_, start, message) => {
    const { flow, state } = startVAWorkflow(watchVARouteParamHandlerSaga);
    // Device 14 is known as an asset but isn't in the sensor list sent next. That sets it apart
    // from 99, which is in neither, and gives it a message of its own.
    flow.send(MergedAssetListActions.addDeviceInAssetList([sampleDevice(14, '')]));
    flow.send(VASensorListActions._getSelectSensorListReady(devices));
    flow.send(start);
    // Other actions may come along; what counts is that one of them carries the notification. The
    // title is the same for each failure, only the message differs.
    expect(await flow.actions()).toContainEqual(
      expect.objectContaining({ notification: expect.objectContaining({ title: 'Unable to load data', message }) }),
    );
    // On this status the loading screen leaves, so a message alone wouldn't do.
    expect(state().vaRouteParamHandler.status).toBe('ERROR');
  });

  // A link brings its units along, in lower case here, while the menu brings none, so the
  // remembered initial settings have to hold. Both rows must end in the same state.
  it.each([
    ['a link', { amplitude: 'rms', frequencyUnit: 'hz' }, []],
    [
      "a sensor's menu",
      {},
      [
        VAMasterControllerActions._mutateInitialSetting('valueType', 'RMS'),
        VAMasterControllerActions._mutateInitialSetting('frequencyUnit', 'Hz'),
      ],
    ],
  ])('%s shows its charts in the units that were shared, or used last', async (_, units, remembered) => {
    const { flow, state } = startVAWorkflow(watchVARouteParamHandlerSaga);
    // The settings drawer sends this when an analysis begins.
    flow.send(VAMasterControllerActions.vaSettingApplied(['frequencyUnit', 'valueType']));
    flow.send(VASensorListActions._getSelectSensorListReady(devices));
    for (const action of remembered) flow.send(action);
    flow.send(open({ sensorKeys: '12_345', ...units }));
    await flow.actions();
    // Looks at the applied settings, not at the pending ones in qSettings.
    expect(state().vaMasterController.appliedSettings).toMatchObject({ valueType: 'RMS', frequencyUnit: 'Hz' });
  });

  it('takes over nothing of the analysis that is open', async () => {
    const { flow, state, change } = startVAWorkflow(watchVARouteParamHandlerSaga);
    // Leaves a selected sensor behind, as an analysis that is still open would.
    change({ selectedSensors: [sensor(12, 1)] });
    // Navigation does nothing here, so no loading screen starts, and the empty selection at the
    // end has to come from the call itself.
    const navigation = { navigate: () => undefined };
    // Feeds the workflow and returns the action, as the dispatch of Redux does.
    const dispatch = (<A extends StoreAction>(action: A) => (flow.send(action), action)) as Dispatch;
    handleWorkflowQueryParamsNavigation('acme', {}, VANavigationSource.ALARM, 'VA', dispatch, navigation, 'global');
    await flow.actions();
    expect(state().vaMasterController.qSettings.selectedSensors).toEqual([]);
  });

  it('chooses the sensors in the order of their sender, from which their colours follow', async () => {
    const { flow, state } = startVAWorkflow(watchVARouteParamHandlerSaga);
    flow.send(VASensorListActions._getSelectSensorListReady(devices));
    // The list has device 12 before 13, but the link names 13 first, and the selection must follow
    // the link.
    flow.send(open({ sensorKeys: '13_2,12_346' }));
    await flow.actions();
    const { selectedSensors } = state().vaMasterController.qSettings;
    expect(selectedSensors.map(({ deviceID }) => deviceID)).toEqual([13, 12]);
  });

  it('a live reading needs only its rates', async () => {
    const { flow, state } = startVAWorkflow(watchVARouteParamHandlerSaga);
    // The readings hold nothing but their rates, hence the cast. The rate 100 appears twice and
    // must end up once in odrList, which becomes 100 and 400, with 100 selected.
    const readings = [100, 400, 100].map(odr => ({ odr })) as unknown as LiveModeSensorData[];
    // The readings must be in the store before the start; without them the handling fails, as the
    // empty live reading above does. No sensor list is sent, because this way in doesn't wait for
    // one.
    flow.send(VAMasterControllerActions.setLiveModeData(readings, null, null));
    flow.send(open({ sensorKeys: 1 }, VANavigationSource.LIVE_MODE, VASource.LIVE_UNPROVISIONED_KORVI));
    // The settings have to be applied before success is reported, because the loading screen moves
    // on to the charts at success.
    expect(typesOf(await flow.actions()).slice(-2)).toEqual(['VA_APPLY_SETTINGS', 'SUCCESS']);
    expect(state().vaMasterController).toMatchObject({ odrList: [100, 400], qSettings: { selectedODR: 100 } });
  });

  it('a link that is given up chooses nothing in the next analysis', async () => {
    const { flow, state } = startVAWorkflow(watchVARouteParamHandlerSaga);
    flow.send(open({ sensorKeys: '12_345' }));
    // The reset arrives while the handling still waits for the sensor list.
    flow.send(resetVARouteParamHandling());
    await flow.actions();
    // The list now comes too late. If the wait had outlived the reset, it would pick sensor 12_345
    // here, for whichever analysis is open next.
    flow.send(VASensorListActions._getSelectSensorListReady(devices));
    expect(await flow.actions()).toEqual([]);
    expect(state().sensorList.selectedSensors).toEqual([]);
  });
});

it('opens one share sheet for a double press', () => {
  // Fake timers let the case step through the pause without waiting for it.
  jest.useFakeTimers();
  // Counts all recorded share calls, so the first expectation of 1 also relies on no share having
  // been recorded earlier.
  const sheets = () => phoneRecords.filter(({ service }) => service === 'share').length;
  shareBookmarkURL(jest.fn(), 'https://a.test');
  jest.advanceTimersByTime(300);
  // Comes 300 ms after the first press and must be swallowed; the one after a further 2000 ms must
  // open a sheet again.
  shareBookmarkURL(jest.fn(), 'https://a.test');
  expect(sheets()).toBe(1);
  jest.advanceTimersByTime(2000);
  shareBookmarkURL(jest.fn(), 'https://a.test');
  expect(sheets()).toBe(2);
});
