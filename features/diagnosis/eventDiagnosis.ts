// What analysts and the service think of one event.
import { listOf, text } from '@/core/api/shape';
import { failureText } from '@/core/utils/serverMessage';
import { httpGet } from '@/core/api/verbs';
import { question } from '@/core/sagas/cloud';
import { action } from '@/core/sagas/operation';

export interface VAEventDiagnosis {
  recommendation?: string | null;
  diagnosis?: string | null;
  anomaly?: string | null;
  analyst_notes?: string | null;
}

const diagnosis = { recommendation: text, diagnosis: text, anomaly: text, analyst_notes: text };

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

const diagnoses = question({
  asks: FetchVAEventDiagnosisActions.fetchVAEventDiagnosis,
  answers: FetchVAEventDiagnosisActions.fetchVANarrowbandsSuccess,
  fails: FetchVAEventDiagnosisActions.fetchVANarrowbandsFailure,
  forgets: FetchVAEventDiagnosisActions.resetFetchVAEventDiagnosis,
  send: async ({ payload: { slug, deviceID, eventID } }) =>
    listOf<VAEventDiagnosis>(
      await httpGet(`orgs/${slug}/devices/${deviceID}/diagnosis?event_id=${eventID}`),
      diagnosis,
    ),
  tells: error => failureText(error, 'fetching event diagnosis'),
});

export const watchVAEventDiagnosisSagas = diagnoses.watch;
export const vaEventDiagnosisReducer = diagnoses.slice<{ diagnoses?: readonly VAEventDiagnosis[] }>(
  {},
  ({ response }) => ({ diagnoses: response }),
);
