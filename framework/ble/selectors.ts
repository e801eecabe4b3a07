// How screens and workflows read the framework's state.
import type { RootState } from '@/core/store';
import { ConnectionStateType } from './connection/actions';
import { ServiceCharsDiscoveryState } from './link/actions';

const selectFramework = (state: RootState) => state.framework.bleFramework;

export const selectBleState = (state: RootState) => selectFramework(state).bleManager.state;
export const selectLocationState = (state: RootState) => selectFramework(state).locationManager.state;
export const selectScan = (state: RootState) => selectFramework(state).scanningHandler;
export const selectScannedDevices = (state: RootState) => selectScan(state).scannedDeviceList;
export const selectConnection = (state: RootState) => selectFramework(state).connectionManager;
export const selectConnectRequest = (state: RootState) => selectFramework(state).connectRequest;
export const selectRWState = (state: RootState) => selectFramework(state).rwHandler.state;
export const selectReadWrite = (state: RootState) => selectFramework(state).readWriteWrapper;
export const selectIsBLEFrameworkRunning = (state: RootState) => selectFramework(state).masterController.isRunning;

/** Some link takes requests, perhaps one that the device chooser made for a wink. */
export const selectIsAnyLinkReady = (state: RootState): boolean =>
  selectConnection(state).state === ConnectionStateType.CONNECTED &&
  selectRWState(state) === ServiceCharsDiscoveryState.RW_READY;

/** The sensor that the user picked takes requests. Field jobs ask this, and send nothing before it is true. */
export const selectIsLinkReady = (state: RootState): boolean =>
  selectIsAnyLinkReady(state) && !selectConnectRequest(state).isWinkLink;

/** A sensor that the user picked is being connected or is connected. */
export const selectIsConnecting = (state: RootState): boolean => {
  const { state: link } = selectConnection(state);
  return (
    (link === ConnectionStateType.CONNECTING || link === ConnectionStateType.CONNECTED) &&
    !selectConnectRequest(state).isWinkLink
  );
};
