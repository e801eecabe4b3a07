import { StyleSheet } from 'react-native';
import { VTDialogTitleStrip } from '@/components/kit/VTHeader/VTDialogTitleStrip';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { VTDialogButtons } from '@/components/hosts/dialogs/VTDialogButtons';
import { Colors } from '@/components/theme/Colors';
import { DIALOG_WATERFALL_INFO, dismissDialog } from '@/core/feedback/dialogs';
import { useAppDispatch } from '@/core/store';

const hints = [
  ['screen-rotation', 'For better viewing experience, switch to landscape mode.'],
  ['arrow-expand', 'Zoom-in and zoom-out of the chart using two-finger zoom gestures.'],
  ['gesture-swipe', 'Hold and drag the chart to rotate it in 3D space.'],
] as const;

export const WaterfallInfoDialog = () => {
  const dispatch = useAppDispatch();
  const close = () => dispatch(dismissDialog({ id: DIALOG_WATERFALL_INFO }));
  return (
    <VTView>
      <VTDialogTitleStrip dialogTitle="Info" />
      {hints.map(([icon, text]) => (
        <VTHStack key={icon} style={styles.hint}>
          <VTIcon type="MaterialCommunityIcons" name={icon} size={26} color={Colors.primaryVariant} />
          <VTText style={styles.text}>{text}</VTText>
        </VTHStack>
      ))}
      <VTDialogButtons buttons={[{ text: 'Ok', onPress: close }]} />
    </VTView>
  );
};

const styles = StyleSheet.create({
  hint: { alignItems: 'center', gap: 14, paddingHorizontal: 18, paddingTop: 16 },
  text: { flex: 1 },
});
