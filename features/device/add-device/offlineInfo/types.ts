export enum ValidationProgressState {
  INIT,
  IN_PROGRESS,
  SUCCESS,
  SAVING,
  FAILED,
}
