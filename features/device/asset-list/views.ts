// The components of the asset tree that other features draw.
export { DeviceListFAB } from './bars/DeviceListFAB';
export { AssetCardBadgeTextComponent } from './cards/AssetCardBadgeTextComponent';
export { DeviceCardItem } from './cards/DeviceCardItem';
export { powertrainDisplayNames } from './cards/powertrainDisplayNames';
export { CreateEditGroupDialogContents } from './groups/CreateEditGroupDialogContents';
export { type GroupPick, useGroupPicks } from './groups/groupPick';
export { GroupSelection } from './groups/GroupSelection';
export { GroupSelectionNote } from './groups/GroupSelectionNote';
export { DeviceInfoAlarmDialog } from './picture/DeviceInfoAlarmDialog';
export { WaterDrop } from './picture/WaterDrop';
export {
  AssetAlertIndicator,
  SensorAlertSuperscriptIndicator,
  SensorAlertTriangleIndicator,
} from './status/AssetAlertIndicator';
export { AssetStatusImageIcon } from './status/AssetStatusImageIcon';
export { AssetStatusIndicator } from './status/AssetStatusIndicator';
export * from './status/severity';
export { getDeviceStatusTextAndColor } from './status/provisioning';
export { WaitForWholeDeviceListLoad } from './WaitForWholeDeviceListLoad';
