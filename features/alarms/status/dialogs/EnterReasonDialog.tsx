/*
 * Asks for a written reason before alarms are closed, then hands it on with the ids that may still
 * be changed. The typed text lives in local state, while `useOpenTargets` compares the alarms
 * given at opening with the list in the store and splits them into ids to save and alarms to
 * report. Saving calls back first and then dismisses the dialog by its id.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTTextInput } from '@/components/kit/VTTextInput/VTTextInput';
import { VTView } from '@/components/kit/VTView/VTView';
import { useUnsavedText } from '@/components/hooks/useUnsavedText';
import { Colors } from '@/components/theme/Colors';
import { DIALOG_ALARM_STATUS_DETAILS, dismissDialog } from '@/core/feedback/dialogs';
import type { AlarmRecord, AlarmStatus } from '@/core/records/alarm';
import { useAppDispatch } from '@/core/store';
import { AboutAlarms } from '../../card/AboutAlarms';
import { AlarmListTopControlsTestIDs } from '../../testIds';
import { ChangedMeanwhile, useOpenTargets } from './openTargets';
import { StatusHeader } from './StatusHeader';
import { longTextProps, textBox } from './textBox';

interface EnterReasonDialogProps {
  status: AlarmStatus;
  alarms: readonly AlarmRecord[];
  /**
   * `alarmIds` can be shorter than `alarms`: with 1 and 2 opened and 1 changed by somebody else,
   * only [2] is passed.
   */
  onSavePress: (reason: string, alarmIds: readonly number[]) => void;
  /** Written before, but not taken by the cloud. */
  refusedReason?: string;
}

/** Asks why alarms are being closed. */
export const EnterReasonDialog = ({ status, alarms, onSavePress, refusedReason = '' }: EnterReasonDialogProps) => {
  const dispatch = useAppDispatch();
  const { left, changed } = useOpenTargets(alarms);
  // `refusedReason` is just the starting value, so a later change of that prop doesn't replace
  // what stands in the field.
  const [reason, setReason] = useState(refusedReason);
  // Compared with blank, not with `refusedReason`: a reason that was put back counts as unsaved
  // even before anything is typed.
  useUnsavedText(reason.trim() !== '', 'the reason');
  // Checks nothing itself. The button's `disabled` keeps out a blank reason and an empty `left`,
  // and the reason goes out untrimmed.
  const save = () => {
    onSavePress(reason, left);
    dispatch(dismissDialog({ id: DIALOG_ALARM_STATUS_DETAILS }));
  };
  return (
    <VTView style={styles.dialog}>
      <StatusHeader title="Reason" status={status} />
      <AboutAlarms alarms={alarms} />
      <VTView style={styles.body}>
        <VTTextInput
          {...longTextProps}
          forceValue={reason}
          onChangeText={setReason}
          autoFocus
          placeholder="Write here…"
          placeholderTextColor={Colors.disabledText}
          returnKeyType="done"
          submitBehavior="blurAndSubmit"
          styleModifier={textBox.field}
          testID={AlarmListTopControlsTestIDs.INPUT_REASON}
        />
        <ChangedMeanwhile alarms={changed} />
        <VTButton
          onPress={save}
          disabled={reason.trim() === '' || left.length === 0}
          style={styles.save}
          testID={AlarmListTopControlsTestIDs.BTN_REASON_SAVE}
        >
          Save
        </VTButton>
      </VTView>
    </VTView>
  );
};

const styles = StyleSheet.create({
  dialog: { width: 340, maxWidth: '100%' },
  body: { padding: 16, gap: 16 },
  save: { alignSelf: 'center' },
});
