/*
 * Shows how far a long sensor read has come: a row with a mark for each step, and below them a bar
 * with the time left. The steps live in useProgress, whose timers mark overruns, while the owner
 * of the dialog reports results through the ref. Both go through the same reducer, and the new
 * steps redraw the rows and reset the countdown.
 */
import { memo, type Ref, useImperativeHandle } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { SpinningImage } from '@/components/kit/SpinningImage/SpinningImage';
import { VTDialogTitleStrip } from '@/components/kit/VTHeader/VTDialogTitleStrip';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTProgress } from '@/components/kit/VTProgress/VTProgress';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { getFormatTimeDuration } from '@/core/utils/durations';
import type { Live2VAProgressStep, StepId, StepStatus } from './steps';
import { useCountdown, useProgress } from './useProgress';

export interface ProgressDialogHandle {
  /**
   * Also sets the following step to PROGRESS. An id that no step has changes nothing.
   */
  markStepAsDone: (id: StepId) => void;
  /**
   * Turns the time left into "Please wait..." until the step is marked as done after all. The next
   * step isn't begun.
   */
  markStepAsFailed: (id: StepId) => void;
}

/**
 * PROGRESS and RETRYING are drawn before this lookup, so INIT alone falls back to the small dot.
 */
const marks: Partial<Record<StepStatus, readonly [name: string, colour: string]>> = {
  SUCCESS: ['check-circle', Colors.success],
  ERROR: ['close-circle', Colors.error],
};

const StepMark = ({ status }: { status: StepStatus }) => {
  if (status === 'PROGRESS') return <ActivityIndicator size={16} color={Colors.primaryVariant} />;
  if (status === 'RETRYING') return <SpinningImage imageSource={pictures.reboot_arrow} imageStyle={styles.retrying} />;
  const [name, colour] = marks[status] ?? ['circle-small', Colors.borderGrey];
  return <VTIcon type="MaterialCommunityIcons" name={name} size={20} color={colour} />;
};

/**
 * The reducer keeps the objects of untouched steps, so memo redraws just the rows whose step has
 * changed.
 */
const StepRow = memo(({ step: { status, text } }: { step: Live2VAProgressStep }) => (
  <VTView style={styles.row}>
    <VTView style={styles.mark}>
      <StepMark status={status} />
    </VTView>
    <VTText fontWeight={status === 'PROGRESS' ? 'semiBold' : 'regular'} style={styles.text}>
      {text}
    </VTText>
  </VTView>
));

/** Apart from the steps, because it is drawn four times a second. */
const TimeLeft = ({ left, total, isUnknown }: { left: number; total: number; isUnknown: boolean }) => {
  // Starts from the full estimates of the unfinished steps. With two steps of 20 s it counts from
  // 40, and if the first is done after 15 s it jumps from 25 to 20.
  const remaining = useCountdown(left);
  // The countdown runs on below zero when a step overruns, which would push the bar past its end.
  // With 10 of 40 s left the bar stands at 0.75.
  const isWaiting = isUnknown || remaining <= 0;
  return (
    <>
      <VTView style={styles.progress}>
        <VTProgress {...(isWaiting ? { indeterminate: true } : { value: 1 - remaining / total })} />
      </VTView>
      <VTText fontSize="h4" color={Colors.darkGrey}>
        {isWaiting
          ? 'Please wait...'
          : `Estimated time: ${getFormatTimeDuration(remaining, 'minutes', 'seconds', false, true)}`}
      </VTText>
    </>
  );
};

interface LiveToVAProgressDialogProps {
  /**
   * Read on the first render only: a later change of this prop doesn't reach the steps.
   */
  initialStepsState: readonly Live2VAProgressStep[];
  ref?: Ref<ProgressDialogHandle>;
}

/** Reading a whole sensor takes from ten seconds to minutes: this says what happens and how long it takes. */
export const LiveToVAProgressDialog = ({ initialStepsState, ref }: LiveToVAProgressDialogProps) => {
  const { steps, change, isUnknown, left, total } = useProgress(initialStepsState);
  // The reducer's dispatch keeps its identity, so the handle stays the same object while the steps
  // change.
  useImperativeHandle(
    ref,
    () => ({
      markStepAsDone: done => change({ done }),
      markStepAsFailed: failed => change({ failed }),
    }),
    [change],
  );
  return (
    <VTView>
      <VTDialogTitleStrip dialogTitle="Processing sensor data for VA" />
      <VTView style={styles.content}>
        {steps.map(step => (
          <StepRow key={step.id} step={step} />
        ))}
        <TimeLeft left={left} total={total} isUnknown={isUnknown} />
      </VTView>
    </VTView>
  );
};

const styles = StyleSheet.create({
  content: { padding: 16, minWidth: 280 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 34 },
  retrying: { width: 20, height: 20, tintColor: Colors.severityHigh },
  mark: { width: 28, alignItems: 'flex-start' },
  text: { flexShrink: 1 },
  progress: { height: 4, marginTop: 14, marginBottom: 8 },
});
