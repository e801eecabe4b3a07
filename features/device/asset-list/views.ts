// The parts of the asset list's screens that others draw too.
export { DeviceListFAB } from './bars/DeviceListFAB';
export { CreateEditGroupDialogContents } from './groups/CreateEditGroupDialogContents';
export { type GroupPick, useGroupPicks } from './groups/groupPick';
export { GroupSelection } from './groups/GroupSelection';
export { GroupSelectionNote } from './groups/GroupSelectionNote';
