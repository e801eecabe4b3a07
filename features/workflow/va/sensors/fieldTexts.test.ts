/*
 * Pins the wording of the sensor fields: sensors stand grouped behind their device even if another
 * device was ticked in between, and an axis name that a live reading repeats is said once.
 */
import { VASource } from '../vaSource';
import { getSensorFieldText, getUnprovOfflineSensorFieldText } from './fieldTexts';

const sensor = (deviceName: string, name: string) => ({ deviceName, name });

it.each([
  [[], ''],
  [[sensor('Pump', 'Axial'), sensor('Pump', 'Vertical')], 'Pump - Axial, Vertical'],
  [[sensor('Pump', 'Axial'), sensor('Fan', 'TVE'), sensor('Pump', 'Vertical')], 'Pump - Axial, Vertical | Fan - TVE'],
])('names chosen sensors %j', (sensors, text) => expect(getSensorFieldText(sensors)).toBe(text));

// The third reading repeats X, which is dropped while X keeps its first place.
it('names each axis of a live reading once', () =>
  expect(
    getUnprovOfflineSensorFieldText(VASource.LIVE_KORVI_USER_LOGGED_OUT, [
      { sensorName: 'X' },
      { sensorName: 'Y' },
      { sensorName: 'X' },
    ]),
  ).toBe('Unknown device - X, Y'));
