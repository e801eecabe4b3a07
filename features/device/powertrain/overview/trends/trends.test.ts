import type { MergedDatapoint } from '@/features/device/records/public';
import { getTransformedTrendsChartData, requestsFor } from './trendSeries';

const energy: MergedDatapoint = {
  dpid: 120,
  dp_name: 'Total Vibration Energy',
  datapoint_type: 'SNS_TOTAL_VIBRATION_ENERGY',
  sensor_type: 'sns_energy',
  unit: 'inches/second',
  deviceIdAndDpidMap: { 12: 120, 9: 90 },
  otherNames: { 90: 'Energy' },
};

test('each sensor has a line of its own, in the order of ids, with times in milliseconds', () => {
  const readings = {
    12: { data: { 120: [[5_000_000, 1.5]] } },
    9: { data: { 90: [] } },
    40: { data: { 7: [] } },
  } as never;
  const lines = getTransformedTrendsChartData(
    readings,
    [energy],
    [
      { id: 9, name: 'Motor' },
      { id: 12, name: 'Gearbox' },
    ],
  );
  expect(lines.map(({ name, unit, data }) => [name, unit, data])).toEqual([
    ['Motor - Energy', 'in/s', []],
    ['Gearbox - Total Vibration Energy', 'in/s', [[5000, 1.5]]],
    ['Unknown device - Unknown datapoint', expect.any(String), []],
  ]);
});

test('a recording counts by its peak, at its own time', () => {
  const readings = { 12: { data: { 120: [['1798', 5_000_000, { peak_amplitude: 2.5 }]] } } } as never;
  expect(getTransformedTrendsChartData(readings, [energy], [])[0]?.data).toEqual([[5000, 2.5]]);
});

test('a sensor without the datapoint is not asked', () => {
  expect(requestsFor([energy], [12, 13])).toEqual([{ deviceId: 12, dpids: [120] }]);
  expect(requestsFor([], [12])).toEqual([]);
});
