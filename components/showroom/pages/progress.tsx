import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { SmartBoldText } from '@/components/kit/SmartBoldText/SmartBoldText';
import { SpinningImage } from '@/components/kit/SpinningImage/SpinningImage';
import { TimelineStep } from '@/components/kit/TimelineStep/TimelineStep';
import { styles as timelineStyles } from '@/components/kit/TimelineStep/styles';
import type { TimeLineData } from '@/components/kit/TimelineStep/timeLineData';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTSkeleton } from '@/components/kit/VTSkeleton/VTSkeleton';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Sample } from '@/components/showroom/Sample';
import { Colors } from '@/components/theme/Colors';

const steps = ['Photos uploaded', 'Orientation set', 'Press the blue button on the sensor', 'Connected'];

const Done = () => (
  <VTView style={timelineStyles.circle}>
    <VTIcon type="Feather" name="check" size={18} color={Colors.success} />
  </VTView>
);

const FieldSteps = () => {
  const [data, setData] = useState<TimeLineData>([]);
  const [count, setCount] = useState(2);
  return (
    <>
      <VTView style={styles.steps}>
        {steps.slice(0, count).map((title, place) => (
          <TimelineStep
            key={title}
            stepIndex={place}
            stepTitleText={title}
            circleComponent={<Done />}
            timeLineData={data}
            setTimeLineData={setData}
            defaultVisibility
            viewStyle={place > 0 && timelineStyles.largerTimelineView}
            content={
              place === 1 ? (
                <VTText fontSize="h4" color={Colors.disabledText} style={styles.detail}>
                  Axial, shaft to the left
                </VTText>
              ) : null
            }
          />
        ))}
      </VTView>
      <VTButton onPress={() => setCount(count < steps.length ? count + 1 : 1)} testID="SHOWROOM/BTN_NEXT_STEP">
        Next step
      </VTButton>
    </>
  );
};

export const ProgressPage = () => (
  <>
    <Sample title="Steps of a flow">
      <FieldSteps />
    </Sample>
    <Sample title="Skeletons" isRow>
      <VTSkeleton radius="round">
        <VTView style={styles.avatar} />
      </VTSkeleton>
      <VTSkeleton width={180} height={24} />
      <VTSkeleton width={48} height={48} radius="square" colorMode="dark" />
      <VTSkeleton show={false}>
        <VTText>Loaded</VTText>
      </VTSkeleton>
    </Sample>
    <Sample title="Turning image" isRow>
      <SpinningImage imageSource={pictures.screen_rotate} imageStyle={styles.turning} />
    </Sample>
    <Sample title="Bold names">
      <SmartBoldText text="Switching organization from **Acme** to **Beta** and fetching asset list for **Beta**. Please wait." />
    </Sample>
  </>
);

const styles = StyleSheet.create({
  steps: { paddingVertical: 4 },
  detail: { marginStart: 47 },
  avatar: { width: 40, height: 40 },
  turning: { width: 32, height: 32, tintColor: Colors.primaryVariant },
});
