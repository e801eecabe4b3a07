// The networks that the sensor sees: the installer picks one and gives its password.
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTRadioButton } from '@/components/kit/VTRadioButton/VTRadioButton';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { cardBorderRadius, commonStyles } from '@/components/theme/commonStyles';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { leaveSensor } from '@/framework/ble/public';
import { ProvisionMasterControllerActions } from '../controller/actions';
import { selectNetworks } from '../selectors';
import { type SeenNetwork, WiFiSubmoduleActions } from './actions';
import { NetworkPassword } from './NetworkPassword';
import { WiFiPickerTestIDs } from './testIds';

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
      {network.SSID === chosen ? <NetworkPassword network={network} onJoin={onJoin} /> : null}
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
  buttons: { gap: 12, marginTop: 8 },
});
