/*
 * Offers the two kinds of analysis as cards. The first card goes straight to the choice of
 * sensors, while the second shows a dialog over this screen and hands it the navigation object to
 * go on with.
 */
import { pictures } from '@/assets/pictures';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { DIALOG_SELECT_TREND, showDialog } from '@/core/feedback/dialogs';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch } from '@/core/store';
import { WorkflowScreenTestIDs as Ids } from '../testIds';
import { SelectTrendDialog } from './SelectTrendDialog';
import { WorkflowSelectionCard } from './WorkflowSelectionCard';

export const WorkflowSelectionScreen = ({ navigation }: ScreenProps<'WorkflowSelectionScreen'>) => {
  const dispatch = useAppDispatch();
  // The type is a parameter of the inner screen. The visit itself gets no analysisType from here,
  // so useVisit calls sourceOf with undefined, which falls back to 'VA'.
  const openVibrationAnalysis = () =>
    navigation.navigate('VAStackScreen', { screen: 'VASelectSensorScreen', params: { analysisType: 'VA' } });
  // The dialog's element is built here and travels in the action, so it needs navigation as a
  // prop.
  const askForTrend = () =>
    dispatch(
      showDialog({
        id: DIALOG_SELECT_TREND,
        customComponentJSXElement: <SelectTrendDialog navigation={navigation} testID={Ids.SELECT_TREND} />,
        isDismissible: true,
      }),
    );
  return (
    <VTSafeAreaView>
      <VTHeader isMenu navigation={navigation} navTitle="Workflow" testID={Ids.BTN_SIDEBAR_MENU} />
      <WorkflowSelectionCard
        title="Vibration Analysis"
        description="Analyze device sensor data"
        imageSource={pictures.vibration_analysis_large}
        onPress={openVibrationAnalysis}
        testID={Ids.VA_CARD}
      />
      <WorkflowSelectionCard
        title="Trends Analysis"
        description="Analyze trends using historical data"
        imageSource={pictures.trend_analysis}
        onPress={askForTrend}
        testID={Ids.TA_CARD}
      />
    </VTSafeAreaView>
  );
};
