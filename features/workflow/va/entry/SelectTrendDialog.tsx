import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTDialogTitleStrip } from '@/components/kit/VTHeader/VTDialogTitleStrip';
import { VTRadioButton } from '@/components/kit/VTRadioButton/VTRadioButton';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTView } from '@/components/kit/VTView/VTView';
import { VTDialogButtons } from '@/components/hosts/dialogs/VTDialogButtons';
import { DIALOG_SELECT_TREND, dismissDialog } from '@/core/feedback/dialogs';
import type { AppNavigation } from '@/core/navigation';
import { useAppDispatch } from '@/core/store';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';

const analyses = { Waterfall: 'TA/Waterfall', 'Orbit Plot': 'TA/OrbitPlot' } as const;
type Trend = keyof typeof analyses;
const trends: readonly Trend[] = ['Waterfall', 'Orbit Plot'];

/** Trend analysis draws one of two charts, which need different choices of sensors. */
export const SelectTrendDialog = ({ navigation, testID }: { navigation: AppNavigation; testID: string }) => {
  const dispatch = useAppDispatch();
  const [chosen, setChosen] = useState<Trend>();
  const close = () => dispatch(dismissDialog({ id: DIALOG_SELECT_TREND }));
  const open = () => {
    if (!chosen) return;
    const analysisType = analyses[chosen];
    navigation.navigate('VAStackScreen', {
      analysisType,
      screen: 'VASelectSensorScreen',
      params: { analysisType },
    });
    close();
  };
  return (
    <VTView>
      <VTDialogTitleStrip dialogTitle="Select Trend" />
      <VTHStack style={styles.choices}>
        {trends.map(trend => (
          <VTRadioButton
            key={trend}
            text={trend}
            radioButtonValueKey={trend}
            value={trend === chosen}
            onValueChange={() => setChosen(trend)}
            testID={`${testID}/${convertToUpperCaseAndReplace(trend)}`}
          />
        ))}
      </VTHStack>
      <VTDialogButtons
        buttons={[
          { text: 'Ok', isDisabled: !chosen, onPress: open, testID: `${testID}/BTN_OK` },
          { text: 'Cancel', onPress: close, testID: `${testID}/BTN_CANCEL` },
        ]}
      />
    </VTView>
  );
};

const styles = StyleSheet.create({
  choices: { justifyContent: 'space-evenly', gap: 12, paddingTop: 16, paddingHorizontal: 16 },
});
