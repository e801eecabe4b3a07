// The password of the chosen network. With a wrong one the sensor is set up but never comes online.
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTTextInput } from '@/components/kit/VTTextInput/VTTextInput';
import { VTCheckbox } from '@/components/kit/VTCheckbox/VTCheckbox';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { useOwnDialog } from '@/components/hooks/useOwnDialog';
import { DIALOG_WIFI_WITHOUT_PASSWORD, showDialog } from '@/core/feedback/dialogs';
import { useAppDispatch } from '@/core/store';
import { type SeenNetwork, WiFiSubmoduleActions } from './actions';
import { WiFiPickerTestIDs } from './testIds';

/** No network has a shorter one. */
const shortestPassword = 8;

const askWhetherOpen = (ssid: string, join: () => void) =>
  showDialog({
    id: DIALOG_WIFI_WITHOUT_PASSWORD,
    title: 'No password',
    message: `Can everybody join "${ssid}" without a password? If not, the sensor will never come online.`,
    buttons: [
      { text: 'Enter password', onPress: () => undefined },
      { text: 'Join without', onPress: join },
    ],
  });

/**
 * Stands in place of the field, since the phone may be in other hands than those that gave the password: in a field,
 * everybody could read it.
 */
const RememberedPassword = ({ onChange }: { onChange: () => void }) => (
  <VTView style={styles.password}>
    <VTText>The password that this phone remembers is used.</VTText>
    <VTButton mode="outlined" onPress={onChange} style={styles.start} testID={WiFiPickerTestIDs.BTN_OTHER_PASSWORD}>
      <VTText color={Colors.primary}>Enter another password</VTText>
    </VTButton>
  </VTView>
);

export const NetworkPassword = ({ network, onJoin }: { network: SeenNetwork; onJoin: () => void }) => {
  const dispatch = useAppDispatch();
  const remembered = network.saved_password ?? '';
  const [passwd, setPasswd] = useState(remembered);
  const [isTyped, setIsTyped] = useState(remembered === '');
  const [isRemembered, setIsRemembered] = useState(remembered !== '');
  const [error, setError] = useState<string>();
  useOwnDialog(DIALOG_WIFI_WITHOUT_PASSWORD);
  const type = (text: string) => {
    setPasswd(text);
    setError(undefined);
  };
  const join = () => {
    dispatch(WiFiSubmoduleActions.submitWiFiConfig({ ssid: network.SSID, passwd }, isRemembered));
    onJoin();
  };
  const press = () => {
    if (passwd === '') dispatch(askWhetherOpen(network.SSID, join));
    else if (passwd.length < shortestPassword) setError(`It has at least ${shortestPassword} characters`);
    else join();
  };
  const typeAnother = () => {
    type('');
    setIsTyped(true);
  };
  return (
    <VTView style={styles.password}>
      {isTyped ? (
        <VTTextInput
          label="Password"
          type="password"
          onChangeText={type}
          formLessError={error}
          testID={WiFiPickerTestIDs.INPUT_PASSWORD}
        />
      ) : (
        <RememberedPassword onChange={typeAnother} />
      )}
      <VTCheckbox
        text="Remember on this phone"
        value={isRemembered}
        onValueChange={setIsRemembered}
        viewStyle={styles.start}
        testID={WiFiPickerTestIDs.REMEMBER}
      />
      <VTButton onPress={press} style={styles.start} testID={WiFiPickerTestIDs.BTN_JOIN}>
        Use this network
      </VTButton>
    </VTView>
  );
};

const styles = StyleSheet.create({
  password: { paddingBottom: 12, gap: 8 },
  start: { alignSelf: 'flex-start' },
});
