// The spectra or waveforms that one device recorded at an event.
import type { SagaGenerator } from 'typed-redux-saga';
import { DomainType } from '@/core/config/enums';
import type { Answer } from '../requests/dataOfDevice';
import { askForSpectra, type EventDataAnswer } from '../requests/eventData';
import { askForWaveforms, type TimeDomainAnswer } from '../requests/timeDomainData';
import { getDPIDListByODRFromVASensorList } from '../sensors/sensorRules';
import type { VADeviceEvent, VASettings } from '../types';

/**
 * Either kind, since the chosen domain decides which request is made.
 */
export type EventAnswer = Answer<EventDataAnswer | TimeDomainAnswer>;

export function* fetchOfDevice(
  slug: string,
  { selectedDomain, selectedODR, selectedSensors, yAxisUnit }: VASettings,
  { device_id, event_id }: VADeviceEvent,
): SagaGenerator<EventAnswer> {
  // A missing rate becomes 0 to give the lookup a number. Callers have to deal with a missing rate
  // beforehand.
  const dpids = getDPIDListByODRFromVASensorList(selectedSensors, device_id, selectedODR ?? 0);
  // Waveforms are asked for without a unit, so yAxisUnit has no influence on them here and says
  // nothing certain about the values that come back.
  if (selectedDomain === DomainType.TIME) return yield* askForWaveforms(slug, device_id, { event_id, dpids });
  return yield* askForSpectra(slug, device_id, { event_id, dpids, unit: yAxisUnit });
}
