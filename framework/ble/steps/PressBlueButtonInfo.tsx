/*
 * Shows the request to press the button on the sensor as a timeline step, and reports its own
 * presence through a callback. Mounting reports true and unmounting reports false, so the parent's
 * line follows the hint without the parent having to track it.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import type { TimeLineData } from '@/components/kit/TimelineStep/timeLineData';
import { TimelineStep } from '@/components/kit/TimelineStep/TimelineStep';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { VTText } from '@/components/kit/VTText/VTText';
import { useLatestRef } from '@/components/hooks/useLatestRef';

interface PressBlueButtonInfoProps {
  pressBtnInfoMessage: string;
  /** Told whether the hint is there, so that the line to the next step can follow it. */
  setStepLineVisible: (isVisible: boolean) => void;
}

const Content = () => (
  <VTHStack style={styles.content}>
    <VTImage source={pictures.KorviPressBlueButton} style={styles.sensor} />
    <VTText style={styles.text}>Press the Blue Button</VTText>
  </VTHStack>
);

export const PressBlueButtonInfo = ({ pressBtnInfoMessage, setStepLineVisible }: PressBlueButtonInfoProps) => {
  // A list of its own, in which this step has index 0, apart from the timeline of the screen
  // around it.
  const [timeLineData, setTimeLineData] = useState<TimeLineData>([]);
  // Callers may pass a new function on each render. As a dependency of the effect it would report
  // false and true again each time, and each report sets state in the parent.
  const latest = useLatestRef(setStepLineVisible);
  useEffect(() => {
    // Kept in a constant, so that the cleanup calls the same function that was told true.
    const tell = latest.current;
    tell(true);
    return () => tell(false);
  }, [latest]);
  return (
    <TimelineStep
      stepIndex={0}
      stepTitleText={pressBtnInfoMessage}
      circleImage={pictures.power}
      content={<Content />}
      timeLineData={timeLineData}
      setTimeLineData={setTimeLineData}
    />
  );
};

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingStart: 70, paddingTop: 8 },
  sensor: { width: 84, height: 84, resizeMode: 'contain' },
  text: { flexShrink: 1, paddingStart: 16 },
});
