// The components with which field screens find and connect a sensor.
export { LocationPermissioniOSScreenOffHandler } from './checks/LocationPermissioniOSScreenOffHandler';
export { AutoConnectionHandler } from './scan/AutoConnectionHandler';
export { BLELocationErrorCard } from './steps/BLELocationErrorCard';
export { BLELocationErrorHandlerView } from './steps/BLELocationErrorHandlerView';
export { PressBlueButtonInfo } from './steps/PressBlueButtonInfo';
export { DoneCircleComponent, ProgressCircleComponent } from './steps/StepCircles';
export { WarningCardWithButton } from './steps/WarningCardWithButton';
export { withBleErrorOrPressBlueButtonView } from './steps/withBleErrorOrPressBlueButtonView';
export { useRequestOutcomes } from './readWrite/useRequestOutcomes';
