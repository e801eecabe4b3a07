// Runs bundled in plain Node: an analysis of six sensors with all its watchers, and a spectrum.
import { store } from '@/app/store/store';
import { getFFTData } from '@/core/signal/spectrum';
import {
  startVAMasterController,
  VAMasterControllerActions as Actions,
} from '@/features/workflow/va/controller/actions';
import type { VADeviceEvent, VASensorListEntry } from '@/features/workflow/va/types';
import { VASource } from '@/features/workflow/va/vaSource';
import { median } from '../lib/median';

// Printing thousands of lines would be what is measured.
for (const level of ['debug', 'info', 'warn', 'error'] as const) console[level] = () => undefined;

const print = (text: string) => void process.stdout.write(`${text}\n`);

const timeOf = (run: () => void): number => {
  const start = performance.now();
  run();
  return performance.now() - start;
};

const reading = Array.from({ length: 16_384 }, (_, at) => [at, Math.sin(at / 7) + 0.3 * Math.sin(at / 3)] as const);
const spectra = Array.from({ length: 300 }, () => timeOf(() => getFFTData(reading, 3200)));
print(`a spectrum of ${reading.length} samples: ${median(spectra.slice(100)).toFixed(2)} ms (goal: under 5)`);

const devices = [1, 2, 3, 4, 5, 6];
const sensors: VASensorListEntry[] = devices.map(deviceID => ({
  deviceID,
  deviceName: `Pump ${deviceID}`,
  name: 'Axial',
  dpids: [100, 3200, 25_600].map(odr => ({ id: deviceID * 100_000 + odr, name: `Axial ${odr}`, odr })),
  isSelected: true,
}));
/** An event an hour for ninety days; built anew, as each answer is. */
const events = (): VADeviceEvent[] =>
  devices.flatMap(device_id =>
    Array.from({ length: 90 * 24 }, (_, hour) => ({ event_id: hour, device_id, dpids: [1, 2, 3], ts: hour })),
  );

const measureApplies = () => {
  store.dispatch(Actions.modifyVASetting('selectedSensors', sensors));
  store.dispatch(Actions.modifyVASetting('deviceEvents', events()));
  store.dispatch(Actions.vaSettingApplied(['selectedSensors', 'deviceEvents']));
  const applies = Array.from({ length: 200 }, (_, run) => {
    store.dispatch(Actions.modifyVASetting('deviceEvents', events()));
    store.dispatch(Actions.modifyVASetting('selectedODR', run % 2 ? 100 : 3200));
    return timeOf(() => store.dispatch(Actions.applyVASettings()));
  });
  const count = events().length;
  print(`an apply with ${count} events: ${median(applies.slice(50)).toFixed(2)} ms (goal: under 10)`);
  process.exit(0);
};

// Without a slug: the watchers run, and nothing is asked of a cloud.
store.dispatch(startVAMasterController({ vaSource: VASource.CLOUD_ONLY }));
setTimeout(measureApplies, 100);
