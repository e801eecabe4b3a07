import { type ReactNode, useEffect } from 'react';
import { useSlugContext } from '@/core/contexts';
import type { AlarmPhase } from '@/core/records/alarm';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { getVAEventDiagnosisState } from './selectors';
import { FetchVAEventDiagnosisActions } from '@/features/diagnosis/public';
import { AlarmDiagnosis } from './AlarmDiagnosis';
import { type Diagnosis, DiagnosisView } from './DiagnosisView';

interface EventDiagnosisProps {
  eventID?: number | null;
  deviceID?: number | null;
}

const { fetchVAEventDiagnosis, resetFetchVAEventDiagnosis } = FetchVAEventDiagnosisActions;

const EventDiagnosis = ({ eventID, deviceID }: EventDiagnosisProps) => {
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

interface AlarmAndVADiagnosisDialogProps {
  selectedDiagnosis: 'alarms' | 'va';
  alarmOrEventId: number | null;
  /** The sensor of the event. Not needed for an alarm. */
  deviceID?: number | null;
  /** A solved alarm also tells how it was closed. */
  selectedAlarmPhase?: AlarmPhase;
  /** Names the alarm. */
  about?: ReactNode;
}

/** The diagnosis of one alarm, or those of one analysis event. */
export const AlarmAndVADiagnosisDialog = (props: AlarmAndVADiagnosisDialogProps) =>
  props.selectedDiagnosis === 'alarms' ? (
    <AlarmDiagnosis alarmId={props.alarmOrEventId} phase={props.selectedAlarmPhase} about={props.about} />
  ) : (
    <EventDiagnosis eventID={props.alarmOrEventId} deviceID={props.deviceID} />
  );
