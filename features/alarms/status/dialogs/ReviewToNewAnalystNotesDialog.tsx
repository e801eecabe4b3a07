// Releases alarms from review, with what an analyst has to say about them.
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { VTProgress } from '@/components/kit/VTProgress/VTProgress';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { DIALOG_ALARM_STATUS_DETAILS, dismissDialog } from '@/core/feedback/dialogs';
import { type AlarmRecord, type AlarmStatus, allowedStatusToNewTransition } from '@/core/records/alarm';
import { useAppDispatch } from '@/core/store';
import { AboutAlarms } from '../../card/AboutAlarms';
import { AnalystFields, type AnalystTexts } from './AnalystFields';
import { ChangedMeanwhile, useOpenTargets } from './openTargets';
import { type RefusedTexts, withRefusedTexts } from './prefill';
import { StatusHeader } from './StatusHeader';
import { useFetchDiagnosisAndPrefillFields } from './useFetchDiagnosisAndPrefillFields';

interface ReviewToNewAnalystNotesDialogProps {
  status: AlarmStatus;
  /**
   * `texts` is a tuple read by position: diagnosis, recommendation, notes. `alarmIds` leaves out
   * the excluded alarms and those that changed since opening.
   */
  onSavePress: (texts: AnalystTexts, alarmIds: readonly number[]) => void;
  allSelectedAlarmsList: readonly AlarmRecord[];
  /** Written before, but not taken by the cloud. */
  refused?: RefusedTexts;
}

/**
 * Judges by the status in the record that was handed in. What happened to the alarm afterwards is
 * the concern of `useOpenTargets`.
 */
const canBecomeNew = ({ status }: AlarmRecord) => allowedStatusToNewTransition.includes(status);

/**
 * The wording follows `excluded` alone: 1 of 3 gives "1 alarm out of 3 is", 2 of 3 gives "2 alarms
 * out of 3 are". Zero isn't catered for, so the caller shows the note only when something was
 * excluded.
 */
const excludedNote = (excluded: number, selected: number): string =>
  `Note: Below mentioned ${excluded} alarm${excluded > 1 ? 's' : ''} out of ${selected} ${excluded > 1 ? 'are' : 'is'} not in the Review / New state and won't have any changes.`;

const Excluded = ({ alarms, selected }: { alarms: readonly AlarmRecord[]; selected: number }) => (
  <VTView>
    <VTText fontSize="h4">{excludedNote(alarms.length, selected)}</VTText>
    <VTText fontSize="h4" fontWeight="light">
      {alarms.map(({ name }) => name).join(', ')}
    </VTText>
  </VTView>
);

/**
 * Splits the selection, reads the details of the eligible alarms and only then mounts the fields,
 * so these never start without the fetched prefill. After a failed fetch there are no fields,
 * hence nothing that could overwrite texts the user hasn't seen.
 */
export const ReviewToNewAnalystNotesDialog = (props: ReviewToNewAnalystNotesDialogProps) => {
  const { status, allSelectedAlarmsList: selected, onSavePress } = props;
  const dispatch = useAppDispatch();
  // The memo is needed for more than speed: the fetching effect depends on this array's identity.
  // A new array at each render would start the requests again whenever their own result rerenders
  // the dialog.
  const eligible = useMemo(() => selected.filter(canBecomeNew), [selected]);
  const excluded = useMemo(() => selected.filter(alarm => !canBecomeNew(alarm)), [selected]);
  const { inProgress, isError, prefilledDiagnosisData } = useFetchDiagnosisAndPrefillFields(eligible);
  // `left` shrinks while the dialog is open. Once it is empty, `onSave` becomes undefined and the
  // fields have nothing to call.
  const { left, changed } = useOpenTargets(eligible);
  // The rest parameter gathers the separate arguments from `AnalystFields` into the one tuple that
  // `onSavePress` takes.
  const save = (...texts: AnalystTexts) => {
    onSavePress(texts, left);
    dispatch(dismissDialog({ id: DIALOG_ALARM_STATUS_DETAILS }));
  };
  return (
    <VTView style={styles.dialog}>
      <StatusHeader title="Alarm Transition" status={status} />
      <AboutAlarms alarms={eligible} />
      {inProgress ? <VTProgress indeterminate color={Colors.tertiary} /> : null}
      {isError ? <VTText style={styles.error}>Error occurred while fetching alarm details.</VTText> : null}
      {inProgress || isError ? null : (
        <AnalystFields
          prefill={prefilledDiagnosisData && withRefusedTexts(prefilledDiagnosisData, props.refused)}
          onSave={left.length > 0 ? save : undefined}
        >
          <ChangedMeanwhile alarms={changed} />
          {excluded.length > 0 ? <Excluded alarms={excluded} selected={selected.length} /> : null}
        </AnalystFields>
      )}
    </VTView>
  );
};

const styles = StyleSheet.create({
  dialog: { width: 360, maxWidth: '100%', flexShrink: 1 },
  error: { padding: 24, textAlign: 'center' },
});
