/*
 * Pins down the conversions, short texts and colours that charts show, one table row per case. The
 * converters compare names letter for letter, so a row whose unit or value type differs in case
 * expects its number back unchanged. The rows on names and colours fix which match wins when a
 * text offers several.
 */
import { getConvertedFreqValue, getConvertedVAValueTypeData, getShortUnitText, getTempCtoF } from './units';
import { getTrimmedSensorName } from './sensorTables';
import { getVASeriesColor } from './seriesColours';

// Orders to Orders divides by the ratio of the speeds, 2 / (50 / 25) = 1, unless the orders are
// kept. A speed of 0 counts as 1, so 50 Hz stays 50.
it.each([
  [1500, 'CPM', 'Hz', undefined, false, 25],
  [25, 'Hz', 'CPM', undefined, false, 1500],
  [50, 'Hz', 'Orders', { appliedHz: 25 }, false, 2],
  [50, 'Hz', 'Orders', { appliedHz: 0 }, false, 50],
  [3000, 'CPM', 'Orders', { appliedHz: 25 }, false, 2],
  [2, 'Orders', 'CPM', { appliedHz: 25 }, false, 3000],
  [2, 'Orders', 'Hz', { appliedHz: 25 }, false, 50],
  [2, 'Orders', 'Orders', { appliedHz: 25, targetHz: 50 }, false, 1],
  [2, 'Orders', 'Orders', { appliedHz: 25, targetHz: 50 }, true, 2],
  [7, 'hz', 'CPM', undefined, false, 7],
])('%s %s in %s, speed %o', (value, from, to, speed, keepsOrders, expected) =>
  expect(getConvertedFreqValue(value, from, to, speed, keepsOrders)).toBeCloseTo(expected, 9),
);

it.each([
  ['Peak', 'RMS', 0.7071],
  ['Peak', 'Peak-to-Peak', 2],
  ['RMS', 'Peak', 1.41423],
  ['RMS', 'Peak-to-Peak', 2.82845],
  ['Peak-to-Peak', 'RMS', 0.35355],
  ['Peak-to-Peak', 'Peak', 0.5],
  ['Peak', 'peak', 1],
])('1 %s in %s', (from, to, expected) => expect(getConvertedVAValueTypeData(1, from, to)).toBeCloseTo(expected, 5));

// Each replacement takes the first match only, which is why the second "second" stays whole.
it.each([
  ['inches/second', 'in/s'],
  ['meters/second^2', 'meters/s²'],
  ['second/second', 's/second'],
  ['Fahrenheit', '°F'],
  ['degree-C', '°C'],
  ['PERCENT', '%'],
  ['G', 'G'],
])('writes %s as %s', (unit, expected) => expect(getShortUnitText(unit)).toBe(expected));

it('reads temperatures in Fahrenheit', () => expect([100, -40].map(getTempCtoF)).toEqual([212, -40]));

// Only digits at the very end with a blank before them come off.
it.each([
  ['Axial 3200', 'Axial'],
  ['Sensor 2 100', 'Sensor 2'],
  ['Temp3200', 'Temp3200'],
])('takes the rate off %s', (name, expected) => expect(getTrimmedSensorName(name)).toBe(expected));

// A direction in the name outranks the trace flag, and horizontal is looked for before vertical.
it.each([
  ['Vertical', 2, false, '#008000'],
  ['Pump - HORIZONTAL and vertical', 1, true, '#21436C'],
  ['TVE', 5, false, '#3134D7'],
  ['trace', 3, true, '#a31aff'],
  ['trace', 3, false, '#33d7ae'],
])('colours "%s" number %s', (name, number, isTrace, expected) =>
  expect(getVASeriesColor(name, number, isTrace)).toBe(expected),
);
