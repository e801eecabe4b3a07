// The parts of the alarms that other features draw.
export { AlarmAndVADiagnosisDialog } from './details/AlarmAndVADiagnosisDialog';
export { showDeviceImages } from './details/showDeviceImages';
