// The steps with which every field screen finds and connects a sensor.
import type { Dispatch, SetStateAction } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { TimeLineData } from '@/components/kit/TimelineStep/timeLineData';
import { TimelineStep } from '@/components/kit/TimelineStep/TimelineStep';
import { styles as timelineStyles } from '@/components/kit/TimelineStep/styles';
import { useAppSelector } from '@/core/store';
import { selectConnection, selectIsConnecting, selectIsLinkReady } from '../selectors';
import { getConnectionStepTitle } from './connectionStepTitle';
import type { BLEPurpose } from './hintText';
import { LeftSensor } from './LeftSensor';
import { DoneCircleComponent, ProgressCircleComponent } from './StepCircles';
import { withBleErrorOrPressBlueButtonView } from './withBleErrorOrPressBlueButtonView';

/**
 * Where a step stands in its timeline. The list and its setter come from the caller, so that steps
 * given the same pair change the same list.
 */
interface StepPlace {
  stepIndex: number;
  timeLineData: TimeLineData;
  setTimeLineData: Dispatch<SetStateAction<TimeLineData>>;
}

interface LinkStep extends StepPlace {
  /** The sensor restarts and comes back by itself: until then it counts as connected. */
  isRestarting?: boolean;
}

/** What keeps the phone from finding a sensor, or the button to press on it. */
export const SearchStep = ({
  purpose,
  isRestarting = false,
  viewStyle = timelineStyles.defaultTimelineView,
  ...place
}: LinkStep & { purpose: BLEPurpose; viewStyle?: StyleProp<ViewStyle> }) => {
  // The selector stands before the flag so that its hook runs on every render; the other way
  // round, a restart would skip it. During a restart the flag alone is enough to count as
  // connecting.
  const isConnecting = useAppSelector(selectIsConnecting) || isRestarting;
  const { stepIndex, timeLineData, setTimeLineData } = place;
  // While nothing connects, the hint keeps a height of at least 260. Once a connection is in
  // progress that minimum is dropped.
  const room = isConnecting ? undefined : styles.roomForHint;
  // The first step, with index 0, gets false in place of viewStyle, in line with its having no
  // step above to draw a line from.
  return (
    <>
      <LeftSensor />
      <TimelineStep
        {...place}
        viewStyle={stepIndex > 0 && viewStyle}
        content={withBleErrorOrPressBlueButtonView(
          stepIndex,
          timeLineData,
          setTimeLineData,
          isConnecting,
          purpose,
          room,
        )}
      />
    </>
  );
};

/**
 * Shows the spinner while the link is being made and the tick once it is ready. With isRestarting
 * both flags below are true, so the step keeps saying 'Connected to' with the tick until the
 * sensor is back.
 */
export const ConnectionStep = ({ isRestarting = false, ...place }: LinkStep) => {
  const { device } = useAppSelector(selectConnection);
  const isReady = useAppSelector(selectIsLinkReady) || isRestarting;
  const isConnecting = useAppSelector(selectIsConnecting) || isRestarting;
  // Stays below the selectors, since hooks may not be skipped from one render to the next. A ready
  // link does not show the step by itself: isConnecting must hold as well.
  if (!isConnecting) return null;
  return (
    <TimelineStep
      {...place}
      stepTitleText={getConnectionStepTitle(isReady, device)}
      circleComponent={isReady ? <DoneCircleComponent /> : <ProgressCircleComponent />}
      defaultVisibility
      viewStyle={timelineStyles.defaultTimelineView}
    />
  );
};

/** Something runs, and the user waits for it. */
export const BusyStep = ({ title, ...place }: StepPlace & { title: string }) => (
  <TimelineStep
    {...place}
    stepTitleText={title}
    circleComponent={<ProgressCircleComponent />}
    defaultVisibility
    viewStyle={timelineStyles.defaultTimelineView}
  />
);

const styles = StyleSheet.create({ roomForHint: { minHeight: 260 } });
