// Sensors by hand and by test: who is there, what each does, and the phones' radios.
import { invalid, notFound } from '../core/errors';
import { filledText, flagOr, isRecord, numberOr, text, textOr } from '../core/fields';
import { page, route, type Route, type SocketRoute } from '../core/route';
import { addSensor, allSensors, removeSensor, type Placed } from './data';
import { makeRadioPage } from './page';
import { PhoneRadio } from './phoneRadio';
import { nameOf } from './advertisement';
import type { SensorState } from './state';
import { switchKinds, type SwitchKind } from './switches';

const open = { open: true };
/**
 * The radios of the sockets open now. The socket handler below adds and removes them, and the
 * bluetooth route switches them all.
 */
const phones = new Set<PhoneRadio>();

/**
 * Lets the routes below go on with a sensor that exists; an unknown id ends the request with the
 * not-found error.
 */
const find = (id: string): Placed => {
  const placed = allSensors().get(id);
  if (!placed) throw notFound(`Sensor ${id}`);
  return placed;
};

/**
 * Names of state fields that view leaves out. A new field with a key or code in it must be added
 * here, as everything else in the state is shown.
 */
const secret = new Set(['prov_otp', 'wifi', 'profile']);

/**
 * The shape that the page's cards read, and the answer of most routes here, so that a caller sees
 * the sensor as it is after the change. Whether Wi-Fi is set shows only as hasWifi.
 */
const view = ({ sensor, about }: Placed) => ({
  id: sensor.id,
  about,
  name: nameOf(sensor),
  light: sensor.light,
  isAdvertising: sensor.isAdvertising,
  isConnected: sensor.isConnected,
  hasWifi: sensor.state.wifi !== undefined,
  state: Object.fromEntries(Object.entries(sensor.state).filter(([name]) => !secret.has(name))),
  switches: sensor.switches.list(),
  log: sensor.log.lines,
});

/**
 * A body that is no record counts as empty. The type is only claimed: names and values of the
 * fields are not checked.
 */
const fieldsOf = (body: unknown) => (isRecord(body) ? body : {}) as Partial<SensorState>;

function setSwitch({ sensor }: Placed, body: unknown) {
  const kind = text(body, 'kind') as SwitchKind;
  // The cast above proves nothing, so this check is what keeps unknown kinds out.
  if (!switchKinds.includes(kind)) throw invalid(`kind must be one of ${switchKinds.join(', ')}`);
  const request = textOr(body, 'request', undefined);
  // The value is passed on whatever its type, and a fault without a number of times counts once.
  sensor.switches.set({ kind, request, value: fieldsOf(body)['value' as never], times: numberOr(body, 'times', 1) });
}

export const routes: Route[] = [
  route('control', 'GET', 'radio', () => page(makeRadioPage(switchKinds)), open),
  route('control', 'GET', 'sensors', () => [...allSensors().values()].map(view), open),
  route(
    'control',
    'POST',
    'sensors',
    ({ body }) => {
      const serial = filledText(body, 'serial_no');
      // With only the serial number "A1", the id becomes "A1" and the text "Added by hand"; all
      // further fields go into the state. An id that is in use replaces the sensor there, as
      // addSensor removes it first.
      const { id = serial, about = 'Added by hand', ...state } = fieldsOf(body) as Record<string, string>;
      return view(addSensor(id, about, { ...state, serial_no: serial }));
    },
    open,
  ),
  route('control', 'GET', 'sensors/:id', ({ params }) => view(find(params.id)), open),
  route('control', 'DELETE', 'sensors/:id', ({ params }) => removeSensor(find(params.id).sensor.id), open),
  route(
    'control',
    'PATCH',
    'sensors/:id',
    ({ params, body }) => {
      const placed = find(params.id);
      // Fields in the body replace those of the running sensor, and the others stay. Nested values
      // such as wifi are replaced whole, not merged.
      Object.assign(placed.sensor.state, fieldsOf(body));
      return view(placed);
    },
    open,
  ),
  route(
    'control',
    'POST',
    'sensors/:id/button',
    ({ params, body }) => {
      const placed = find(params.id);
      if (flagOr(body, 'isHeld', false)) placed.sensor.holdButton();
      else placed.sensor.pressButton();
      return view(placed);
    },
    open,
  ),
  route(
    'control',
    'POST',
    'sensors/:id/sleep',
    ({ params }) => {
      const placed = find(params.id);
      placed.sensor.fallAsleep();
      return view(placed);
    },
    open,
  ),
  route(
    'control',
    'POST',
    'sensors/:id/drop',
    ({ params, body }) => {
      const placed = find(params.id);
      placed.sensor.hangUp(textOr(body, 'error', undefined));
      return view(placed);
    },
    open,
  ),
  route(
    'control',
    'POST',
    'sensors/:id/switches',
    ({ params, body }) => {
      const placed = find(params.id);
      setSwitch(placed, body);
      return view(placed);
    },
    open,
  ),
  route('control', 'DELETE', 'sensors/:id/switches', ({ params }) => find(params.id).sensor.switches.clear(), open),
  route(
    'control',
    'POST',
    'bluetooth',
    ({ body }) => {
      // Reaches only the phones connected at this moment; one that connects later starts with its
      // radio on. A phone already in that state sends no event.
      phones.forEach(phone => phone.setState(text(body, 'state')));
      return { phones: phones.size };
    },
    open,
  ),
];

export const sockets: SocketRoute[] = [
  {
    path: '/control/radio',
    connect: socket => {
      // Each socket gets a radio with its own links and scan, while the sensors are shared. The
      // function is handed over, not its result, so the radio looks up the present sensors at
      // every use.
      const phone = new PhoneRadio(frame => socket.send(frame), allSensors);
      phones.add(phone);
      socket.on('message', (data: Buffer) => void phone.receive(data.toString()));
      socket.on('close', () => {
        // Taken out of the set first, so that the bluetooth route no longer reaches it; close then
        // frees the sensors it held for other phones.
        phones.delete(phone);
        phone.close();
      });
    },
  },
];
