// Components that show a sensor's data, for the tabs of its details.
export { SensorDashboardContainer } from './dashboardTab/SensorDashboardContainer';
export { DeviceDataContainer } from './dataTab/DeviceDataContainer';
