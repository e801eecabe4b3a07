import { type ReactNode, useEffect } from 'react';
import { useSlugContext } from '@/core/contexts';
import { AlarmPhase, type AlarmRecord } from '@/core/records/alarm';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectAlarmDetails } from './selectors';
import { AlarmsDetailsActions } from './alarmDetails';
import { type Diagnosis, DiagnosisView } from './DiagnosisView';

const { fetchAlarmsDetails, resetFetchAlarmsDetails } = AlarmsDetailsActions;

/** What an analyst wrote goes before what the system found. */
const diagnosisOfAlarm = (alarm: AlarmRecord | undefined, phase?: AlarmPhase): Diagnosis => ({
  anomaly: alarm?.anomaly || '--',
  diagnosis: alarm?.analyst_diagnosis || alarm?.diagnosis || '--',
  recommendation: alarm?.analyst_recommendation || alarm?.recommendation || '--',
  analyst_notes: alarm?.analyst_notes || '--',
  closure_reason: phase === AlarmPhase.HISTORICAL ? alarm?.closed_reason || '--' : null,
});

interface AlarmDiagnosisProps {
  about?: ReactNode;
  alarmId?: number | null;
  phase?: AlarmPhase;
}

export const AlarmDiagnosis = ({ alarmId, phase, about }: AlarmDiagnosisProps) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const { status, alarmDetails } = useAppSelector(selectAlarmDetails);
  useEffect(() => {
    dispatch(resetFetchAlarmsDetails());
    return () => void dispatch(resetFetchAlarmsDetails());
  }, [dispatch]);
  useEffect(() => {
    if (slug && alarmId != null) dispatch(fetchAlarmsDetails({ slug, alarmId }));
  }, [dispatch, slug, alarmId]);
  const isNamed = Boolean(slug) && alarmId != null;
  return (
    <DiagnosisView
      isFolded={false}
      about={about}
      status={isNamed ? status : 'ERROR'}
      diagnoses={[diagnosisOfAlarm(alarmDetails, phase)]}
    />
  );
};
