// The sensors that a scan hears, kept outside the store: advertisements come many times a second from each of them,
// and the store is told once a second at most.
import type { BLEDevice } from '@/core/phone/bluetooth.types';
import type { ScanningFilter } from './actions';

export interface ScanTimes {
  sweepMs: number;
  /** Without any advertisement for this long, silence says nothing about single sensors. */
  sweepPauseMs: number;
}

const publishEveryMs = 1000;
const silenceMs = 5000;

/**
 * A sensor without a reading counts as 0 and so sorts ahead of those with negative readings.
 */
const byStrength = (a: BLEDevice, b: BLEDevice) => (b.rssi ?? 0) - (a.rssi ?? 0);

interface Options {
  isLostDeviceCheckEnabled: boolean;
  filter: ScanningFilter;
  times: ScanTimes;
  publish: (sensors: readonly BLEDevice[]) => void;
}

type Timer = ReturnType<typeof setTimeout>;

export class ScannedSensors {
  private sensors: BLEDevice[] = [];
  /**
   * Filled only while the lost device check is on, and emptied by each sweep.
   */
  private readonly heardSinceSweep = new Set<string>();
  private throttle: Timer | undefined;
  private hasNews = false;
  private sweep: Timer | undefined;
  private sweepPause: Timer | undefined;
  private silence: Timer | undefined;

  constructor(private readonly options: Options) {}

  /**
   * Activity is noted before the filter, because even a refused or missing device shows that the
   * radio still hears something.
   */
  hear(device: BLEDevice | null): void {
    const { isLostDeviceCheckEnabled, filter } = this.options;
    if (isLostDeviceCheckEnabled) this.noteActivity();
    if (!device || !filter(device)) return;
    this.keep(device);
    if (isLostDeviceCheckEnabled) this.heardSinceSweep.add(device.id);
    this.publishSoon();
  }

  /**
   * Has to be the last call: hearing another device afterwards would start the timers again.
   */
  end(): void {
    [this.throttle, this.sweepPause, this.silence].forEach(clearTimeout);
    clearInterval(this.sweep);
  }

  private keep(device: BLEDevice): void {
    const place = this.sensors.findIndex(({ id }) => id === device.id);
    if (place >= 0) {
      // Replaced in place with the newest reading, so one id is never listed twice.
      this.sensors[place] = device;
      return;
    }
    console.info(`Unique Device found: ${device.localName}\n${device.id}\n${device.manufacturerData}`);
    this.sensors.push(device);
  }

  /** At once, and then once a second with the latest. */
  private publishSoon(): void {
    if (this.throttle) {
      this.hasNews = true;
      return;
    }
    // Sorts a copy, so the list that was handed out does not change when a later advertisement
    // replaces an entry.
    this.options.publish([...this.sensors].sort(byStrength));
    this.throttle = setTimeout(() => {
      this.throttle = undefined;
      // Heard at 0, 300 and 700 ms, a sensor is published at 0 and once more at 1000. A second
      // without news ends the throttle, and the next advertisement goes out at once.
      if (!this.hasNews) return;
      this.hasNews = false;
      this.publishSoon();
    }, publishEveryMs);
  }

  private noteActivity(): void {
    const { sweepMs, sweepPauseMs } = this.options.times;
    // Each advertisement pushes the pause and the silence limit further away. The sweep is only
    // started if none runs: restarted ten times a second, it would never fire.
    clearTimeout(this.sweepPause);
    this.sweepPause = setTimeout(() => {
      clearInterval(this.sweep);
      this.sweep = undefined;
      console.debug('Stopped timer to detect lost devices');
    }, sweepPauseMs);
    this.sweep ??= setInterval(() => this.dropLost(), sweepMs);
    clearTimeout(this.silence);
    this.silence = setTimeout(() => this.dropAll(), silenceMs);
  }

  private dropLost(): void {
    const lost = this.sensors.filter(({ id }) => !this.heardSinceSweep.has(id));
    // Cleared even if nobody is lost, so that the next sweep judges only what was heard after this
    // one.
    this.heardSinceSweep.clear();
    if (lost.length === 0) return;
    lost.forEach(({ localName }, place) => console.error(`#${place} Lost Device Name = ${localName}`));
    this.sensors = this.sensors.filter(sensor => !lost.includes(sensor));
    this.options.publish([...this.sensors]);
  }

  /**
   * Runs five seconds after the last advertisement. By then the sweep has long paused, so it could
   * not have emptied the list.
   */
  private dropAll(): void {
    this.sensors = [];
    this.heardSinceSweep.clear();
    // A publication that still waits would bring the old list back.
    this.hasNews = false;
    this.options.publish([]);
    console.info('Scanning Paused: waiting for devices to scan');
  }
}
