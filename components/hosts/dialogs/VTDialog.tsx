// What every dialog looks like, top to bottom.
import { VTScrollView, VTText, VTView } from '@/components/core';
import type { DialogButton, DialogRecord } from '@/core/feedback/dialogs';
import { styles } from './dialogStyles';
import { VTDialogButton } from './VTDialogButton';

export interface VTDialogProps {
  lastDialog: DialogRecord;
  dismissLastDialog: (dialog: DialogRecord) => void;
}

export const VTDialog = ({ lastDialog, dismissLastDialog }: VTDialogProps) => {
  const { title, message, buttons = [], customComponentValue: Content } = lastDialog;
  // The button's own action comes first: a dialog that it shows stays once this one has gone.
  const press = ({ onPress, disableDismissOnPress }: DialogButton) => {
    onPress();
    if (!disableDismissOnPress) dismissLastDialog(lastDialog);
  };
  return (
    <>
      {!!title && (
        <VTText fontSize="h2" fontWeight="semiBold" style={styles.titleText}>
          {title}
        </VTText>
      )}
      {!!message && (
        <VTScrollView style={[styles.messageView, !title && styles.messageAlone]}>
          <VTText style={[styles.messageText, lastDialog.messageTextStyle]}>{message}</VTText>
        </VTScrollView>
      )}
      {buttons.length > 0 && (
        <VTView style={styles.buttonsView}>
          {buttons.map(button => (
            <VTDialogButton
              key={button.text}
              button={button}
              isFullWidth={lastDialog.forceButtonsInColumn}
              onPress={() => press(button)}
            />
          ))}
        </VTView>
      )}
      {Content && <Content />}
      {lastDialog.customComponentJSXElement ?? lastDialog.customComponentElement}
    </>
  );
};
