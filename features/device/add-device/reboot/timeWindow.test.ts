import { getETAToValidRebootTimeWindow } from './timeWindow';

it.each([
  ['10:13:59', 0],
  ['10:14:30', 90],
  ['10:15:59', 1],
  ['10:16:00', 0],
  ['10:29:00', 120],
  ['10:45:10', 50],
  ['10:59:45', 75],
  ['23:59:00', 120],
  ['11:00:30', 30],
])('at %s a sensor has time in %i s', (time, seconds) =>
  expect(getETAToValidRebootTimeWindow(new Date(`2026-03-04T${time}.250`))).toBe(seconds),
);
