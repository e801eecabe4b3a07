// The asset list's own screens; the stack that holds them stands in the app's navigation.
export { CreateGroupContainer } from './groups/CreateGroupContainer';
export { DeviceList } from './screens/DeviceList';
