// With these field screens find and connect a sensor, and show how far they are.
export { LocationPermissioniOSScreenOffHandler } from './checks/LocationPermissioniOSScreenOffHandler';
export { AutoConnectionHandler } from './scan/AutoConnectionHandler';
export { BusyStep, ConnectionStep, SearchStep } from './steps/fieldSteps';
export { fieldScreenStyles } from './steps/fieldScreenStyles';
export { SensorFinder } from './steps/SensorFinder';
export { DoneCircleComponent, ProgressCircleComponent } from './steps/StepCircles';
export { useFieldScreen } from './steps/useFieldScreen';
export { useRequestOutcomes } from './readWrite/useRequestOutcomes';
