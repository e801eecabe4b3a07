import type { DatapointRecord } from '@/core/records/datapoint';
import type { FetchStatus } from '@/core/reducer';
import { allGroups, type DatapointGroup, filterDatapointsByDPGroup, handleDefaultSelectedDPGroups } from './groups';
import { haveListsFailed, messageInPlaceOfCharts } from './placeholder';
import { datapointRows } from './rows';

const datapoint = (dpid: number, sensor_type: string, sequence_id = dpid): DatapointRecord => ({
  dpid,
  dp_name: '',
  datapoint_type: '',
  sensor_type,
  sequence_id,
});

const datapoints = Object.fromEntries(
  ['sns_humidity', 'sns_narrowband', 'sns_csq', 'external'].map((type, place) => [
    place + 1,
    datapoint(place + 1, type),
  ]),
);

it.each<[DatapointGroup[], number[]]>([
  [['Humidity & Temperature', 'TVE'], [1]],
  [
    ['Narrowband', 'Other'],
    [2, 3, 4],
  ],
  [[], []],
])('%j are shown by the datapoints %j', (selection, dpids) =>
  expect(filterDatapointsByDPGroup(datapoints, selection).map(({ dpid }) => dpid)).toEqual(dpids),
);

const usual = ['Humidity & Temperature', 'TVE', 'Battery'];

it.each([
  ['1', '', usual],
  ['2', '', ['Narrowband']],
  ['2', 'SCADA', allGroups],
  ['3', [], ['Other']],
  ['99', '', ['Other']],
])('whoever comes for datapoint %s of a sensor with data from %j sees %j', (dpid, source, selection) =>
  expect(handleDefaultSelectedDPGroups(dpid, datapoints, source)).toEqual(selection),
);

it.each<[DatapointGroup[], string]>([
  [[], 'No sensor types selected'],
  [allGroups.toReversed(), 'No datapoints configured to this device'],
  [['TVE'], 'No datapoints available for the selected sensor types'],
])('without datapoints for %j says: %s', (selection, text) => {
  const messageAfter = (status: FetchStatus, latestStatus: FetchStatus, rowCount = 0) =>
    messageInPlaceOfCharts({ status, latestStatus }, rowCount, selection);
  expect(messageAfter('SUCCESS', 'SUCCESS')).toBe(text);
  expect(messageAfter('SUCCESS', 'ERROR')).toBeUndefined();
  expect(messageAfter('SUCCESS', 'PROGRESS')).toBeUndefined();
  expect(messageAfter('SUCCESS', 'SUCCESS', 1)).toBeUndefined();
});

it.each<[FetchStatus, FetchStatus, boolean]>([
  ['ERROR', 'INIT', true],
  ['SUCCESS', 'ERROR', true],
  ['PROGRESS', 'ERROR', false],
  ['SUCCESS', 'SUCCESS', false],
])('datapoints %s with readings %s have failed: %s', (status, latestStatus, hasFailed) =>
  expect(haveListsFailed({ status, latestStatus })).toBe(hasFailed),
);

it('tells the last value of each datapoint, of a recording its peak', () => {
  const peak = { peak_amplitude: 0.7, frequency_at_peak_amp: 50 };
  const latest = { 1: [[9, 'Idle'] as [number, string]], 2: [[0, 8, peak] as [number, number, typeof peak]], 3: [] };
  const rows = datapointRows([datapoint(3, '', 4), datapoint(2, '', 5), datapoint(1, '', 4)], latest);
  expect(rows.map(({ data, ...reading }) => ({ dpid: data.dpid, ...reading }))).toEqual([
    { dpid: 3, peak_amplitude: '', frequency_at_peak_amp: '' },
    { dpid: 1, time: 9, value: 'Idle', peak_amplitude: '', frequency_at_peak_amp: '' },
    { dpid: 2, time: 8, value: 0.7, ...peak },
  ]);
});
