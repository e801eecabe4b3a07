// What several alarms share of an analyst's words: only that may be changed for all of them at once.
import type { AlarmRecord } from '@/core/records/alarm';
import type { AlarmStatusChange } from '../marking';

export interface PrefilledDiagnosisData {
  isDiagnosisAndRecommendationEnabled: boolean;
  diagnosis?: string;
  recommendation?: string;
  analystNotes?: string;
}

const wordsOf = (alarm: AlarmRecord) => ({
  diagnosis: alarm.analyst_diagnosis || (alarm.diagnosis ?? undefined),
  recommendation: alarm.analyst_recommendation || (alarm.recommendation ?? undefined),
  analystNotes: alarm.analyst_notes ?? undefined,
});

export const getPrefilledData = (alarms: readonly AlarmRecord[]): PrefilledDiagnosisData => {
  const [first, ...others] = alarms.map(wordsOf);
  if (!first) return { isDiagnosisAndRecommendationEnabled: false };
  const diagnosesAgree = others.every(
    ({ diagnosis, recommendation }) => diagnosis === first.diagnosis && recommendation === first.recommendation,
  );
  // Saving writes what is prefilled to every alarm, so one with notes of its own leaves the field empty.
  const notesAgree = others.every(({ analystNotes }) => analystNotes?.trim() === first.analystNotes?.trim());
  const analystNotes = notesAgree ? first.analystNotes : undefined;
  return diagnosesAgree
    ? { ...first, analystNotes, isDiagnosisAndRecommendationEnabled: true }
    : { analystNotes, isDiagnosisAndRecommendationEnabled: false };
};

export type RefusedTexts = Pick<AlarmStatusChange, 'analystDiagnosis' | 'analystRecommendation' | 'analystNotes'>;

/** What an analyst wrote and the cloud refused goes before what is stored, but never into a locked field. */
export const withRefusedTexts = (
  prefill: PrefilledDiagnosisData,
  refused: RefusedTexts = {},
): PrefilledDiagnosisData => {
  const analystNotes = refused.analystNotes ?? prefill.analystNotes;
  if (!prefill.isDiagnosisAndRecommendationEnabled) return { ...prefill, analystNotes };
  return {
    ...prefill,
    diagnosis: refused.analystDiagnosis ?? prefill.diagnosis,
    recommendation: refused.analystRecommendation ?? prefill.recommendation,
    analystNotes,
  };
};
