/*
 * Requests the details of each given alarm through a pool and reduces the answers to one prefill.
 * The state starts as in progress and stays so while there is no slug. It ends either with the
 * shared texts or with an error, which is also logged and shown as a toast.
 */
import { useEffect, useState } from 'react';
import { useSlugContext } from '@/core/contexts';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { AlarmRecord } from '@/core/records/alarm';
import { useAppDispatch } from '@/core/store';
import { inPool } from '@/core/utils/pool';
import { getAlarmDetails } from '@/features/diagnosis/public';
import { getPrefilledData, type PrefilledDiagnosisData } from './prefill';

/** Hundreds of alarms may be selected at once. */
const requestsAtATime = 6;

/**
 * The data is set only after success, so it is missing both while loading and after an error.
 */
interface Prefill {
  inProgress: boolean;
  isError: boolean;
  prefilledDiagnosisData?: PrefilledDiagnosisData;
}

/** Reads the present diagnoses of all these alarms. */
export const useFetchDiagnosisAndPrefillFields = (alarms: readonly AlarmRecord[]): Prefill => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const [prefill, setPrefill] = useState<Prefill>({ inProgress: true, isError: false });

  useEffect(() => {
    if (!slug) return;
    // Set by the cleanup, so that answers to an earlier selection, or to a closed dialog, no
    // longer reach the state.
    let isOver = false;
    const tell = (next: Prefill) => !isOver && setPrefill(next);
    inPool(alarms, requestsAtATime, ({ alarm_id }) => getAlarmDetails({ slug, alarmId: alarm_id })).then(
      answers => {
        // An answer without results adds nothing; if that goes for all of them, the prefill comes
        // back with diagnosis and recommendation locked.
        const prefilledDiagnosisData = getPrefilledData(answers.flatMap(({ results }) => results));
        tell({ inProgress: false, isError: false, prefilledDiagnosisData });
      },
      (error: unknown) => {
        VTBugsnag.notify('Error fetching alarm details in Analyst Notes:', error);
        dispatch(
          toast({ title: 'Error', message: 'Failed to fetch alarm details, please try again later.', kind: 'error' }),
        );
        tell({ inProgress: false, isError: true });
      },
    );
    return () => {
      isOver = true;
    };
  }, [dispatch, slug, alarms]);
  return prefill;
};
