// What every dialog looks like, top to bottom.
import { useWindowDimensions } from 'react-native';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTText } from '@/components/kit/VTText/VTText';
import type { DialogButton, DialogRecord } from '@/core/feedback/dialogs';
import { useAppSelector } from '@/core/store';
import { styles } from './dialogStyles';
import { VTDialogButtons } from './VTDialogButtons';

/** Below this height, as of a phone on its side, stacked buttons would take the room of the message's last lines. */
const leastForStack = 480;

interface VTDialogProps {
  lastDialog: DialogRecord;
  dismissLastDialog: (dialog: DialogRecord) => void;
}

export const VTDialog = ({ lastDialog, dismissLastDialog }: VTDialogProps) => {
  const { title, buttons = [], customComponentValue: Content } = lastDialog;
  const message = useAppSelector(state => lastDialog.messageNow?.(state) ?? lastDialog.message);
  const isHigh = useWindowDimensions().height >= leastForStack;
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
        <VTDialogButtons
          buttons={buttons.map(button => ({ ...button, onPress: () => press(button) }))}
          isColumn={lastDialog.forceButtonsInColumn && isHigh}
        />
      )}
      {Content && <Content />}
      {lastDialog.customComponentJSXElement ?? lastDialog.customComponentElement}
    </>
  );
};
