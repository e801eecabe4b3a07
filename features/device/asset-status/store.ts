// What the dashboards' store mounts from here: a machine's picture gets its alarms from a dashboard.
export { assetDashboard, assetWidget, watchAssetImageData } from './alarmData/alarmData';
