// Simulated sensors for workflow tests: the app's own radio and the sensors' own code, without a wire between them.
import type { BLEDevice } from '@/core/phone/bluetooth.types';
import type { StoreAction } from '@/core/reducer';
import { SimulatedRadio } from '@/core/phone/simulatedRadio';
import { ConnectionManagerActions } from '@/framework/ble/connection/actions';
import { bleManager } from '@/framework/ble/manager';
import { BleMasterControllerWrapperActions } from '@/framework/ble/master/actions';
import { bleFrameworkReducer } from '@/framework/ble/master/reducer';
import { PhoneRadio } from '@/local-cloud/sensors/phoneRadio';
import { Sensor } from '@/local-cloud/sensors/sensor';
import { makeState, type SensorState } from '@/local-cloud/sensors/state';
import type { Workflow } from './workflow';

export const makeSensor = (given: Partial<SensorState> = {}): Sensor =>
  new Sensor(`sensor ${given.serial_no ?? '1001'}`, makeState({ serial_no: '1001', ...given }));

/** Call it once the workflow's fake time runs. The sensors' buttons are pressed already. */
export const putInRange = (...sensors: readonly Sensor[]): { radio: SimulatedRadio; phone: PhoneRadio } => {
  const radio = new SimulatedRadio();
  const all = new Map(sensors.map(sensor => [sensor.id, { sensor }]));
  const phone = new PhoneRadio(
    text => radio.receive(text),
    () => all,
  );
  radio.attach({ send: text => void phone.receive(text) });
  sensors.forEach(sensor => sensor.pressButton());
  bleManager.globalObject = radio;
  started.push(() => {
    phone.close();
    sensors.forEach(sensor => sensor.end());
  });
  return { radio, phone };
};

const started: (() => void)[] = [];

afterEach(() => {
  started.splice(0).forEach(end => end());
  delete bleManager.globalObject;
});

export interface RadioState {
  framework: { bleFramework: ReturnType<typeof bleFrameworkReducer> };
}

/** The part of the store that the framework reads. */
export const radioReducer = (state: RadioState | undefined, action: StoreAction): RadioState => ({
  framework: { bleFramework: bleFrameworkReducer(state?.framework.bleFramework, action) },
});

/** Takes the way a screen would: starts the framework, finds the sensor, connects it and waits until it takes requests. */
export const connectTo = async (flow: Workflow<RadioState>, sensor: Sensor): Promise<BLEDevice> => {
  flow.send(BleMasterControllerWrapperActions.startBLEFramework(true));
  await flow.pass(2500);
  const device = flow.state.framework.bleFramework.scanningHandler.scannedDeviceList.find(({ id }) => id === sensor.id);
  if (!device) throw new Error('The sensor is not in the list');
  flow.send(ConnectionManagerActions.connectDevice(device));
  await flow.pass(500);
  await flow.actions();
  return device;
};
