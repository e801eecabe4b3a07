import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { styles as dialogStyles } from '@/components/hosts/dialogs/dialogStyles';
import { VTDialogButton } from '@/components/hosts/dialogs/VTDialogButton';
import { VTCheckbox } from '@/components/kit/VTCheckbox/VTCheckbox';
import {
  keyIsWebViewChromeManaged,
  keyIsWebViewUpdateWarnIgnored,
  keyWebViewPackageName,
} from '@/core/config/storageKeys';
import { DIALOG_WEBVIEW_WARN, dismissDialog } from '@/core/feedback/dialogs';
import session from '@/core/utils/sessionStore';
import { describeError } from '@/core/logging/describeError';
import { keyValue } from '@/core/phone/keyValue';
import { openLink } from '@/core/phone/links';
import { useAppDispatch } from '@/core/store';

const styles = StyleSheet.create({ checkbox: { alignItems: 'center', marginTop: 8 } });

const nothing = () => undefined;

const openStorePage = () =>
  openLink(`market://details?id=${encodeURIComponent(session.getItem<string>(keyWebViewPackageName) ?? '')}`).catch(
    (error: unknown) => console.warn('The app store could not be opened', describeError(error)),
  );

export const VTWebViewWarnDialogContents = () => {
  const dispatch = useAppDispatch();
  const [isIgnored, setIgnored] = useState(false);
  const name = session.getItem(keyIsWebViewChromeManaged) === true ? 'Chrome App' : 'Android System WebView App';

  useEffect(() => {
    keyValue
      .setItem(keyIsWebViewUpdateWarnIgnored, String(isIgnored))
      .catch((error: unknown) => console.warn('The choice was not kept', describeError(error)));
  }, [isIgnored]);

  return (
    <VTView>
      <VTText fontSize="h2" fontWeight="semiBold" style={dialogStyles.titleText}>{`Old ${name} Detected`}</VTText>
      <VTText
        style={dialogStyles.messageText}
      >{`For best chart viewing experience please update your ${name} to the latest version.`}</VTText>
      <VTView style={styles.checkbox}>
        <VTCheckbox value={isIgnored} onValueChange={setIgnored} text="Do not show again" />
      </VTView>
      <VTView style={dialogStyles.buttonsView}>
        <VTDialogButton
          button={{ text: 'Ignore', onPress: nothing }}
          onPress={() => dispatch(dismissDialog({ id: DIALOG_WEBVIEW_WARN }))}
        />
        <VTDialogButton button={{ text: 'Update', onPress: nothing }} onPress={() => void openStorePage()} />
      </VTView>
    </VTView>
  );
};
