/*
 * Draws a button that connects again to the sensor whose id the connect request remembers as left.
 * The id comes from one selector and the sensor itself from the list of scanned devices, so the
 * button goes away as soon as the sensor drops out of that list.
 */
import { StyleSheet } from 'react-native';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTText } from '@/components/kit/VTText/VTText';
import { Colors } from '@/components/theme/Colors';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { ConnectionManagerActions } from '../connection/actions';
import { getDeviceNameWithSrNo } from '../identity/sensorIdentity';
import { selectConnectRequest, selectScannedDevices } from '../selectors';

/** The way back to a sensor that the user was done with, for as long as it is heard. */
export const LeftSensor = () => {
  const dispatch = useAppDispatch();
  const { leftSensorId } = useAppSelector(selectConnectRequest);
  // A match gives the whole scanned device, which connectDevice needs; the id alone would not do.
  const sensor = useAppSelector(selectScannedDevices).find(({ id }) => id === leftSensorId);
  if (!sensor) return null;
  return (
    <VTButton
      mode="outlined"
      style={styles.button}
      onPress={() => dispatch(ConnectionManagerActions.connectDevice(sensor))}
      testID="FRAMEWORK/BLE/BTN_CONNECT_AGAIN"
    >
      <VTText color={Colors.primary}>{`Connect to ${getDeviceNameWithSrNo(sensor) || 'the sensor'} again`}</VTText>
    </VTButton>
  );
};

const styles = StyleSheet.create({ button: { alignSelf: 'flex-start', marginStart: 47, marginVertical: 16 } });
