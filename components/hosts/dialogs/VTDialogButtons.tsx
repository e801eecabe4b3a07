import { VTView } from '@/components/kit/VTView/VTView';
import type { DialogButton } from '@/core/feedback/dialogs';
import { styles } from './dialogStyles';
import { VTDialogButton } from './VTDialogButton';

type Choice = DialogButton & { isDisabled?: boolean };

/** The choices at the foot of every dialog, also of those with content of their own. */
export const VTDialogButtons = ({ buttons, isColumn }: { buttons: readonly Choice[]; isColumn?: boolean }) => (
  <VTView style={styles.buttonsView}>
    {buttons.map(({ isDisabled, ...button }) => (
      <VTDialogButton
        key={button.text}
        button={button}
        width={isColumn ? 'whole' : buttons.length === 2 ? 'half' : undefined}
        isDisabled={isDisabled}
        onPress={button.onPress}
      />
    ))}
  </VTView>
);
