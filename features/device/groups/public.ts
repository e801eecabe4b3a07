// What adds, names and picks groups, wherever that is done.
export { announcePick, type GroupPick, useGroupPicks } from './groupPick';
export { DeviceListTestIDs, CreateGroupTestIDs } from './testIds';
