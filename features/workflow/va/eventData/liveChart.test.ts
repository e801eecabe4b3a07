/*
 * Feeds one second of a known tone through grouping and charting, and checks that times and
 * frequencies come out true at several rates.
 */
import { DomainType } from '@/core/config/enums';
import { getClubbedSensorDataWithMetadata, getLiveUnprovModePlotData } from './liveChart';

/** One second of a tone of 1,000 Hz with an amplitude of 0.5. */
const reading = (rateHz: number) => ({
  sensorData: Float64Array.from({ length: rateHz }, (_, at) => 0.5 * Math.sin((2 * Math.PI * 1000 * at) / rateHz)),
  sensorCustomSettings: { sampling_freq: rateHz },
  odr: rateHz,
  sensorName: 'x',
  noOfReadings: rateHz,
  startTSus: 1_700_000_000_000_000,
});

/**
 * A single reading makes a single group with a single series, hence the two first elements.
 */
const chartOf = (rateHz: number, domain: DomainType) => {
  const [group] = getClubbedSensorDataWithMetadata([reading(rateHz)]);
  return getLiveUnprovModePlotData(domain, group!).plotDataArray[0]!;
};

it.each([3200, 26_667, 80_000])('a second at %i Hz lasts a second, and its tone stands where it sounds', rateHz => {
  const times = chartOf(rateHz, DomainType.TIME).map(([timeUs]) => timeUs - 1_700_000_000_000_000);
  // At 80,000 Hz a sample lasts 12.5 µs and the last one starts at 999,988. A period rounded to 13
  // would put it at 1,039,987.
  expect(times.at(-1)).toBe(Math.round(((rateHz - 1) * 1_000_000) / rateHz));
  expect(times.every(Number.isInteger)).toBe(true);
  const highest = chartOf(rateHz, DomainType.FREQUENCY).reduce((high, point) => (point[1] > high[1] ? point : high));
  expect(highest[0]).toBeCloseTo(1000, 0);
  expect(highest[1]).toBeGreaterThan(0.42);
});
