/** How the phone's radio reports itself. "Unauthorized": the app lacks the permission. */
export type BleState = 'Unknown' | 'Resetting' | 'Unsupported' | 'Unauthorized' | 'PoweredOff' | 'PoweredOn';

/** A sensor as a scan reports it: a plain record, since the radio's operations take its id. */
export interface BLEDevice {
  id: string;
  name: string | null;
  /** the name that it advertises */
  localName: string | null;
  /** base64 */
  manufacturerData: string | null;
  /** dBm */
  rssi: number | null;
  /** meaningful once connected */
  mtu: number;
}

export interface BluetoothError {
  /** 102: the radio is off */
  errorCode: number;
  message: string;
  reason: string | null;
}

export interface GattService {
  id: string;
  characteristics: readonly string[];
}

type Unsubscribe = () => void;

/** Failures are rejected with a `BluetoothError`. Values are base64. */
export interface BluetoothManager {
  readState(): Promise<BleState>;
  /** Reports the present state at once, then every change. */
  listenToState(listener: (state: BleState) => void): Unsubscribe;
  enable(): Promise<unknown>;
  /** All peripherals, every advertisement. */
  startScan(listener: (error: BluetoothError | null, device: BLEDevice | null) => void): void;
  stopScan(): void;
  connect(id: string): Promise<unknown>;
  /** Ends a link or an attempt; answers the id that was cancelled. */
  cancel(id: string): Promise<string>;
  listenToDisconnection(id: string, listener: (error: BluetoothError | null) => void): Unsubscribe;
  requestMTU(id: string, mtu: number): Promise<BLEDevice>;
  requestHighPriority(id: string): Promise<BLEDevice>;
  discover(id: string): Promise<readonly GattService[]>;
  write(id: string, service: string, characteristic: string, value: string): Promise<unknown>;
  subscribe(
    id: string,
    service: string,
    characteristic: string,
    listener: (error: BluetoothError | null, value: string | null) => void,
  ): Unsubscribe;
}

export interface Bluetooth {
  createBluetoothManager(): BluetoothManager;
}
