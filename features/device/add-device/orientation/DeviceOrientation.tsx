// The installer shows how the sensor sits on the machine, by turning a picture of it.
import { useRef, useState } from 'react';
import { StyleSheet, type ScrollViewInstance } from 'react-native';
import type { TimeLineData } from '@/components/kit/TimelineStep/timeLineData';
import { TimelineStep } from '@/components/kit/TimelineStep/TimelineStep';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { eventDeviceOrientationUpdate, nativeEventEmitter } from '@/core/config/events';
import type { ScreenProps } from '@/core/navigation';
import { type MachineType, machineTypes } from '@/core/records/orientation';
import { MachineDrawing } from './MachineDrawing';
import { MachineTypeField } from './MachineTypeField';
import { NumberedStepCircle, numberedStepCircleWidth } from './NumberedStepCircle';
import { OrientationViewer } from './OrientationViewer';
import { orientationToShow } from './orientationTable';
import { DeviceOrientationTestIDs as Ids } from './testIds';

const titles = ['Machine Type', '', 'Select orientation below assuming axial is pointing straight at you'];

export const DeviceOrientation = ({ navigation, route }: ScreenProps<'DeviceOrientationScreen'>) => {
  const given = route.params?.deviceOrientation;
  const [shown, setShown] = useState(() => orientationToShow(given?.id));
  const [machineType, setMachineType] = useState<MachineType>(given?.machineType ?? machineTypes[0]);
  const [timeLineData, setTimeLineData] = useState<TimeLineData>([]);
  const page = useRef<ScrollViewInstance>(null);

  const choose = () => {
    const { isOfSettings } = route.params ?? {};
    nativeEventEmitter.emit(eventDeviceOrientationUpdate, { id: shown.id, machineType, isOfSettings });
    navigation.goBack();
  };
  const contents = [
    <MachineTypeField key="type" machineType={machineType} onChoose={setMachineType} />,
    <MachineDrawing key="machine" machineType={machineType} />,
    <OrientationViewer
      key="viewer"
      orientationData={shown}
      setOrientationData={setShown}
      scrollToBottom={() => page.current?.scrollToEnd()}
      testID={Ids.ORIENTATION_VIEWER}
    />,
  ];
  return (
    <VTSafeAreaView style={styles.screen} statusBarMode="light">
      <VTHeader
        navTitle="Select Orientation"
        subtitle={{ text: route.params?.sensorName }}
        onBackClicked={() => navigation.goBack()}
        testID={Ids.BTN_BACK}
      />
      <VTScrollView scrollViewRef={page} bounces={false} contentContainerStyle={styles.page}>
        <VTView>
          {contents.map((content, place) => (
            <TimelineStep
              key={content.key}
              stepIndex={place}
              stepCircleWidth={numberedStepCircleWidth}
              circleComponent={<NumberedStepCircle stepNumber={place + 1} />}
              cutomTitleComponent={
                <VTText fontSize="h4" fontWeight="semiBold" style={styles.title}>
                  {titles[place]}
                </VTText>
              }
              content={<VTView style={styles.content}>{content}</VTView>}
              timeLineData={timeLineData}
              setTimeLineData={setTimeLineData}
              defaultVisibility
              viewStyle={place > 0 ? styles.nextStep : undefined}
            />
          ))}
          <VTButton onPress={choose} style={styles.next} testID={Ids.BTN_NEXT}>
            Next
          </VTButton>
        </VTView>
      </VTScrollView>
    </VTSafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { padding: 16, width: '100%', maxWidth: 640, alignSelf: 'center' },
  title: { flex: 1, paddingStart: 12 },
  content: { marginStart: 44 },
  nextStep: { marginTop: 20 },
  next: { alignSelf: 'flex-end', marginTop: 20 },
});
