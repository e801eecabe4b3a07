/*
 * Checks what is concluded from a sensor's name and manufacturer data, and the step title built on
 * the name.
 */
import { getConnectionStepTitle } from '../steps/connectionStepTitle';
import { bleScanningFilterFunction, getDeviceName, getDeviceType, getIsLegacyFW } from './sensorIdentity';

/**
 * Only the last byte serves as the beacon id; without one, the manufacturer data is null.
 */
const sensor = (localName: string | null, lastByte?: number, name: string | null = null) => ({
  localName,
  name,
  manufacturerData: lastByte === undefined ? null : Buffer.from([0x4c, lastByte]).toString('base64'),
});

// A known suffix beats the beacon id: M00 gives Korvi1 although 02 means VevurUduzu. With the
// unknown X00 the sensor counts as legacy, and its unknown id 12 leads to the fallback type.
it.each([
  // local name, last byte: listed, older firmware, type
  ['IOT-12345C00', 0x12, true, false, 'Korvi1C'],
  ['iot-12345s00', 0x12, true, false, 'VevurUduzu'],
  ['iot-12345M00', 0x02, true, false, 'Korvi1'],
  ['iot-12345X00', 0x12, false, true, 'VevurUduzu'],
  ['VevurUduzu-ab', 0x02, true, true, 'VevurUduzu'],
  ['VevurUduzu-ab', 0x04, true, true, 'Korvi1_NN_MPS'],
  ['iotdev 7', 0x01, true, true, 'Korvi1C'],
  ['Nordic', 0x07, true, true, 'VevurUduzu'],
  ['iotbridge', undefined, true, true, 'VevurUduzu'],
  ['Headphones', 0x01, false, true, 'Korvi1C'],
] as const)('knows %s, %p', (name, lastByte, isListed, isLegacy, type) => {
  const device = sensor(name, lastByte);
  expect([bleScanningFilterFunction(device), getIsLegacyFW(device), getDeviceType(device)]).toEqual([
    isListed,
    isLegacy,
    type,
  ]);
});

// The filter reads `localName` alone, while name and type fall back to `name`.
it('shows a name that is not advertised, but lists nobody by it', () => {
  const device = sensor(null, undefined, 'iot-1S00');
  expect([getDeviceName(device), getDeviceType(device), bleScanningFilterFunction(device)]).toEqual([
    'iot-1S00',
    'VevurUduzu',
    false,
  ]);
  expect(getDeviceName()).toBe('N/A');
});

// A sensor without any name has an empty one, so the title stays general.
it.each([
  [false, undefined, 'Connecting to the device'],
  [true, sensor(null), 'Connected to the device'],
  [true, sensor('iot-1S00'), 'Connected to iot-1S00'],
])('titles the connection step (%p, %j)', (isReady, device, title) =>
  expect(getConnectionStepTitle(isReady, device)).toBe(title),
);
