// The components of device details that other features draw.
export { SensorMenu as _SensorMenu } from './SensorMenu';
