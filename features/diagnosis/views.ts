export { AlarmAndVADiagnosisDialog } from './AlarmAndVADiagnosisDialog';
