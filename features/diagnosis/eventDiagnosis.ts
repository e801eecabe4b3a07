// What analysts and the service think of one event.
import { call, put, takeLatest } from 'typed-redux-saga';
import { listOf } from '@/core/api/shape';
import { causeOf, failureText, httpGet, safeSaga, toast } from '@/core/http';
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { action } from '@/core/sagas/operation';

export interface VAEventDiagnosis {
  recommendation?: string | null;
  diagnosis?: string | null;
  anomaly?: string | null;
  analyst_notes?: string | null;
}

interface EventToDiagnose {
  slug: string;
  deviceID: number | string;
  eventID: number | string;
}

const name = 'FEATURES/WORKFLOW/FETCH_VA_EVENT_DIAGNOSIS';

export const FetchVAEventDiagnosisActions = {
  fetchVAEventDiagnosis: action(`${name}_PROGRESS`, (payload: EventToDiagnose) => ({ payload })),
  fetchVANarrowbandsSuccess: action(`${name}_SUCCESS`, (response: readonly VAEventDiagnosis[]) => ({ response })),
  fetchVANarrowbandsFailure: action(`${name}_FAILURE`, (error: string) => ({ error })),
  resetFetchVAEventDiagnosis: action(`${name}_RESET`),
};
const Actions = FetchVAEventDiagnosisActions;

interface VAEventDiagnosisState {
  status: FetchStatus;
  diagnoses?: readonly VAEventDiagnosis[];
  error?: string;
}

const initial: VAEventDiagnosisState = { status: 'INIT' };

export const vaEventDiagnosisReducer = reducerOf(initial, on => {
  on(Actions.fetchVAEventDiagnosis, state => ({ ...state, status: 'PROGRESS' }));
  on(Actions.fetchVANarrowbandsSuccess, (_, { response }) => ({ status: 'SUCCESS', diagnoses: response }));
  on(Actions.fetchVANarrowbandsFailure, (state, { error }) => ({ ...state, status: 'ERROR', error }));
  on(Actions.resetFetchVAEventDiagnosis, () => initial);
});

const getDiagnoses = async ({ slug, deviceID, eventID }: EventToDiagnose) =>
  listOf<VAEventDiagnosis>(await httpGet(`orgs/${slug}/devices/${deviceID}/diagnosis?event_id=${eventID}`), {});

function* fetchDiagnoses({ payload }: ReturnType<typeof Actions.fetchVAEventDiagnosis>) {
  yield* put(Actions.fetchVANarrowbandsSuccess(yield* call(getDiagnoses, payload)));
}

function* diagnosesFailed(error: unknown) {
  const message = failureText(error, 'fetching event diagnosis');
  yield* put(Actions.fetchVANarrowbandsFailure(message));
  return yield* put(toast({ title: 'Error', message, kind: 'error', id: causeOf(error) }));
}

export function* watchVAEventDiagnosisSagas() {
  // A closed dialog must not find the last event's diagnoses when it opens for another.
  const outdatedBy = [Actions.resetFetchVAEventDiagnosis.type];
  yield* takeLatest(
    Actions.fetchVAEventDiagnosis.type,
    safeSaga(fetchDiagnoses, { outdatedBy, onError: diagnosesFailed }),
  );
}
