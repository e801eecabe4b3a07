// The search field of sheet contents, with the two buttons that tick and untick what it leaves visible.
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useKeyboard } from '@/components/hooks/useKeyboard';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { BottomSheetHeaderDivider } from '@/components/kit/VTBottomSheet/BottomSheetHeaderDivider';
import { SheetTextInput } from '@/components/kit/VTBottomSheet/SheetTextInput';
import { VTIconButton } from '@/components/kit/VTIconButton/VTIconButton';
import { VTTextInput, type VTTextInputRef } from '@/components/kit/VTTextInput/VTTextInput';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { searchFieldProps } from './searchFieldProps';
import { useDelayedReport } from './useDelayedReport';
import { VTSelectAllClearAllButtons, type VTSelectAllClearAllButtonsProps } from './VTSelectAllClearAllButtons';

export type VTSearchBarBottomSheetProps = Omit<VTSelectAllClearAllButtonsProps, 'testID'> & {
  // Told the text once the typing has paused.
  onChangeText?: (text: string) => void;
  // Contents expand their sheet here, so that the keyboard doesn't cover the list.
  onKeyboardShow: () => void;
  // The field is empty already and reports no text for it.
  onClearPress?: () => void;
  hideSelectAndClearAll?: boolean;
  placeholder?: string;
  testID?: string;
};

export const VTSearchBarBottomSheet = (props: VTSearchBarBottomSheetProps) => {
  const { onChangeText, onKeyboardShow, onClearPress, placeholder = 'Search here', testID = '' } = props;
  const reportLater = useDelayedReport(onChangeText);
  const field = useRef<VTTextInputRef>(null);
  const { isKeyboardVisible } = useKeyboard();
  const keyboardShown = useLatestRef(onKeyboardShow);
  useEffect(() => {
    if (isKeyboardVisible) keyboardShown.current();
  }, [isKeyboardVisible, keyboardShown]);

  const clear = () => {
    reportLater.cancel();
    field.current?.textInput?.clear();
    onClearPress?.();
  };

  return (
    <VTView>
      <VTView style={styles.row}>
        <VTTextInput
          {...searchFieldProps}
          ref={field}
          CustomTextInput={SheetTextInput}
          placeholder={` ${placeholder}`}
          placeholderTextColor={Colors.disabledText}
          onChangeText={reportLater}
          containerStyle={styles.field}
          testID={testID}
        />
        <VTIconButton
          icon="close-circle-outline"
          iconColor={Colors.darkGrey}
          onPress={clear}
          testID={`${testID}/BTN_CLOSE`}
        />
      </VTView>
      {props.hideSelectAndClearAll ? null : (
        <VTSelectAllClearAllButtons
          hideClearAll={props.hideClearAll}
          hideSelectAll={props.hideSelectAll}
          onAllAction={props.onAllAction}
          testID={`${testID}/BTN_`}
        />
      )}
      <BottomSheetHeaderDivider />
    </VTView>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingStart: 16 },
  field: { flex: 1 },
});
