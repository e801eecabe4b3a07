// The steps that the timelines of field screens share.
import type { Dispatch, SetStateAction } from 'react';
import { type TimeLineData, TimelineStep, timelineStyles } from '@/components/component';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import type { AppNavigation } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import {
  getConnectionStepTitle,
  selectConnection,
  selectIsConnecting,
  selectIsLinkReady,
} from '@/framework/ble/public';
import { AutoConnectionHandler, DoneCircleComponent, ProgressCircleComponent } from '@/framework/ble/views';

/**
 * Where a step stands in its timeline. The steps of one screen share the timeline's data and its
 * setter, and hand both on to TimelineStep untouched.
 */
export interface StepPlace {
  stepIndex: number;
  timeLineData: TimeLineData;
  setTimeLineData: Dispatch<SetStateAction<TimeLineData>>;
}

/**
 * Shown only while the store says that a connection is being made. The title and the circle both
 * follow isReady, so they change together: a progress circle until the link is ready, a done
 * circle from then on.
 */
export const ConnectionStep = (place: StepPlace) => {
  const { device } = useAppSelector(selectConnection);
  const isReady = useAppSelector(selectIsLinkReady);
  // This hook stands in the condition but still runs on every render, as nothing returns before
  // it. Put further hooks above this line, or their number would change between renders and React
  // would fail.
  if (!useAppSelector(selectIsConnecting)) return null;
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

/** Connects a lone sensor; several lead to the choice. Rests while another screen lies over this one. */
export const SensorFinder = ({ navigation }: { navigation: Pick<AppNavigation, 'navigate'> }) => (
  <AutoConnectionHandler
    autoConnectDisabled={!useSafeIsFocused()}
    onMultiDeviceDetect={() => navigation.navigate('BLEDeviceListScreen')}
  />
);
