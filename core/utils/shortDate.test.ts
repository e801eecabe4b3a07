/** @jest-environment ./test/zones.js */
import { shortDate, timeOfText } from './shortDate';

declare const inZone: <T>(zone: string, run: () => T) => T;

const zones = ['America/Los_Angeles', 'UTC', 'Asia/Kolkata', 'Pacific/Auckland'];

it.each(zones)('a day of the cloud stays that day in %s, also when the clocks change', zone =>
  inZone(zone, () => {
    const days = ['2024-01-01', '2024-03-10', '2024-03-31', '2024-09-29', '2024-11-03', '2024-12-05'];
    expect(days.map(day => shortDate(new Date(timeOfText(day))))).toEqual([
      '1 Jan 24',
      '10 Mar 24',
      '31 Mar 24',
      '29 Sep 24',
      '3 Nov 24',
      '5 Dec 24',
    ]);
    expect(new Date(timeOfText('2024-12-05')).getHours()).toBe(0);
  }),
);

it.each(zones)('a time with a zone is the same moment in %s, one without is local', zone =>
  inZone(zone, () => {
    expect(timeOfText('2024-03-05T12:00:00Z')).toBe(1_709_640_000_000);
    expect(new Date(timeOfText('2024-03-05T07:00:00')).getHours()).toBe(7);
  }),
);
