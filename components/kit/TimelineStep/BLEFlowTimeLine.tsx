// The line that grows from the step before down to this step's circle.
import { memo, useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { defaultStepCircleWidth } from './styles';

export type BLEFlowTimeLineProps = {
  y1?: number;
  y2?: number;
  isVisible?: boolean;
  stepCircleWidth?: number;
  timeLineWidth?: number;
  timeLineColor?: string;
  animationDelay?: number;
};

const growMs = 300;

export const BLEFlowTimeLine = memo((props: BLEFlowTimeLineProps) => {
  const {
    y1,
    y2,
    isVisible,
    stepCircleWidth = defaultStepCircleWidth,
    timeLineWidth = 2.2,
    timeLineColor = Colors.primaryVariant,
    animationDelay = 0,
  } = props;
  const length = y1 === undefined || y2 === undefined || isVisible !== true ? 0 : y2 + stepCircleWidth / 2 - y1;
  const [height] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const growth = Animated.timing(height, {
      toValue: length,
      duration: growMs,
      delay: animationDelay,
      useNativeDriver: false,
    });
    growth.start();
    return () => growth.stop();
  }, [height, length, animationDelay]);
  return (
    <VTView pointerEvents="none" style={[styles.column, { width: stepCircleWidth }]}>
      <Animated.View style={{ marginTop: y1 ?? 0, width: timeLineWidth, backgroundColor: timeLineColor, height }} />
    </VTView>
  );
});

const styles = StyleSheet.create({
  column: { position: 'absolute', top: 0, start: 0, zIndex: 0, alignItems: 'center' },
});
