export enum DeviceRebootHandlerState {
  INIT,
  PROGRESS,
  SUCCESS,
  FAILURE,
}
