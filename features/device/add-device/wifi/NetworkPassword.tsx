// The password of the chosen network. With a wrong one the sensor is set up but never comes online.
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTTextInput } from '@/components/kit/VTTextInput/VTTextInput';
import { VTCheckbox } from '@/components/kit/VTCheckbox/VTCheckbox';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTView } from '@/components/kit/VTView/VTView';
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

export const NetworkPassword = ({ network, onJoin }: { network: SeenNetwork; onJoin: () => void }) => {
  const dispatch = useAppDispatch();
  const known = network.saved_password ?? '';
  const [passwd, setPasswd] = useState(known);
  const [isRemembered, setIsRemembered] = useState(known !== '');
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
  return (
    <VTView style={styles.password}>
      <VTTextInput
        label="Password"
        type="password"
        defaultValue={known}
        onChangeText={type}
        formLessError={error}
        testID={WiFiPickerTestIDs.INPUT_PASSWORD}
      />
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
