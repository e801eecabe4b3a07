import { StyleSheet } from 'react-native';
import { GestureTouchable } from '@/components/kit/GestureTouchable/GestureTouchable';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

export type VTDoneCancelBottomSheetButtonProps = {
  show?: 'done_cancel_both' | 'cancel_only' | 'done_only' | 'none';
  onDonePress?: () => void;
  onCancelPress?: () => void;
  testID?: string;
};

/** For contents that make their sheet refuse closing: both handlers then hide it. */
export const VTDoneCancelBottomSheetButton = ({
  show = 'done_cancel_both',
  onDonePress,
  onCancelPress,
  testID = '',
}: VTDoneCancelBottomSheetButtonProps) => {
  if (show === 'none') return null;
  return (
    <VTView style={styles.row}>
      {show === 'done_only' ? (
        <VTView />
      ) : (
        <Choice text="Cancel" onPress={onCancelPress} testID={`${testID}CANCEL_BOTTOMSHEET`} />
      )}
      {show === 'cancel_only' ? null : (
        <Choice text="Done" onPress={onDonePress} testID={`${testID}DONE_BOTTOMSHEET`} />
      )}
    </VTView>
  );
};

const Choice = ({ text, onPress, testID }: { text: string; onPress?: () => void; testID: string }) => (
  <GestureTouchable
    onPress={onPress}
    style={styles.choice}
    testID={testID}
    accessibilityLabel={testID}
    accessibilityRole="button"
  >
    <VTText color={Colors.primary} fontWeight="medium">
      {text}
    </VTText>
  </GestureTouchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  choice: { minHeight: 44, paddingHorizontal: 16, justifyContent: 'center' },
});
