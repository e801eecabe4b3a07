// Drives the whole Bluetooth framework by hand and shows its bare state, for developers.
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTCard } from '@/components/kit/VTCard/VTCard';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { cardBorderRadius } from '@/components/theme/commonStyles';
import type { ScreenProps } from '@/core/navigation';
import { readPhoneSystem } from '@/core/phone/phoneSystem';
import { readLocationServices } from '@/core/phone/position';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { LocationStateTypes } from '../checks/actions';
import { LocationPermissioniOSScreenOffHandler } from '../checks/LocationPermissioniOSScreenOffHandler';
import { ConnectionManagerActions, ConnectionStateType } from '../connection/actions';
import { getDeviceName } from '../identity/sensorIdentity';
import { ServiceCharsDiscoveryState } from '../link/actions';
import { BleMasterControllerWrapperActions } from '../master/actions';
import { ReadWriteWrapperActions } from '../readWrite/actions';
import { M2D } from '../readWrite/messageTypes';
import { ScanningHandlerActions } from '../scan/actions';
import { AutoConnectionHandler } from '../scan/AutoConnectionHandler';
import { selectBleState, selectConnection, selectLocationState, selectRWState, selectScan } from '../selectors';
import { fixControlsFor } from './fixControls';
import { useStateLog, useWinkAfterDevInfo } from './useStateLog';

/**
 * Runs the framework for as long as the screen is mounted: the effect starts it and the cleanup
 * stops it. The effect depends on dispatch alone, so changes of the framework's state, which
 * render the screen again, do not restart it.
 */
const useRunningFramework = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(BleMasterControllerWrapperActions.startBLEFramework(true));
    // Only for the log. Nothing waits for the answer, so it may be written after later state
    // changes.
    void readLocationServices().then(({ isOn }) => console.info('Location services are enabled:', isOn));
    return () => {
      console.warn('Leaving the Bluetooth test');
      dispatch(BleMasterControllerWrapperActions.stopBLEFramework());
    };
  }, [dispatch]);
};

/**
 * Shows the two raw states and, below them, the controls that fixControlsFor finds for this pair
 * on this system. A control that can run becomes a button, any other a text in the error colour.
 */
const States = () => {
  const location = useAppSelector(selectLocationState);
  const radio = useAppSelector(selectBleState);
  // LocationStateTypes[location] uses the reverse mapping of a numeric enum to show the name
  // instead of the number. The controls have their text as key, so two that can appear together
  // must not share the same words.
  return (
    <>
      <LocationPermissioniOSScreenOffHandler locationManager={{ state: location }} />
      <VTText fontSize="h2">{`Location State: ${LocationStateTypes[location]}`}</VTText>
      <VTText fontSize="h2">{`BLE State: ${radio}`}</VTText>
      {fixControlsFor(radio, location, readPhoneSystem().os).map(({ text, run }) =>
        run ? (
          <VTButton key={text} onPress={() => void run()} style={styles.button}>
            {text}
          </VTButton>
        ) : (
          <VTText key={text} color={Colors.error}>
            {text}
          </VTText>
        ),
      )}
    </>
  );
};

/**
 * The Record type makes the compiler ask for a text whenever a discovery state is added.
 */
const linkTexts: Record<ServiceCharsDiscoveryState, string> = {
  [ServiceCharsDiscoveryState.INIT]: 'RW is not ready',
  [ServiceCharsDiscoveryState.GETTING_READY_RW]: 'Discovering Device Services and Characteristics',
  [ServiceCharsDiscoveryState.RW_READY]: 'RW Ready',
  [ServiceCharsDiscoveryState.RW_DISCOVERY_ERROR]: '',
};

/**
 * All four texts are built on each call and one is then picked. getDeviceName therefore runs in
 * every state, not only when connected, and must cope with whatever device the connection holds at
 * that time.
 */
const connectionText = ({ state, device }: ReturnType<typeof selectConnection>) => {
  const texts: Record<ConnectionStateType, string> = {
    [ConnectionStateType.CONNECTED]: `Connected to ${getDeviceName(device)}`,
    [ConnectionStateType.CONNECTING]: 'Connecting',
    [ConnectionStateType.DISCONNECTED]: 'Disconnected',
    [ConnectionStateType.DISCONNECTING]: 'Disconnecting',
  };
  return texts[state];
};

/**
 * Only builds the action; the Write Data button dispatches it. useWinkAfterDevInfo recognises this
 * request by its json type and its devInfo request_type, so changing either of them here also ends
 * the blinking that follows the answer.
 */
const askWhoItIs = () =>
  ReadWriteWrapperActions.dataFormAndWrite({
    dataType: 'json',
    data: { request_type: M2D.devInfo },
    swModuleType: 'Prov',
    readTimeout: 2000,
    retryCount: 3,
  });

/**
 * Shows two separate parts of the state: whether a sensor is connected, and how far the link is
 * ready for reading and writing. They can differ, as when a sensor is connected while its services
 * are still being discovered.
 */
const Link = () => {
  const dispatch = useAppDispatch();
  const connection = useAppSelector(selectConnection);
  const link = useAppSelector(selectRWState);
  // Needs both the state and a device, because disconnectDevice is handed that device.
  const isConnected = connection.state === ConnectionStateType.CONNECTED && connection.device;
  const disconnect = () => dispatch(ConnectionManagerActions.disconnectDevice(connection.device));
  // Write Data is drawn in every state of the link, ready or not; only Disconnect Device depends
  // on the connection.
  return (
    <VTView style={styles.box}>
      <VTText fontWeight="medium">{connectionText(connection)}</VTText>
      <VTText>{linkTexts[link]}</VTText>
      <VTButton onPress={() => dispatch(askWhoItIs())} style={styles.button}>
        Write Data
      </VTButton>
      {isConnected ? (
        <VTButton mode="contained" onPress={disconnect} style={styles.button}>
          Disconnect Device
        </VTButton>
      ) : null}
    </VTView>
  );
};

/**
 * Lists the sensors that were heard and connects the one whose card is pressed. This is how to
 * choose when there are several, as the screen then only logs a warning.
 */
const Scan = () => {
  const dispatch = useAppDispatch();
  const { scannedDeviceList, isScanStopped } = useAppSelector(selectScan);
  // The same two actions in the same order as Retry Scan sends on a field screen: the stop flag is
  // lifted before the scan is asked to restart.
  const restart = () => {
    dispatch(ScanningHandlerActions.setScanStop(false));
    dispatch(ScanningHandlerActions.restartScan());
  };
  // The key is the id, since two sensors may bear the same name. The testID is built from the
  // name, so such sensors would share it.
  return (
    <>
      <VTText fontSize="h2" fontWeight="medium">
        Scanned Device List
      </VTText>
      {isScanStopped ? <VTButton onPress={restart}>Restart Scan</VTButton> : null}
      {scannedDeviceList.length === 0 ? <VTText disableTrim>{' No devices found '}</VTText> : null}
      {scannedDeviceList.map(device => (
        <VTCard
          key={device.id}
          style={styles.device}
          testID={`FRAMEWORK/BLE/TEST/${getDeviceName(device)}`}
          onPress={() => dispatch(ConnectionManagerActions.connectDevice(device))}
        >
          <VTText>{getDeviceName(device)}</VTText>
        </VTCard>
      ))}
    </>
  );
};

/**
 * Field screens open the list of devices at this point; here the cards are already on the screen,
 * so a line in the log is enough. Defined outside the component, it stays the same function on
 * each render.
 */
const warnOfSeveral = () => console.warn("Multiple Devices Detected, won't auto connect");

/**
 * Puts the hooks and the three panels together. The panels get no props and share their state only
 * through the store, so each can be changed or moved without the others.
 */
export const BLEFrameworkTestScreen = ({ navigation }: ScreenProps<'BLEFrameworkTestScreen'>) => {
  // The effects of one component run in order, so the start is dispatched before useStateLog
  // writes its first lines. Those lines still show the values of the render before the start.
  useRunningFramework();
  useStateLog();
  useWinkAfterDevInfo();
  // With no screen to go back to, this one is replaced, so that it does not stay in the stack
  // below FeaturesLayout.
  const leave = () => (navigation.canGoBack() ? navigation.goBack() : navigation.replace('FeaturesLayout'));
  // AutoConnectionHandler gets no autoConnectDisabled here, unlike in SensorFinder, which sets it
  // while its screen is out of focus or resting.
  return (
    <VTSafeAreaView style={styles.screen} statusBarMode="light">
      <VTHeader navTitle="Bluetooth test" onBackClicked={leave} testID="FRAMEWORK/BLE/TEST/BTN_BACK" />
      <AutoConnectionHandler onMultiDeviceDetect={warnOfSeveral} />
      <VTScrollView contentContainerStyle={styles.content}>
        <States />
        <Link />
        <Scan />
      </VTScrollView>
    </VTSafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { padding: 16, gap: 12, width: '100%', maxWidth: 640, alignSelf: 'center' },
  box: {
    gap: 8,
    padding: 16,
    borderWidth: 1,
    borderRadius: cardBorderRadius,
    borderColor: Colors.borderBlueGrey,
    backgroundColor: Colors.background,
  },
  button: { alignSelf: 'flex-start' },
  device: { marginHorizontal: 0, paddingHorizontal: 16 },
});
