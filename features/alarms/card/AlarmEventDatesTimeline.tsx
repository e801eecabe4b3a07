// The first and the latest time that an alarm was seen, joined by a line.
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { TimeLineData } from '@/components/kit/TimelineStep/timeLineData';
import { TimelineStep } from '@/components/kit/TimelineStep/TimelineStep';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { expandCollapseAnimationDuration } from '@/core/config/constants';
import { getAlarmFormattedDateTimeString } from '@/core/utils/dates';
import {
  expandAnimationDelay,
  step1Margin,
  step2Margin,
  timelineCircleDia,
  timelineColor,
  timeLineWidth,
} from './cardSizes';

interface AlarmEventDatesTimelineProps {
  createdTimeEpoch: number;
  latestTimeEpoch: number;
}

export const AlarmEventDatesTimeline = ({ createdTimeEpoch, latestTimeEpoch }: AlarmEventDatesTimelineProps) => {
  const [timeLineData, setTimeLineData] = useState<TimeLineData>([]);
  const step = (stepIndex: number, time: number, marginTop: number) => (
    <TimelineStep
      stepIndex={stepIndex}
      timeLineData={timeLineData}
      setTimeLineData={setTimeLineData}
      defaultVisibility={stepIndex > 0}
      circleComponent={<VTView style={styles.circle} />}
      cutomTitleComponent={
        <VTText fontSize="h4" numberOfLines={1} style={styles.time}>
          {getAlarmFormattedDateTimeString(time)}
        </VTText>
      }
      stepCircleWidth={timelineCircleDia}
      timeLineWidth={timeLineWidth}
      timeLineColor={timelineColor}
      animationDelay={expandCollapseAnimationDuration + expandAnimationDelay}
      viewStyle={{ marginTop }}
    />
  );
  return (
    <VTView style={styles.timeline}>
      {step(0, createdTimeEpoch, step1Margin)}
      <VTView style={styles.divider} />
      {step(1, latestTimeEpoch, step2Margin)}
    </VTView>
  );
};

const styles = StyleSheet.create({
  timeline: { marginTop: 15, marginBottom: 8, marginStart: 5, flexShrink: 1 },
  circle: {
    width: timelineCircleDia,
    height: timelineCircleDia,
    borderRadius: timelineCircleDia / 2,
    borderWidth: timeLineWidth,
    borderColor: timelineColor,
    backgroundColor: Colors.background,
  },
  time: { minWidth: 80, marginStart: 5 },
  divider: {
    width: '89%',
    height: 0.8,
    marginStart: 13,
    marginTop: 5,
    marginBottom: 10,
    backgroundColor: timelineColor,
  },
});
