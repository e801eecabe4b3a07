// Opened more often than any other screen, and only a frame: its tabs are read when they are shown.
export { DeviceDetailsContainer } from './screens/DeviceDetailsContainer';
