import { StyleSheet } from 'react-native';
import { GestureTouchable } from '@/components/kit/GestureTouchable/GestureTouchable';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

export type VTSelectAllClearAllButtonsProps = {
  hideClearAll?: boolean;
  hideSelectAll?: boolean;
  // True for "Select All", false for "Clear All".
  onAllAction?: (isSelected: boolean) => void;
  testID?: string;
};

export const VTSelectAllClearAllButtons = ({
  hideClearAll,
  hideSelectAll,
  onAllAction,
  testID = '',
}: VTSelectAllClearAllButtonsProps) => (
  <VTView style={styles.row}>
    {hideSelectAll ? (
      <VTView />
    ) : (
      <AllButton text="Select All" onPress={() => onAllAction?.(true)} testID={`${testID}SELECT_ALL`} />
    )}
    {hideClearAll ? (
      <VTView />
    ) : (
      <AllButton text="Clear All" onPress={() => onAllAction?.(false)} testID={`${testID}CLEAR_ALL`} />
    )}
  </VTView>
);

const AllButton = ({ text, onPress, testID }: { text: string; onPress: () => void; testID: string }) => (
  <GestureTouchable
    onPress={onPress}
    style={styles.button}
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
  button: { minHeight: 44, paddingHorizontal: 16, justifyContent: 'center' },
});
