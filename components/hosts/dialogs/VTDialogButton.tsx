/*
 * Draws one choice of a dialog: its text, with an icon before it if there is one. Label, icon and
 * test id come from the `button` record, but a press goes to the separate `onPress` prop. The
 * record's own `onPress` isn't read here, so whoever draws the button decides what a press does.
 */
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTouchableRipple } from '@/components/kit/VTTouchableRipple/VTTouchableRipple';
import { VTView } from '@/components/kit/VTView/VTView';
import { type IconFamily, VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { Colors } from '@/components/theme/Colors';
import type { DialogButton } from '@/core/feedback/dialogs';
import { styles } from './dialogStyles';

interface Props {
  button: DialogButton;
  /** Shares the row with the others when absent. */
  width?: 'whole' | 'half';
  /**
   * Blocks the press and changes the look of the text; the icon keeps its colour.
   */
  isDisabled?: boolean;
  onPress: () => void;
}

export const VTDialogButton = ({ button: { icon, text, testID }, width, isDisabled, onPress }: Props) => (
  <VTTouchableRipple
    role="button"
    testID={testID}
    onPress={onPress}
    disabled={isDisabled}
    style={[styles.buttonTouchable, width && styles[width]]}
  >
    <VTView style={styles.buttonWithIconView}>
      {icon && (
        <VTIcon
          type={icon.type as IconFamily}
          name={icon.name}
          size={16}
          color={Colors.primary}
          style={styles.btnIcon}
        />
      )}
      <VTText style={[styles.buttonText, isDisabled && styles.disabledText]}>{text}</VTText>
    </VTView>
  </VTTouchableRipple>
);
