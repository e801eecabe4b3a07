// What analysts and the service think of one event.
import { call, put } from 'typed-redux-saga';
import { listOf } from '@/core/api/shape';
import { failureText, httpGet } from '@/core/http';
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { action } from '@/core/sagas/operation';
import type { LooseId } from '../types';
import { answerLatest, prefix, tellAndFail } from './answering';

export interface VAEventDiagnosis {
  recommendation?: string | null;
  diagnosis?: string | null;
  anomaly?: string | null;
  analyst_notes?: string | null;
}

interface EventToDiagnose {
  slug: string;
  deviceID: LooseId;
  eventID: LooseId;
}

const name = `${prefix}FETCH_VA_EVENT_DIAGNOSIS`;

export const FetchVAEventDiagnosisActions = {
  fetchVAEventDiagnosis: action(`${name}_PROGRESS`, (payload: EventToDiagnose) => ({ payload })),
  fetchVANarrowbandsSuccess: action(`${name}_SUCCESS`, (response: readonly VAEventDiagnosis[]) => ({ response })),
  fetchVANarrowbandsFailure: action(`${name}_FAILURE`, (error: string) => ({ error })),
  resetFetchVAEventDiagnosis: action(`${name}_RESET`),
};
const Actions = FetchVAEventDiagnosisActions;

export interface VAEventDiagnosisState {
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

const activity = 'fetching event diagnosis';

export const watchVAEventDiagnosisSagas = answerLatest(Actions.fetchVAEventDiagnosis, fetchDiagnoses, {
  // A closed dialog must not find the last event's diagnoses when it opens for another.
  outdatedBy: [Actions.resetFetchVAEventDiagnosis.type],
  onError: tellAndFail(activity, error => Actions.fetchVANarrowbandsFailure(failureText(error, activity))),
});
