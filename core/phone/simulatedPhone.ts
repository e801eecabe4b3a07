// The phone that the browser build believes to run on. Testers change it: `simulatedPhone.bluetooth = 'PoweredOff'`.
import type { BleState } from './bluetooth.types';

class SimulatedPhone {
  system: 'android' | 'ios' = 'android';
  /** As people say it: 14 for Android 14. */
  version = 14;
  isLocationOn = true;
  /** Android's accurate mode of finding the position. */
  isLocationAccurate = true;
  private radio: BleState = 'PoweredOn';
  private readonly listeners = new Set<(state: BleState) => void>();

  get bluetooth(): BleState {
    return this.radio;
  }

  set bluetooth(state: BleState) {
    if (state === this.radio) return;
    this.radio = state;
    this.listeners.forEach(listener => listener(state));
  }

  listenToBluetooth(listener: (state: BleState) => void): () => void {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  }
}

const scope = globalThis as { simulatedPhone?: SimulatedPhone };

export const simulatedPhone = (scope.simulatedPhone ??= new SimulatedPhone());
