/*
 * Lists the one GATT service of a sensor with its write and notify characteristics, as a phone
 * discovers them. Switches that are set can leave out either characteristic or turn both ids into
 * upper case.
 */
import type { Sensor } from './sensor';

const serviceId = '4cbd0001-38a0-407a-986e-4fccd5398fb2';
export const writeId = '4cbd0004-38a0-407a-986e-4fccd5398fb2';
export const notifyId = '4cbd0005-38a0-407a-986e-4fccd5398fb2';

export const servicesOf = ({ switches }: Sensor) => {
  const characteristics = [
    ...(switches.take('no write characteristic') ? [] : [writeId]),
    ...(switches.take('no notify characteristic') ? [] : [notifyId]),
  ];
  const isUpperCase = switches.take('upper case characteristics');
  return [
    { id: serviceId, characteristics: isUpperCase ? characteristics.map(id => id.toUpperCase()) : characteristics },
  ];
};
