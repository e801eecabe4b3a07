/*
 * Puts the phone's radio behind the app's own set of operations, which name a sensor by its id. A
 * scan yields the ids; a link is then opened, its services are discovered, and only after that can
 * characteristics be written or monitored. The library's subscription objects are wrapped in plain
 * functions that end them.
 */
import { Linking } from 'react-native';
import { BleManager, ConnectionPriority, type Device, ScanCallbackType, ScanMode } from 'react-native-ble-plx';
import type { BLEDevice, Bluetooth } from './bluetooth.types';
import { connectLimitMs } from './connectLimit';

/**
 * Copies the plain values out of the library's device, an object that also carries methods.
 */
const recordOf = ({ id, name, localName, manufacturerData, rssi, mtu }: Device): BLEDevice => ({
  id,
  name,
  localName,
  manufacturerData,
  rssi,
  mtu,
});

/**
 * `allowDuplicates` works on iOS, the other two on Android. Without repeats, a sensor's signal
 * strength would stay at its first value.
 */
const scanOptions = {
  allowDuplicates: true,
  scanMode: ScanMode.LowLatency,
  callbackType: ScanCallbackType.AllMatches,
};

export const createBluetoothManager: Bluetooth['createBluetoothManager'] = () => {
  const radio = new BleManager();
  return {
    readState: () => radio.state(),
    listenToState: listener => {
      const subscription = radio.onStateChange(listener, true);
      return () => subscription.remove();
    },
    // Android's own question: since version 12 the library asks only from a window, and it has none.
    enable: () => Linking.sendIntent('android.bluetooth.adapter.action.REQUEST_ENABLE'),
    // With an error there is no device, and `&&` hands the null on instead of reading fields from
    // it.
    startScan: listener => {
      const report = (error: Parameters<typeof listener>[0], device: Device | null) =>
        listener(error, device && recordOf(device));
      // Failures come to the listener too.
      radio.startDeviceScan(null, scanOptions, report).catch(() => undefined);
    },
    // The caller gets no promise, so a failure must end here or it would surface as an unhandled
    // rejection.
    stopScan: () => void radio.stopDeviceScan().catch(() => undefined),
    // Tries at once instead of waiting for the sensor to come into reach, and gives up after 20
    // seconds.
    connect: id => radio.connectToDevice(id, { autoConnect: false, timeout: connectLimitMs }),
    cancel: async id => (await radio.cancelDeviceConnection(id)).id,
    listenToDisconnection: (id, listener) => {
      const subscription = radio.onDeviceDisconnected(id, error => listener(error));
      return () => subscription.remove();
    },
    requestMTU: async (id, mtu) => recordOf(await radio.requestMTUForDevice(id, mtu)),
    requestHighPriority: async id =>
      recordOf(await radio.requestConnectionPriorityForDevice(id, ConnectionPriority.High)),
    discover: async id => {
      // Has to finish first: the two lists below are read from what this discovery found.
      await radio.discoverAllServicesAndCharacteristicsForDevice(id);
      const services = await radio.servicesForDevice(id);
      // Keeps the order of the services; if one of them fails to list its characteristics, the
      // whole discovery fails.
      return Promise.all(
        services.map(async service => {
          const characteristics = await radio.characteristicsForDevice(id, service.uuid);
          return { id: service.uuid, characteristics: characteristics.map(({ uuid }) => uuid) };
        }),
      );
    },
    // Sent without a response, so a resolved promise doesn't prove that the sensor took the value.
    write: (id, service, characteristic, value) =>
      radio.writeCharacteristicWithoutResponseForDevice(id, service, characteristic, value),
    subscribe: (id, service, characteristic, listener) => {
      // An error comes without a characteristic, and the value is then null.
      const subscription = radio.monitorCharacteristicForDevice(id, service, characteristic, (error, heard) =>
        listener(error, heard?.value ?? null),
      );
      return () => subscription.remove();
    },
  };
};
