import {
  accelerometerLoggingTimePowerMin,
  accelerometerTempHumiditySamplingIntervalBattery,
  accelerometerTempHumiditySamplingIntervalPowerOptions,
  generateTimeIntervals,
  tempHumidityLoggingTimeBatteryHrOptions,
  tempHumidityLoggingTimePowerMin,
  tempHumidityLoggingTimePowerMinOptions,
} from './intervals';

const labels = (options: readonly { label: string }[]) => options.map(({ label }) => label);

it('writes whole minutes and hours, after the choice to follow the other side', () => {
  expect(generateTimeIntervals([1 / 60, 3 / 60, 7 / 60, 1, 12])).toEqual([
    { label: 'Every 1 mins', value: 'Every 1 min' },
    { label: 'Every 3 mins', value: 'Every 3 min' },
    { label: 'Every 7 mins', value: 'Every 7 min' },
    { label: 'Every 1 hrs', value: 'Every 1 hr' },
    { label: 'Every 12 hrs', value: 'Every 12 hr' },
  ]);
});

it.each([
  [accelerometerLoggingTimePowerMin, 10, 'Same as Battery', 'Every 15 mins', 'Every 12 hrs'],
  [tempHumidityLoggingTimePowerMin, 10, 'Same as Power', 'Every 15 mins', 'Every 12 hrs'],
  [tempHumidityLoggingTimeBatteryHrOptions, 11, 'Same as Power', 'Every 15 mins', 'Every 24 hrs'],
  [tempHumidityLoggingTimePowerMinOptions, 15, 'Same as Battery', 'Every 5 mins', 'Every 12 hrs'],
  [accelerometerTempHumiditySamplingIntervalBattery, 14, 'Same as Power', 'Every 10 mins', 'Every 24 hrs'],
  [accelerometerTempHumiditySamplingIntervalPowerOptions, 20, 'Same as Battery', 'Every 1 mins', 'Every 24 hrs'],
])('offers the right choices (%#)', (options, count, first, second, last) => {
  const offered = labels(options);
  expect([offered.length, offered[0], offered[1], offered.at(-1)]).toEqual([count, first, second, last]);
});
