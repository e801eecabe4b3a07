import { useEffect } from 'react';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { FetchVAEventDiagnosisActions, getVAEventDiagnosisState } from '@/features/workflow/va/public';
import { type Diagnosis, DiagnosisView } from './DiagnosisView';

interface AlarmAndVADiagnosisDialogProps {
  selectedDiagnosis: 'va';
  alarmOrEventId: number | null;
  deviceID?: number | null;
}

const { fetchVAEventDiagnosis, resetFetchVAEventDiagnosis } = FetchVAEventDiagnosisActions;

/** The diagnoses of one analysis event. */
export const AlarmAndVADiagnosisDialog = ({ alarmOrEventId: eventID, deviceID }: AlarmAndVADiagnosisDialogProps) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const { status, diagnoses = [] } = useAppSelector(getVAEventDiagnosisState);
  const isNamed = Boolean(slug) && eventID != null;
  useEffect(() => {
    dispatch(resetFetchVAEventDiagnosis());
    return () => void dispatch(resetFetchVAEventDiagnosis());
  }, [dispatch]);
  useEffect(() => {
    if (slug && eventID != null && deviceID != null) dispatch(fetchVAEventDiagnosis({ slug, eventID, deviceID }));
  }, [dispatch, slug, eventID, deviceID]);
  const shown = diagnoses.map((entry): Diagnosis => ({
    anomaly: entry.anomaly || '--',
    diagnosis: entry.diagnosis || '--',
    recommendation: entry.recommendation || '--',
    analyst_notes: entry.analyst_notes || '--',
    closure_reason: null,
  }));
  return <DiagnosisView isFolded status={isNamed ? status : 'ERROR'} diagnoses={isNamed ? shown : []} />;
};
