// How sensors and machines are drawn wherever they appear: marks, cards and the picture of a machine.
export { AssetCardBadgeTextComponent } from './cards/AssetCardBadgeTextComponent';
export { type CardOperations, DeviceAndGroupCard } from './cards/DeviceAndGroupCard';
export { DeviceCardItem } from './cards/DeviceCardItem';
export { powertrainDisplayNames } from './cards/powertrainDisplayNames';
export { useOwnerName, useSelectedOrgName } from './cards/useOwnerName';
export {
  AssetAlertIndicator,
  SensorAlertSuperscriptIndicator,
  SensorAlertTriangleIndicator,
} from './indicators/AssetAlertIndicator';
export { AssetStatusImageIcon } from './indicators/AssetStatusImageIcon';
export { AssetStatusIndicator } from './indicators/AssetStatusIndicator';
export { AssetImage } from './picture/AssetImage';
export { useAssetPicture } from './picture/useAssetPicture';
export { useMarkedSensors } from './picture/useMarkedSensors';
export { WaterDrop } from './picture/WaterDrop';
export { DeviceDetailsStatusAndNameView } from './cards/DeviceDetailsStatusAndNameView';
