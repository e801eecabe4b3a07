// One step of a vertical timeline. It reports where it was laid out, and the connectors are drawn from that.
import type { Dispatch, ReactElement, SetStateAction } from 'react';
import { type ImageSourcePropType, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { BLEFlowTimeLine } from './BLEFlowTimeLine';
import { styles } from './styles';
import { getUpdatedTimeLineData, type TimeLineData } from './timeLineData';
import { usePlace } from './usePlace';

export type TimelineStepProps = {
  stepIndex: number;
  stepTitleText?: string;
  cutomTitleComponent?: ReactElement;
  content?: ReactElement | null;
  circleComponent?: ReactElement;
  circleImage?: ImageSourcePropType;
  timeLineData?: TimeLineData;
  setTimeLineData?: Dispatch<SetStateAction<TimeLineData>>;
  // Whether the connector shows, from the first layout on.
  defaultVisibility?: boolean;
  stepCircleWidth?: number;
  timeLineWidth?: number;
  timeLineColor?: string;
  animationDelay?: number;
  viewStyle?: StyleProp<ViewStyle>;
};

export const TimelineStep = (props: TimelineStepProps) => {
  const { stepIndex, circleComponent, circleImage, timeLineData, setTimeLineData } = props;
  const place = usePlace(y => {
    // Steps are laid out together: each adds its entry to what the one before it has just reported.
    if (timeLineData) setTimeLineData?.(now => getUpdatedTimeLineData(now, stepIndex, y, props.defaultVisibility));
  });
  const entry = timeLineData?.[stepIndex];
  return (
    <>
      <VTView style={[own.aboveLine, props.viewStyle]} {...place}>
        <VTView style={styles.stepTitleView}>
          {circleComponent ??
            (circleImage ? (
              <VTView style={styles.circle}>
                <VTImage source={circleImage} style={own.image} />
              </VTView>
            ) : null)}
          {props.cutomTitleComponent ?? <VTText style={styles.stepTitleText}>{props.stepTitleText ?? ''}</VTText>}
        </VTView>
        {props.content}
      </VTView>
      {timeLineData && setTimeLineData ? (
        <BLEFlowTimeLine
          y1={entry?.y1}
          y2={entry?.y2}
          isVisible={entry?.isVisible}
          stepCircleWidth={props.stepCircleWidth}
          timeLineWidth={props.timeLineWidth}
          timeLineColor={props.timeLineColor}
          animationDelay={props.animationDelay}
        />
      ) : null}
    </>
  );
};

const own = StyleSheet.create({
  aboveLine: { zIndex: 1 },
  image: { width: 18, height: 18, resizeMode: 'contain' },
});
