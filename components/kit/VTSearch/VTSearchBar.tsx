import { type Ref, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Appbar } from 'react-native-paper';
import { headerStyles } from '@/components/kit/VTHeader/headerStyles';
import { VTIconButton } from '@/components/kit/VTIconButton/VTIconButton';
import { VTTextInput, type VTTextInputRef } from '@/components/kit/VTTextInput/VTTextInput';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { isTablet } from '@/components/theme/metrics';
import { searchFieldProps } from './searchFieldProps';
import { useDelayedReport } from './useDelayedReport';

export type VTSearchBarProps = {
  // In place of the screen's header, light on its colour; otherwise a row in the screen.
  inAppHeader?: boolean;
  // Told the text once the typing has paused.
  onChangeText?: (text: string) => void;
  // The bar doesn't empty itself: screens close the search here.
  onClearPress?: () => void;
  testID?: string;
  autoFocus?: boolean;
  textInputRef?: Ref<VTTextInputRef>;
};

export const VTSearchBar = ({
  inAppHeader = false,
  onChangeText,
  onClearPress,
  testID = '',
  autoFocus = true,
  textInputRef,
}: VTSearchBarProps) => {
  const reportLater = useDelayedReport(onChangeText);
  useEffect(() => VTHapticFeedback.soft(), []);
  const clear = () => {
    VTHapticFeedback.light();
    onClearPress?.();
  };

  const color = inAppHeader ? Colors.secondaryText : Colors.primaryText;
  const row = (
    <VTView style={[styles.row, inAppHeader && styles.headerRow]}>
      <VTView style={[styles.box, inAppHeader && styles.headerBox]}>
        <VTTextInput
          {...searchFieldProps}
          ref={textInputRef}
          placeholder=" Search here"
          placeholderTextColor={inAppHeader ? `${Colors.secondaryText}99` : Colors.disabledText}
          autoFocus={autoFocus}
          onChangeText={reportLater}
          onBlur={() => console.debug('Search bar On blur is pressed')}
          styleModifier={{ color }}
          testID={testID}
        />
      </VTView>
      <VTIconButton
        icon="close-circle-outline"
        iconColor={color}
        size={24}
        onPress={clear}
        testID={`${testID}/BTN_CLEAR_SEARCH`}
      />
    </VTView>
  );
  return inAppHeader ? (
    <Appbar.Header mode="small" style={headerStyles.bar}>
      {row}
    </Appbar.Header>
  ) : (
    row
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingStart: 12 },
  // On a tablet the drawer's button reaches into the header.
  headerRow: { flex: 1, paddingStart: isTablet ? 32 : 12 },
  box: {
    flex: 1,
    borderRadius: 20,
    paddingHorizontal: 16,
    paddingVertical: 2,
    backgroundColor: Colors.backgroundTertiary,
  },
  headerBox: { backgroundColor: `${Colors.background}20` },
});
