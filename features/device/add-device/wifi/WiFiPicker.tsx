// The networks that the sensor sees: the installer picks one and gives its password.
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTTextInput } from '@/components/button';
import { VTCheckbox, VTRadioButton } from '@/components/component';
import { VTButton, VTHStack, VTSpinner, VTText, VTView } from '@/components/core';
import { Colors } from '@/components/theme/Colors';
import { cardBorderRadius, commonStyles } from '@/components/theme/commonStyles';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { leaveSensor } from '@/framework/ble/public';
import { ProvisionMasterControllerActions } from '../controller/actions';
import { selectNetworks } from '../selectors';
import { type SeenNetwork, WiFiSubmoduleActions } from './actions';

export const WiFiPickerTestIDs = {
  NETWORK: 'FEATURES/DEVICE/ADD_DEVICE/WIFI/NETWORK',
  INPUT_PASSWORD: 'FEATURES/DEVICE/ADD_DEVICE/WIFI/INPUT_PASSWORD',
  REMEMBER: 'FEATURES/DEVICE/ADD_DEVICE/WIFI/REMEMBER',
  BTN_JOIN: 'FEATURES/DEVICE/ADD_DEVICE/WIFI/BTN_JOIN',
  BTN_AGAIN: 'FEATURES/DEVICE/ADD_DEVICE/WIFI/BTN_AGAIN',
  BTN_CANCEL: 'FEATURES/DEVICE/ADD_DEVICE/WIFI/BTN_CANCEL',
} as const;

const Password = ({ network, onJoin }: { network: SeenNetwork; onJoin: () => void }) => {
  const dispatch = useAppDispatch();
  const known = network.saved_password ?? '';
  const [passwd, setPasswd] = useState(known);
  const [isRemembered, setIsRemembered] = useState(known !== '');
  const join = () => {
    dispatch(WiFiSubmoduleActions.submitWiFiConfig({ ssid: network.SSID, passwd }, isRemembered));
    onJoin();
  };
  return (
    <VTView style={styles.password}>
      <VTTextInput
        label="Password"
        type="password"
        defaultValue={known}
        onChangeText={setPasswd}
        testID={WiFiPickerTestIDs.INPUT_PASSWORD}
      />
      <VTCheckbox
        text="Remember on this phone"
        value={isRemembered}
        onValueChange={setIsRemembered}
        viewStyle={styles.remember}
        testID={WiFiPickerTestIDs.REMEMBER}
      />
      <VTButton onPress={join} style={styles.button} testID={WiFiPickerTestIDs.BTN_JOIN}>
        Use this network
      </VTButton>
    </VTView>
  );
};

const Networks = ({ networks, onJoin }: { networks: readonly SeenNetwork[]; onJoin: () => void }) => {
  const [chosen, setChosen] = useState<string>();
  // A hidden network has no name, and can't be chosen by it.
  const named = networks.filter(({ SSID }) => SSID.trim() !== '');
  const names = [...new Map(named.map(network => [network.SSID, network])).values()];
  if (names.length === 0) return <VTText>The sensor sees no network here.</VTText>;
  return names.map(network => (
    <VTView key={network.SSID} style={styles.network}>
      <VTRadioButton
        text={network.SSID}
        value={network.SSID === chosen}
        onValueChange={() => setChosen(network.SSID)}
        testID={`${WiFiPickerTestIDs.NETWORK}/${network.SSID}`}
      />
      {network.SSID === chosen ? <Password network={network} onJoin={onJoin} /> : null}
    </VTView>
  ));
};

/** Shown from the moment the sensor is asked for its networks until one is chosen. `onGrow` brings it into view. */
export const WiFiPicker = ({ onGrow }: { onGrow: () => void }) => {
  const dispatch = useAppDispatch();
  const { status, ssidDataList = [], error } = useAppSelector(selectNetworks);
  const [joinedFrom, setJoinedFrom] = useState<readonly SeenNetwork[]>();
  if (status === 'INIT' || (joinedFrom && joinedFrom === ssidDataList)) return null;
  const cancel = () => {
    dispatch(ProvisionMasterControllerActions.resetProvisionMasterController());
    leaveSensor(dispatch);
  };
  return (
    <VTView style={[styles.card, commonStyles.shadowStyle]} onLayout={onGrow}>
      <VTText fontWeight="medium">Network for the sensor</VTText>
      {status === 'IN_PROCESS' ? (
        <VTHStack style={styles.searching}>
          <VTSpinner size={16} color={Colors.primary} />
          <VTText>The sensor looks for networks</VTText>
        </VTHStack>
      ) : null}
      {status === 'ERROR' ? (
        <VTText color={Colors.error}>{`The sensor did not tell which networks it sees.\n${error}`}</VTText>
      ) : null}
      {status === 'SUCCESS' ? <Networks networks={ssidDataList} onJoin={() => setJoinedFrom(ssidDataList)} /> : null}
      <VTHStack style={styles.buttons}>
        {status === 'IN_PROCESS' ? null : (
          <VTButton
            mode="outlined"
            onPress={() => dispatch(WiFiSubmoduleActions.getSSIDList())}
            testID={WiFiPickerTestIDs.BTN_AGAIN}
          >
            <VTText color={Colors.primary}>Search again</VTText>
          </VTButton>
        )}
        <VTButton mode="outlined" onPress={cancel} testID={WiFiPickerTestIDs.BTN_CANCEL}>
          <VTText color={Colors.primary}>Cancel</VTText>
        </VTButton>
      </VTHStack>
    </VTView>
  );
};

const styles = StyleSheet.create({
  card: {
    marginTop: 20,
    marginStart: 47,
    padding: 16,
    gap: 8,
    borderRadius: cardBorderRadius,
    backgroundColor: Colors.background,
  },
  searching: { gap: 12, alignItems: 'center', minHeight: 44 },
  network: { borderTopWidth: 1, borderTopColor: Colors.borderGreySecondary },
  password: { paddingBottom: 12, gap: 8 },
  remember: { alignSelf: 'flex-start' },
  button: { alignSelf: 'flex-start' },
  buttons: { gap: 12, marginTop: 8 },
});
