// What a sensor says of itself over the air.
import type { Sensor } from './sensor';
import { beaconIds, type SensorType } from './state';

const suffixes: Partial<Record<SensorType, string>> = { Korvi1C: 'C00', VevurUduzu: 'S00', Korvi1: 'M00' };
/** The version of the protocol that new firmware speaks. */
const newProtocol = '12';

export const nameOf = ({ state: { isLegacy, serial_no, type } }: Sensor) =>
  isLegacy ? `vevuruduzu-${serial_no}` : `iot-${serial_no}${suffixes[type] ?? 'S00'}`;

export const advertisementOf = (sensor: Sensor) => {
  const { isLegacy, type, rssi } = sensor.state;
  const localName = nameOf(sensor);
  const data = Buffer.from(`4cbd${isLegacy ? beaconIds[type] : newProtocol}`, 'hex').toString('base64');
  return {
    id: sensor.id,
    name: localName,
    localName,
    manufacturerData: sensor.switches.has('no manufacturer data') ? null : data,
    rssi: rssi + Math.round(Math.random() * 4 - 2),
    mtu: 23,
  };
};
