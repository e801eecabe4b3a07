// After "Cancel" a sensor is connected again only when the installer asks for it.
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTButton, VTText } from '@/components/core';
import { Colors } from '@/components/theme/Colors';
import { useAppDispatch, useAppSelector } from '@/core/store';
import {
  ConnectionManagerActions,
  ConnectionStateType,
  getDeviceNameWithSrNo,
  selectConnection,
  selectScannedDevices,
} from '@/framework/ble/public';

export const useLeftSensor = () => {
  const { device, state } = useAppSelector(selectConnection);
  const [leftSensorId, setLeftSensorId] = useState<string>();
  // Nothing is connected by itself after "Cancel", so a new connection means that the user picked a sensor.
  if (leftSensorId && state === ConnectionStateType.CONNECTING) setLeftSensorId(undefined);
  return { leftSensorId, leaveSensor: () => setLeftSensorId(device?.id) };
};

export const LeftSensor = ({ id }: { id: string | undefined }) => {
  const dispatch = useAppDispatch();
  const sensor = useAppSelector(selectScannedDevices).find(device => device.id === id);
  if (!sensor) return null;
  return (
    <VTButton
      mode="outlined"
      style={styles.button}
      onPress={() => dispatch(ConnectionManagerActions.connectDevice(sensor))}
      testID="FEATURES/DEVICE/ADD_DEVICE/SCAN/BTN_CONNECT_AGAIN"
    >
      <VTText color={Colors.primary}>{`Connect to ${getDeviceNameWithSrNo(sensor) || 'the sensor'} again`}</VTText>
    </VTButton>
  );
};

const styles = StyleSheet.create({ button: { alignSelf: 'flex-start', marginStart: 47, marginTop: 16 } });
