/*
 * Gives the browser a simulated radio and keeps its state level with that of the simulated phone,
 * in both directions. If a socket address is set, the messages of that socket feed the radio.
 */
import { settings } from '@/core/config/settings';
import type { Bluetooth } from './bluetooth.types';
import { simulatedPhone } from './simulatedPhone';
import { SimulatedRadio } from './simulatedRadio';

const reopenAfterMs = 1000;

const keepOpen = (radio: SimulatedRadio, url: string): void => {
  const socket = new WebSocket(url);
  socket.onopen = () => radio.attach(socket, simulatedPhone.bluetooth);
  socket.onmessage = ({ data }) => radio.receive(String(data));
  // Also called when a connection attempt fails, so the next one follows a second later, for as
  // long as the page lives.
  socket.onclose = () => {
    radio.detach();
    setTimeout(() => keepOpen(radio, url), reopenAfterMs);
  };
};

export const createBluetoothManager: Bluetooth['createBluetoothManager'] = () => {
  const radio = new SimulatedRadio();
  if (settings.RADIO_SOCKET_URL) keepOpen(radio, settings.RADIO_SOCKET_URL);
  simulatedPhone.listenToBluetooth(state => radio.setState(state));
  // While the radio is resetting, the phone keeps the state it had before.
  radio.listenToState(state => {
    if (state !== 'Resetting') simulatedPhone.bluetooth = state;
  });
  return radio;
};
