// What several alarms share of an analyst's words: only that may be changed for all of them at once.
import type { AlarmRecord } from '@/core/records/alarm';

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
