import { useRef, useState } from 'react';
import type { SheetMethods } from '@/components/kit/VTBottomSheet/types';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTView } from '@/components/kit/VTView/VTView';
import { useToggleBottomSheet } from '@/components/hooks/useToggleBottomSheet';
import { useBackKey } from '@/components/hooks/useBackKey';
import { useLeaveWithOrganisation } from '@/components/hooks/useLeaveWithOrganisation';
import type { ScreenProps } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import { SensorNarrowbands } from '../narrowbands/SensorNarrowbands';
import { DeviceSensorListItemTypes as Cards, type SensorCard } from '../options/sheets';
import { lacksLoggingHours } from '../schedule/rules';
import { ScheduleSensorSettings } from '../schedule/ScheduleSensorSettings';
import { isSheetCloseable } from '../sheets/closing';
import { closedSheet, SensorSettingBottomSheetControlContext } from '../sheets/control';
import { SensorSettingsBottomSheetRenderHandler } from '../sheets/SensorSettingsBottomSheetRenderHandler';
import { DeviceSensorTestIDs } from '../testIds';
import { selectWorkingCopy } from '../workingCopy/selectors';
import { AccelerometerSettings } from './AccelerometerSettings';
import { useMayUpdateProfile } from './rights';
import { StructureborneSettings } from './StructureborneSettings';
import { pageStyles } from './styles';
import { useVisitedMicrophone } from './useVisitedMicrophone';

type Props = ScreenProps<'SensorSettings'>;

const Body = ({
  sensorType,
  navigation,
  onMicrophoneSave,
}: {
  sensorType?: SensorCard;
  navigation: Props['navigation'];
  onMicrophoneSave: () => void;
}) => {
  switch (sensorType) {
    case Cards.SCHEDULE:
      return <ScheduleSensorSettings />;
    case Cards.ACCELEROMETER:
      return <AccelerometerSettings navigation={navigation} testID={DeviceSensorTestIDs.ACCELEROMETER_SETTINGS} />;
    case Cards.STRUCTUREBORNE:
      return <StructureborneSettings onSave={onMicrophoneSave} />;
    case Cards.NARROWBAND:
      return (
        <VTView style={pageStyles.column}>
          <SensorNarrowbands />
        </VTView>
      );
    default:
      return null;
  }
};

/** Whether the page can't be left because no logging hour is chosen. Users who may not choose one can always leave. */
const useIsHeld = (sensorType?: SensorCard) => {
  const mayUpdate = useMayUpdateProfile();
  const isIncomplete = useAppSelector(state => lacksLoggingHours(selectWorkingCopy(state)));
  return sensorType === Cards.SCHEDULE && mayUpdate && isIncomplete;
};

/** One page of a sensor's settings, with the sheet that its fields open. */
export const SensorSettingsContainer = (screen: Props) => {
  const { navigation, route } = screen;
  useLeaveWithOrganisation(screen);
  const { sensorType, isStructborne = false, isEnable = false } = route.params ?? {};
  const microphone = useVisitedMicrophone(navigation, isStructborne && !isEnable);
  const sheetRef = useRef<SheetMethods>(null);
  const [bottomSheetData, setBottomSheetData] = useState(closedSheet);
  const toggleBottomSheet = useToggleBottomSheet(sheetRef, setBottomSheetData, closedSheet);
  const [control] = useState({ setBottomSheetData, toggleBottomSheet });
  const isCloseable = useAppSelector(state => isSheetCloseable(bottomSheetData.id, selectWorkingCopy(state)));
  const isHeld = useIsHeld(sensorType);

  const goBack = () => {
    if (isHeld) return;
    if (!sheetRef.current?.isBottomSheetOpen) navigation.goBack();
    else if (isCloseable) sheetRef.current.close();
  };
  useBackKey(goBack);

  return (
    <SensorSettingBottomSheetControlContext.Provider value={control}>
      <VTSafeAreaView>
        <VTHeader navTitle={sensorType ?? ''} onBackClicked={goBack} testID={DeviceSensorTestIDs.BTN_BACK} />
        <Body sensorType={sensorType} navigation={navigation} onMicrophoneSave={microphone.keep} />
        <SensorSettingsBottomSheetRenderHandler
          sheetRef={sheetRef}
          bottomSheetData={bottomSheetData}
          isCloseable={isCloseable}
        />
      </VTSafeAreaView>
    </SensorSettingBottomSheetControlContext.Provider>
  );
};
