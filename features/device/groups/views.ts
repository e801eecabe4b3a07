export { DeviceListFAB } from './DeviceListFAB';
export { CreateEditGroupDialogContents } from './CreateEditGroupDialogContents';
export { type GroupPick, useGroupPicks } from './groupPick';
export { GroupSelection } from './GroupSelection';
export { GroupSelectionNote } from './GroupSelectionNote';
export { useOpenGroup } from './useOpenGroup';
