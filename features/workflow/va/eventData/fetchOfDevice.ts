// The spectra or waveforms that one device recorded at an event.
import { put, type SagaGenerator } from 'typed-redux-saga';
import { DomainType } from '@/core/config/enums';
import { answerOf, newRequestId } from '../requests/answering';
import { FetchVAEventDataActions } from '../requests/eventData';
import { FetchVATimeDomainDataActions } from '../requests/timeDomainData';
import { isSameId } from '../sensors/deviceEntries';
import { getDPIDListByODRFromVASensorList } from '../sensors/sensorRules';
import type { VADeviceEvent, VASettings } from '../types';

const { fetchVAEventData, fetchVAEventDataFailure, fetchVAEventDataSuccess } = FetchVAEventDataActions;
const { fetchVATimeDomainData, fetchVATimeDomainDataFailure, fetchVATimeDomainDataSuccess } =
  FetchVATimeDomainDataActions;

type Success = ReturnType<typeof fetchVAEventDataSuccess> | ReturnType<typeof fetchVATimeDomainDataSuccess>;
type Failure = ReturnType<typeof fetchVAEventDataFailure> | ReturnType<typeof fetchVATimeDomainDataFailure>;
export type EventAnswer = Success | Failure;

export const isFailure = (answer: EventAnswer): answer is Failure =>
  answer.type === fetchVAEventDataFailure.type || answer.type === fetchVATimeDomainDataFailure.type;

export const isSuccess = (answer: EventAnswer): answer is Success => !isFailure(answer);

export function* fetchOfDevice(
  slug: string,
  { selectedDomain, selectedODR, selectedSensors }: VASettings,
  { device_id, event_id }: VADeviceEvent,
): SagaGenerator<EventAnswer> {
  const request = { event_id, dpids: getDPIDListByODRFromVASensorList(selectedSensors, device_id, selectedODR ?? 0) };
  const requestId = newRequestId();
  const isMine = (answer: EventAnswer) =>
    answer.requestId === requestId && isSameId(answer.deviceID, device_id) && answer.eventID === event_id;
  if (selectedDomain === DomainType.TIME) {
    yield* put(fetchVATimeDomainData(slug, device_id, request, requestId));
    return yield* answerOf([fetchVATimeDomainDataSuccess, fetchVATimeDomainDataFailure], isMine);
  }
  yield* put(fetchVAEventData(slug, device_id, request, requestId));
  return yield* answerOf([fetchVAEventDataSuccess, fetchVAEventDataFailure], isMine);
}
