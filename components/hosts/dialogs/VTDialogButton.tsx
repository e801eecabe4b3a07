import { VTText, VTTouchableRipple, VTView } from '@/components/core';
import { type IconFamily, VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { Colors } from '@/components/theme/Colors';
import type { DialogButton } from '@/core/feedback/dialogs';
import { styles } from './dialogStyles';

interface Props {
  button: DialogButton;
  isFullWidth?: boolean;
  onPress: () => void;
}

export const VTDialogButton = ({ button: { icon, text, testID }, isFullWidth, onPress }: Props) => (
  <VTTouchableRipple
    role="button"
    testID={testID}
    onPress={onPress}
    style={[styles.buttonTouchable, isFullWidth && styles.buttonInColumn]}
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
      <VTText style={styles.buttonText}>{text}</VTText>
    </VTView>
  </VTTouchableRipple>
);
