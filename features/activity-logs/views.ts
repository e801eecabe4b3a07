// The components of the activity logs that other features draw.
export { DeviceActivityContainer } from './screens/DeviceActivityContainer';
